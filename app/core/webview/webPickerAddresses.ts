import { Constants } from '@/core/config/constants';
import { WEB_ROUTES } from '@/core/navigation/screenNames';
import { withQuery } from '@/core/network/address';

export const webAddress = (path: string) => Constants.getPickerServiceBaseUrl() + path;

export const webOrderAddress = (orderId: string) => withQuery(webAddress(WEB_ROUTES.ORDER), { orderId });
