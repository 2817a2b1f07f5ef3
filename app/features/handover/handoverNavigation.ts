import { navigateScreen } from '@/core/navigation/navigationService';
import { ScreenNames } from '@/core/navigation/screenNames';

/** The home tells the handler that the delivery executive has no order left. */
export const goHomeWithoutOrders = () =>
  navigateScreen(ScreenNames.HANDLER_HOME_SCREEN, { showNoOrderBagde: true });
