export const MAVLO_SDK_EVENT_TYPE = {
  RE_FETCH_MAVLO_ANNOUNCEMENT: 'RE_FETCH_MAVLO_ANNOUNCEMENT',
} as const;

export const MAVLO_SDK_TEXTS = {
  ANNOUNCEMENT_CAPS: 'ANNOUNCEMENT',
  SEE_ALL: 'See All',
  READ_ANNOUNCEMENT: 'Read Announcement',
};

export const MAVLO_SDK_TEST_IDS = {
  MAVLO_SDK_NOTIFICATION_BELL: { CTA: 'mavlo-sdk-notification-bell-cta' },
  MAVLO_SDK_INSIGHT_VIEW_CARD: {
    MAIN: 'mavlo-sdk-insight-view-card-main',
    SEE_ALL: 'mavlo-sdk-insight-view-card-see-all',
  },
};

/** What the SDK is told in place of a value that the login record lacks. */
export const DefaultValues = {
  NAME: 'DEFAULT_NAME',
  CITY: 'DEFAULT_CITY',
  STORE_ID: 'DEFAULT_STORE_ID',
  ROLE: 'DEFAULT_ROLE',
};
