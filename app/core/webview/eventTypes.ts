/** Names of the events exchanged with the host app and the web picker page. */
export const EVENT_TYPE = {
  GENERIC: 'GENERIC',
  /** from the host: an analytics event */
  EVENT_GTM_TAG_NAME: 'GTM_ANALYTICS',
  /** from the host: how a print ended; passed on to the page */
  PRINTER_STATUS: 'PRINTER_STATUS',
  /** to the page: a notification has come */
  STRING_EVENTS: 'STRING_EVENTS',
} as const;
