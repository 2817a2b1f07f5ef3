import { createContext } from 'react';
import type { EdgeInsets } from 'react-native-safe-area-context';

export const NO_BARS: EdgeInsets = { top: 0, right: 0, bottom: 0, left: 0 };

/** What the status bar and the navigation bar cover of the display, and so of every window. */
export const SystemBarsContext = createContext(NO_BARS);
