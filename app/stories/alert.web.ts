/** The browser has a dialog of its own; the framework's alert does nothing there. */
export const openAlert = (title: string, message?: string) =>
  window.alert([title, message].filter(Boolean).join('\n'));
