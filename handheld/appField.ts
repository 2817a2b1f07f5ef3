/**
 * On the handheld the field that takes scans keeps the focus. In a browser it loses it as soon as something on
 * the page around the app is used, so it is remembered here and gets the focus back for the scan.
 */
export function rememberField(app: Window) {
  const { document } = app;
  let field: HTMLElement | undefined;

  document.addEventListener('focusin', ({ target }) => {
    // The app's frame has an `HTMLElement` of its own. Its elements are no instances of this page's.
    field = target instanceof (app as Window & typeof globalThis).HTMLElement ? target : undefined;
  });
  document.addEventListener('focusout', () =>
    setTimeout(() => {
      // Still in the app, so the app itself let go of the field.
      if (document.hasFocus() && document.activeElement === document.body) field = undefined;
    }),
  );
  return () => {
    app.focus();
    if (field?.isConnected) field.focus();
  };
}

/** The login screen has no scanner's field, so its text field gets the focus. The scan replaces its text. */
export function tapLoginField({ document }: Window) {
  const field = [...document.querySelectorAll('input')].findLast((candidate) => candidate.checkVisibility());
  field?.focus();
  field?.select();
}
