import {
  replaceCurrentScreen,
  useNavigationWrapper,
  useRouteWrapper,
} from '@/core/navigation/navigationService';
import { ScreenNames } from '@/core/navigation/screenNames';
import { useClose } from '@/core/navigation/useCloseScreen';
import { useHardwareBackHandler } from '@/core/navigation/useHardwareBackHandler';
import { useHandoverSlotViewModel } from './useHandoverSlotViewModel';

const ignoreBackKey = () => true;

export function useOnboardingScreenController() {
  const close = useClose();
  const { orderId } = useRouteWrapper<typeof ScreenNames.HANDOVER_SLOT_ONBOARDING_SCREEN>().params;
  const navigation = useNavigationWrapper();
  const { incrementOnboardingCounter } = useHandoverSlotViewModel();
  useHardwareBackHandler(ignoreBackKey);

  return {
    onBack: close,
    onSubmit() {
      // The second of two quick presses comes when this screen is replaced already.
      if (!navigation.isFocused()) return;
      incrementOnboardingCounter();
      replaceCurrentScreen(ScreenNames.PIGEON_HOLE_SCANNING_SCREEN, { orderId });
    },
  };
}
