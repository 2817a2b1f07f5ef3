/**
 * Keeps an older answer from replacing a newer one, where requests for the same thing can overlap:
 *
 *   const isNewest = storeDetailAnswers.begin();
 *   const details = await …;
 *   if (isNewest()) dispatch(addStoreDetails(details));
 *
 * Where the answers are about one job, order or queue at a time, `begin` is told which: whatever was asked about
 * another one is then nobody's any more.
 */
export function createAnswerOrder() {
  let begun = 0;
  let taken = 0;
  let changes = 0;
  let subject: unknown;

  /** From now on it is about this one. */
  function turnTo(next: unknown) {
    if (next === subject) return;
    subject = next;
    taken = begun + 1;
  }

  return {
    turnTo,
    isAbout: (one: unknown) => one === subject,
    /** Call it when the request is sent; what it gives tells whether to take the answer. */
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
    /** As `begin`, where only the request sent last counts, also while it is still unanswered. */
    beginOnly() {
      begun += 1;
      const turn = begun;
      return () => turn === begun;
    },
    /** For a chain of requests: what it gives tells whether the thing is still as it was when the chain began. */
    watch() {
      const before = changes;
      return () => changes === before;
    },
    /** What was asked before now is out of date: the thing itself was changed. */
    outdate() {
      begun += 1;
      taken = begun;
      changes += 1;
    },
  };
}
