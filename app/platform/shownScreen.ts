export interface ShownScreen {
  name: string;
  params?: object;
}

/** Does nothing on a handheld: only the browser has a page around the app that follows the screens. */
export const setShownScreen = (_screen: ShownScreen | undefined) => undefined;
