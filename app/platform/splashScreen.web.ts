const splash = () => document.getElementById('splash');

export const keepSplashScreen = () => undefined;
export const hideSplashScreen = () => splash()?.remove();
