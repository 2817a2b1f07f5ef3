import { Defaults } from '@/core/logging/analyticsVocabulary';
import { createScreenEvents } from '@/core/logging/screenEvents';
import { navigateScreen, toggleDrawer } from '@/core/navigation/navigationService';
import { ScreenNames } from '@/core/navigation/screenNames';
import { ObjectNames, ScreenNamesForInstrumentation } from '../analytics';
import type { EAuditTaskType } from '../types';
import { useCycleCountViewModel } from '../useCycleCountViewModel';

const { logClick } = createScreenEvents(
  ScreenNamesForInstrumentation.AUDIT_TASK_TYPE_SELECTION_SCREEN,
  Defaults.CONTEXT,
);

export function useAuditTaskSelectionController() {
  const { updateUserAuditTaskTypeSelection } = useCycleCountViewModel();

  const handleAuditTaskSelection = (auditTaskType: EAuditTaskType) => {
    logClick(ObjectNames.AUDIT_TASK_TYPE_CTA, { auditTaskType });
    updateUserAuditTaskTypeSelection(auditTaskType);
    navigateScreen(ScreenNames.CYCLE_COUNT_LOCATION_LISTING_SCREEN);
  };

  const toggleSidebarDrawer = () => {
    logClick(ObjectNames.TOGGLE_SIDEBAR);
    toggleDrawer();
  };

  return { handleAuditTaskSelection, toggleSidebarDrawer };
}
