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
    /** What was asked before now is out of date: the thing itself was changed. */
    outdate() {
      begun += 1;
      taken = begun;
    },
  };
}
