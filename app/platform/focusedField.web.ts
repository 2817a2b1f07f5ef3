/** The element that takes what is typed or scanned now. */
export function getFocusedField(): HTMLElement | null {
  const element = document.activeElement;
  return element instanceof HTMLElement && element !== document.body ? element : null;
}
