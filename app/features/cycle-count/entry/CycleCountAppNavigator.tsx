import { ScreenNames } from '@/core/navigation/screenNames';
import { useSelectorWrapper } from '@/core/store/storeHooks';
import { ScreenStack } from '@/navigation/navigators/ScreenStack';

/** Starts with the choice of the audit where the store offers one, else with the locations. */
export function CycleCountAppNavigator() {
  const isBatchAuditFlowEnabled = useSelectorWrapper(({ CycleCount }) => CycleCount.isBatchAuditFlowEnabled);
  return (
    <ScreenStack
      of={ScreenNames.CYCLE_COUNT_APP_NAVIGATOR}
      only={
        isBatchAuditFlowEnabled
          ? ScreenNames.CYCLE_COUNT_AUDIT_TASK_SELECTION_SCREEN
          : ScreenNames.CYCLE_COUNT_LOCATION_LISTING_SCREEN
      }
    />
  );
}
