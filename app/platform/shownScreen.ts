export interface ShownScreen {
  name: string;
  params?: object;
}

/** A handheld has no page around it that would want to know. */
export const setShownScreen = (_screen: ShownScreen | undefined) => undefined;
