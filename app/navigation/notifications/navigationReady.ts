let hasNavigationInitialised: boolean | undefined;

/** Set once, when the navigation container can take its first command. */
export function sethasNavigationInitialsed(value: boolean) {
  hasNavigationInitialised = value;
}

export const gethasNavigationInitialised = () => hasNavigationInitialised;
