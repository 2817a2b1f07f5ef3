import { apiLevel, isAndroid } from '@/platform/device';

/** From Android 12 on, animations on the native driver leave moved views untouchable. */
const LAST_API_LEVEL_WITH_NATIVE_DRIVER = 30;

/** The native-driver switch of the kit's sliding fields and keypads. */
export const shouldUseNativeDriver = () => !isAndroid || apiLevel <= LAST_API_LEVEL_WITH_NATIVE_DRIVER;
