import type { Reducer, UnknownAction } from '@reduxjs/toolkit';

type PartReducer = (state: never, action: UnknownAction) => object;

/**
 * Joins the reducers of several features whose fields lie in one part of the state, and are saved as one
 * record. Each reducer answers for fields of its own and leaves the others as they are.
 */
export function joinReducers<State extends object>(...reducers: PartReducer[]): Reducer<State> {
  const run = (state: object | undefined, reducer: PartReducer, action: UnknownAction) =>
    reducer(state as never, action);
  const initial: State = Object.assign(
    {},
    ...reducers.map((reducer) => run(undefined, reducer, { type: 'INITIAL' })),
  );
  return (state = initial, action) =>
    reducers.reduce<object>((current, reducer) => run(current, reducer, action), state) as State;
}
