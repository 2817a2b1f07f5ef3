import { device } from './handheld.web';
import type { ShownScreen } from './shownScreen';

/** Tells the page around the app the open screen's name and ids, so that its scanner offers fitting codes. */
export function setShownScreen(screen: ShownScreen | undefined) {
  if (!screen) return;
  const ids = Object.entries(screen.params ?? {}).flatMap(([key, value]) =>
    key.endsWith('Id') && typeof value === 'string' ? [value] : [],
  );
  for (const listener of device.onScreen) listener({ name: screen.name, ids });
}
