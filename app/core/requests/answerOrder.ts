/**
 * Keeps an older answer from replacing a newer one, where requests for the same thing can overlap:
 *
 *   const isNewest = storeDetailAnswers.begin();
 *   const details = await …;
 *   if (isNewest()) dispatch(addStoreDetails(details));
 */
export function createAnswerOrder() {
  let begun = 0;
  let taken = 0;
  let changes = 0;
  return {
    /** Call it when the request is sent; what it gives tells whether to take the answer. */
    begin() {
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
