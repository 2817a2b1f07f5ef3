/**
 * On the handheld the field that takes scans keeps the focus. In a browser it can lose the focus to the page
 * around the app, for example when somebody types a code there. So the field is remembered here, and the
 * returned function gives it the focus back for the next scan.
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
