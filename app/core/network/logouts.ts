import type { ApiResponse, HeaderMap } from './networkTypes';

let logouts = 0;

/**
 * How many logouts and logins there were. An answer carries the number from when its request was sent, which
 * tells whether its login has ended since.
 */
export const countLogouts = () => logouts;

/** Called when a login ends. Whatever comes of the requests sent before is then dropped. */
export function markLogout() {
  logouts += 1;
}

/**
 * Called when a login succeeds. An earlier attempt that the worker gave up must not replace it when its
 * answer comes.
 */
export const markLogin = markLogout;

/**
 * The count that an answer carries. HTTP 401 to a request without a token belongs to no login (-1): something
 * that a worker had begun went on after his logout, and must not log out the next worker.
 */
export const stampAnswer = (status: number, headers: HeaderMap | undefined, logoutsBefore: number) =>
  status === 401 && (headers?.tid === '' || headers?.['x-tid'] === '') ? -1 : logoutsBefore;

/**
 * Takes the place of an error if the request's login has ended since; undefined while that login lasts. An
 * error doesn't tell whose login it belongs to, so its toast would show to the next worker.
 */
export const lostAnswerOfEndedLogin = <Data, Extra>(url: string, logoutsBefore: number) =>
  logoutsBefore < logouts
    ? ({ data: {}, status: 0, url, logoutsBefore } as ApiResponse<Data, Extra>)
    : undefined;
