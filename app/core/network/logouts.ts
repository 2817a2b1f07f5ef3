import type { ApiResponse, HeaderMap } from './networkTypes';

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
 * What an answer carries of the number at its request. A refusal for want of a token is about no login: what its worker
 * had begun went on after the logout, and whoever logs in next must not be thrown out by it.
 */
export const stampAnswer = (status: number, headers: HeaderMap | undefined, logoutsBefore: number) =>
  status === 401 && (headers?.tid === '' || headers?.['x-tid'] === '') ? -1 : logoutsBefore;

/**
 * What stands for the missing answer to a request whose login has ended since; nothing while that login lasts.
 * An error would not say whose it is, and its toast would show to the next worker.
 */
export const lostAnswerOfEndedLogin = <Data, Extra>(url: string, logoutsBefore: number) =>
  logoutsBefore < logouts
    ? ({ data: {}, status: 0, url, logoutsBefore } as ApiResponse<Data, Extra>)
    : undefined;
