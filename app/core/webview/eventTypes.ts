/** Names of the events exchanged with the host app and the web picker page. */
export const EVENT_TYPE = {
  GENERIC: 'GENERIC',
  /** From the host: an analytics event. */
  EVENT_GTM_TAG_NAME: 'GTM_ANALYTICS',
  /** From the host: how a print ended. Passed on to the page. */
  PRINTER_STATUS: 'PRINTER_STATUS',
  /** To the page: a notification has come. */
  STRING_EVENTS: 'STRING_EVENTS',
} as const;
