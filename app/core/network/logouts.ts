import type { ApiResponse } from './networkTypes';

let logouts = 0;

/**
 * How many logouts there were, and logins. An answer carries the number at its request, which tells whose login it is
 * about.
 */
export const countLogouts = () => logouts;

/** Told by the session when a login ends: the triages drop whatever becomes of the requests sent before. */
export function markLogout() {
  logouts += 1;
}

/** Told by a login that succeeds: another one that was left, and still waits for an answer, must not replace it. */
export const markLogin = markLogout;

/**
 * What stands for the missing answer to a request whose login has ended since; nothing while that login lasts.
 * An error would not say whose it is, and its toast would show to the next worker.
 */
export const lostAnswerOfEndedLogin = <Data, Extra>(url: string, logoutsBefore: number) =>
  logoutsBefore < logouts
    ? ({ data: {}, status: 0, url, logoutsBefore } as ApiResponse<Data, Extra>)
    : undefined;
