import { logGTMEvent } from '@/core/logging/analyticsEvents';
import { Defaults } from '@/core/logging/analyticsVocabulary';
import { navigateScreen, toggleDrawer } from '@/core/navigation/navigationService';
import { ScreenNames } from '@/core/navigation/screenNames';
import { ObjectNames, ScreenNamesForInstrumentation } from '../analytics';
import type { EAuditTaskType } from '../types';
import { useCycleCountViewModel } from '../useCycleCountViewModel';

const screenName = ScreenNamesForInstrumentation.AUDIT_TASK_TYPE_SELECTION_SCREEN;
const context = Defaults.CONTEXT;

export function useAuditTaskSelectionController() {
  const { updateUserAuditTaskTypeSelection } = useCycleCountViewModel();

  const handleAuditTaskSelection = (auditTaskType: EAuditTaskType) => {
    const objectValue = { auditTaskType };
    logGTMEvent({ screenName, context, objectName: ObjectNames.AUDIT_TASK_TYPE_CTA, objectValue });
    updateUserAuditTaskTypeSelection(auditTaskType);
    navigateScreen(ScreenNames.CYCLE_COUNT_LOCATION_LISTING_SCREEN);
  };

  const toggleSidebarDrawer = () => {
    logGTMEvent({ screenName, context, objectName: ObjectNames.TOGGLE_SIDEBAR });
    toggleDrawer();
  };

  return { handleAuditTaskSelection, toggleSidebarDrawer };
}
