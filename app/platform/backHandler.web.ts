import { device } from './handheld.web';

/** The newest handler is asked first; the first that answers true ends the press. */
export function addBackHandler(handler: () => boolean): { remove(): void } {
  const entry = () => handler();
  device.backHandlers.push(entry);
  return {
    remove() {
      const index = device.backHandlers.indexOf(entry);
      if (index >= 0) device.backHandlers.splice(index, 1);
    },
  };
}

/** The navigation library ignores the back key in a browser, so it is told here how to go back. */
export function setDefaultBack(goBack: () => boolean) {
  device.defaultBack = goBack;
}
