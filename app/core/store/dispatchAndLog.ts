import type { UnknownAction } from '@reduxjs/toolkit';
import { LoggerUtil } from '@/core/logging/loggerUtil';

export function dispatchAndLog<Action extends UnknownAction>(
  dispatch: (action: Action) => unknown,
  action: Action,
) {
  LoggerUtil.log('ACTION TYPE: ', action.type);
  dispatch(action);
}
