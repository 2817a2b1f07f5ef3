import { useHardwareBackHandler } from '@/components/theme/timerHooks';
import {
  goBack,
  replaceCurrentScreen,
  useNavigationWrapper,
  useRouteWrapper,
} from '@/core/navigation/navigationService';
import { ScreenNames } from '@/core/navigation/screenNames';
import { useHandoverSlotViewModel } from './useHandoverSlotViewModel';

const ignoreBackKey = () => true;

export function useOnboardingScreenController() {
  const { orderId } = useRouteWrapper<typeof ScreenNames.HANDOVER_SLOT_ONBOARDING_SCREEN>().params;
  const navigation = useNavigationWrapper();
  const { incrementOnboardingCounter } = useHandoverSlotViewModel();
  useHardwareBackHandler(ignoreBackKey);

  return {
    onBack: goBack,
    onSubmit() {
      // The second of two quick presses comes when this screen is replaced already.
      if (!navigation.isFocused()) return;
      incrementOnboardingCounter();
      replaceCurrentScreen(ScreenNames.PIGEON_HOLE_SCANNING_SCREEN, { orderId });
    },
  };
}
