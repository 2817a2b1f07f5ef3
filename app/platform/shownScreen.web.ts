import { device } from './handheld.web';
import type { ShownScreen } from './shownScreen';

/** Tells the page around the app what is open, so that its scanner offers the right codes. Only ids get out. */
export function setShownScreen(screen: ShownScreen | undefined) {
  if (!screen) return;
  const ids = Object.entries(screen.params ?? {}).flatMap(([key, value]) =>
    key.endsWith('Id') && typeof value === 'string' ? [value] : [],
  );
  for (const listener of device.onScreen) listener({ name: screen.name, ids });
}
