/**
 * Keeps an older answer from replacing a newer one, where requests for the same thing can overlap:
 *
 *   const isNewest = storeDetailAnswers.begin();
 *   const details = await …;
 *   if (isNewest()) dispatch(addStoreDetails(details));
 *
 * `begin` can be told which job, order or queue the request is about. Answers about others are then dropped.
 */
export function createAnswerOrder() {
  let begun = 0;
  let taken = 0;
  let changes = 0;
  let subject: unknown;

  /** Makes `next` the subject. Answers to what was asked about another one are then dropped. */
  function turnTo(next: unknown) {
    if (next === subject) return;
    subject = next;
    taken = begun + 1;
  }

  return {
    turnTo,
    isAbout: (one: unknown) => one === subject,
    /**
     * Call it when the request is sent. It returns a function that tells whether to take the answer. Call
     * that one only with an answer in hand: if it says yes, it drops the answers to earlier requests.
     */
    begin(about?: unknown) {
      turnTo(about);
      begun += 1;
      const turn = begun;
      return () => {
        if (turn < taken) return false;
        taken = turn;
        return true;
      };
    },
    /** As `begin`, but only the answer to the request sent last is taken, however late it comes. */
    beginOnly() {
      begun += 1;
      const turn = begun;
      return () => turn === begun;
    },
    /**
     * Call it when a chain of requests begins. It returns a function that tells whether the thing is
     * unchanged since that call.
     */
    watch() {
      const before = changes;
      return () => changes === before;
    },
    /** Call it when the thing itself was changed: answers to earlier requests are then dropped. */
    outdate() {
      begun += 1;
      taken = begun;
      changes += 1;
    },
  };
}
