import type { PodConfig } from '@/core/config/podConfigTypes';
import { ScreenNames } from '@/core/navigation/screenNames';
import { type Domain, route, success } from '../domain';
import { TASKS, taskHeaders } from '../protocol';
import { STORE } from '../store/stores';

const ofThisStore: PodConfig = Object.fromEntries([
  [`POD_CONFIG_${STORE.id}`, JSON.stringify({ config: { qc: { detailsEditable: true } } })],
]);

export const podConfiguration: Domain<PodConfig> = {
  opening: () => ({
    ...ofThisStore,
    FILE_UPLOAD_CONFIG: JSON.stringify({ imageLimit: 4, imageSize: 512, enabledForPrUpload: true }),
    QC_EDIT_THRESHOLD: 200,
    TASK_UNASSIGN_CTA_DELAY: 2000,
    DEFAULT_BIN_CAPACITY: 200,
    ENABLED_FOR_PUTAWAY_LOCATION_OVERRIDE: true,
    DISABLE_REPORT_ITEM_IN_PUTAWAY: false,
    STORE_FLOOR_CONFIG: {
      multi_floor: true,
      floor_details: {
        floors: [
          { level: 0, name: 'Ground Floor' },
          { level: 1, name: 'First Floor' },
        ],
      },
    },
    ASSET_SCANNING_ENABLED: true,
    MAVLO_ANNOUNCEMENT_ENABLED: true,
    ENABLED_FOR_CYCLE_COUNT_V0: true,
    ENABLED_FOR_BATCH_CYCLE_COUNT: true,
    RTV_INVOICE_GENERATED_SCREEN_TIMER_MS: 8000,
    GIG_PAYOUT_V3_ENABLED: true,
    GIG_PAYOUT_V4_ENABLED: true,
    FEFO_NUDGE_COUNT: 2,
    MULTI_QTY_CONFIRMATION_ENABLED: true,
    EBM_FLOW_DISABLED: false,
    GIFTING_CAMPAIGN_ENABLED: true,
    PACKAGING_MANAGER_APPROVAL_FLOW_ENABLED: false,
    SIDEBAR_UX_V2_ENABLED: true,
    EQUIPMENT_ID_CAPTURE_ENABLED: true,
  }),

  codes: (pod, worker) => {
    const floors = pod.state.podConfiguration.STORE_FLOOR_CONFIG?.floor_details?.floors ?? [];
    if (worker?.role !== 'LOADER') return [];
    return [
      {
        title: 'Load units',
        screens: [ScreenNames.UNLOADING_SCAN_SCREEN],
        codes: floors.map(({ name }) => ({ text: name, label: `Goes to: ${name}` })),
      },
    ];
  },

  happenings: {
    // The app reads this setting only at its start and after a login.
    'Bags that are not at hand: managers decide or not': (pod) => {
      const settings = pod.state.podConfiguration;
      settings.PACKAGING_MANAGER_APPROVAL_FLOW_ENABLED = !settings.PACKAGING_MANAGER_APPROVAL_FLOW_ENABLED;
      return undefined;
    },
  },

  routes: [
    route('GET', `${TASKS}/api/v1/podConfig`, {
      headers: taskHeaders,
      answer: ({ pod }) => success(pod.state.podConfiguration),
    }),
  ],
};
