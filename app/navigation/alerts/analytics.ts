import { EStressHandlerSeverity, type FlexHandlerData } from './stressTypes';

export const FLEX_HANDLER_INSTRUMENTS = { MANAGER_AS_HANDLER: 'MANAGER_AS_HANDLER' };

export const STRESS_HANDLER_INSTRUMENTS = {
  MANAGER_AS_PICKER: 'MANAGER_AS_PICKER',
  TOP_BAR_RED: 'red',
  TOP_BAR_YELLOW: 'yellow',
  TOP_BAR_GREEN: 'green',
};

/** How the events of both top bars name their colour. */
export function getTopBarColorWord(severity: FlexHandlerData['severity']) {
  if (severity === EStressHandlerSeverity.HIGH) return STRESS_HANDLER_INSTRUMENTS.TOP_BAR_RED;
  if (severity === EStressHandlerSeverity.MEDIUM) return STRESS_HANDLER_INSTRUMENTS.TOP_BAR_YELLOW;
  return STRESS_HANDLER_INSTRUMENTS.TOP_BAR_GREEN;
}
