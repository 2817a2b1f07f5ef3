let isReturnExpected = false;

/**
 * Call it before the app opens a window of the host or the device over itself: Android then reports the app as in the
 * background, though the worker has not left it.
 */
export function expectReturn() {
  isReturnExpected = true;
}

/** Whether the app comes back from a window that `expectReturn` announced. Ask only once at each return. */
export function wasReturnExpected() {
  const wasExpected = isReturnExpected;
  isReturnExpected = false;
  return wasExpected;
}
