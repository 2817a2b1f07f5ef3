import { buildConfig } from '@/platform/buildConfig';

/** Names this app to the back end and to the web picker. */
export const APP_NAME = 'TL_RETAILS_TASKS_APP';

export const CDN_IMAGE_BASE_URL = `${buildConfig.IMAGE_CDN_URL ?? ''}/pelvan/image/upload/`;

/** Some services name a picture by its whole address instead of its path. */
const toAddress = (path: string, rendition = '') =>
  /^https?:/.test(path) ? path : CDN_IMAGE_BASE_URL + rendition + path;

export const getCdnImageURL = (path: string) => toAddress(path);

/** A square rendition, small enough for a list. */
export const getCompressedCdnImageURL = (path: string, size = 100) =>
  toAddress(path, `fl_lossy,f_auto,q_auto,w_${size},h_${size}/`);

const STORE_PAGE_QUERY = `/store/apps/details?id=${buildConfig.APP_PACKAGE_ID ?? ''}`;
export const PLAYSTORE_URL = (buildConfig.APP_STORE_URL ?? '') + STORE_PAGE_QUERY;
export const SENTRY_URL = buildConfig.ERROR_MONITOR_DSN ?? '';
export const GTM_ID_DEV = buildConfig.GTM_ID_DEV ?? '';
export const GTM_ID_PROD = buildConfig.GTM_ID_PROD ?? '';

export const PERISHABLE_ICON_BADGE = getCdnImageURL('vendor_app/PerishableIcon.png');

const OPERATIONS_FOLDER = buildConfig.IMAGE_CDN_OPERATIONS_FOLDER ?? '';

/** Whole addresses, and paths for `getCdnImageURL`. */
export const ResourceURL = {
  PROFILE_HEADER_MENU: getCdnImageURL('fl_lossy,f_auto,q_auto,w_48,h_48/picker/menu'),
  LOGOUT_ICON: getCdnImageURL('fl_lossy,f_auto,q_auto,w_40,h_40/picker/logout'),
  ORDER_HISTORY_LIST_ICON: getCdnImageURL('fl_lossy,f_auto,q_auto,w_40,h_40/picker/history'),
  /** A path. */
  BLACK_CLOSE_BTN: '/Tolvaria_supply/crossicon.png',
  ITEM_REVIEWS_ICON: getCdnImageURL('fl_lossy,f_auto,q_auto,w_40,h_40/Tolvaria_supply/item-tag'),
  HANDOVER_SLOT_ONBOARDING_STEP_1_IMAGE: getCdnImageURL('v1611573980/Tolvaria_supply/Step_1_Image'),
  HANDOVER_SLOT_ONBOARDING_STEP_2_IMAGE: getCdnImageURL('v1611573980/Tolvaria_supply/Step_2_Image'),
  HANDOVER_SLOT_ONBOARDING_STEP_3_IMAGE: getCdnImageURL('v1611573980/Tolvaria_supply/Step_3_Image'),
  /** A path. */
  PLACE_HOLDER_IMAGE: 'v1694608208/TolvariaAssets/B2B%20Assets/Item_Placeholder.png',
  /** A path. */
  HANDOVER_SUCCESS: 'v1691576455/TolvariaAssets/B2B%20Assets/Pristine%20Handshake/Handover_Successful.png',
  /** A path. */
  PICKER_DAILY_HOURS_COMPLETION: 'v1680010421/Tolvaria_supply/AllStar.png',
  PERISHABLE_ICON_BADGE,
  CHECK_ICON_URL: getCdnImageURL('v1607599093/Tolvaria_supply/checkicon.png'),
  SCAN_INDICATOR_PLACEHOLDER: getCdnImageURL(`${OPERATIONS_FOLDER}/Scan%20Item.png`),
  /** A path. */
  BUZZER_ICON: 'v1688355894/Tolvaria_supply/SM_Nudge.png',
  /** Paths. */
  REPLENISHMENT_FLOW_ASSETS: {
    FNV_ITEMS: `${OPERATIONS_FOLDER}/RPLSH-fresh.png?updatedAt=1716806070114`,
    EMPTY_BASKET: `${OPERATIONS_FOLDER}/Basket-empty.png?updatedAt=1716806070119`,
  },
};

/** A path for `getCdnImageURL`. */
export const ERROR_EMPTY_STATE_IMG_URL_PATH = 'v1690198940/TolvariaAssets/B2B%20Assets/Error-empty_state.png';
