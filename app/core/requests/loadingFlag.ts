import { createAnswerOrder } from './answerOrder';

/**
 * Ties a loading flag in the store to the running request: it is up until the request sent last has ended, however
 * that ends. A flag that the callbacks lower would stay up after HTTP 403.
 *
 *   const whileLoading = createLoadingFlag();
 *   await whileLoading((isLoading) => dispatch(setLoader(isLoading)), deliverAnswer(…));
 */
export function createLoadingFlag() {
  const requests = createAnswerOrder();
  return async <Outcome>(setLoading: (isLoading: boolean) => void, request: Promise<Outcome>) => {
    const isLast = requests.beginOnly();
    setLoading(true);
    try {
      return await request;
    } finally {
      if (isLast()) setLoading(false);
    }
  };
}
