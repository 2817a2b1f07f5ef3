import { AtkinsonHyperlegibleNext_400Regular } from '@expo-google-fonts/atkinson-hyperlegible-next/400Regular';
import { AtkinsonHyperlegibleNext_500Medium } from '@expo-google-fonts/atkinson-hyperlegible-next/500Medium';
import { AtkinsonHyperlegibleNext_700Bold } from '@expo-google-fonts/atkinson-hyperlegible-next/700Bold';
import { AtkinsonHyperlegibleNext_800ExtraBold } from '@expo-google-fonts/atkinson-hyperlegible-next/800ExtraBold';
import { loadAsync } from 'expo-font';
import { useEffect, useState } from 'react';
import { wait } from '@/core/utils/wait';
import { errorMonitor } from '@/platform/errorMonitor';

/** After this time the app starts in the system's own typeface. */
const LONGEST_WAIT_IN_MS = 1500;

export const Fonts = {
  Light: 'Gilroy-Regular',
  Regular: 'Gilroy-Regular',
  Medium: 'Gilroy-Medium',
  SemiBold: 'Gilroy-Medium',
  Bold: 'Gilroy-Bold',
  ExtraBold: 'Gilroy-Black',
  CondMedium: 'Gilroy-Regular',
  CondBold: 'Gilroy-Bold',
  Size: {
    XS: 9,
    ExtraSmall: 11,
    Small: 12,
    Normal: 14,
    Large: 16,
    X: 20,
    XL: 18,
    XXL: 22,
    SIZE_24: 24,
    XXXL: 26,
    XXXXL: 30,
    SIZE_32: 32,
    SIZE_48: 48,
  },
  LetterSpacing: { Near: -0.028 },
};

export const FontFamily = {
  Gilroy: {
    Heavy: 'Gilroy-Black',
    Black: 'Gilroy-Bold',
    Bold: 'Gilroy-Bold',
    Medium: 'Gilroy-Medium',
    Regular: 'Gilroy-Regular',
  },
};

export const FontsWeight = {
  Bold: 'bold',
  Normal: 'normal',
  100: '100',
  200: '200',
  300: '300',
  400: '400',
  500: '500',
  600: '600',
  700: '700',
  800: '800',
  900: '900',
  Undefined: undefined,
} as const;

export const FontSizeDLS = {
  HEADER_H1: { SIZE: 36, LINE_HEIGHT: 40, LETTER_SPACING: -0.8 },
  HEADER_H2: { SIZE: 28, LINE_HEIGHT: 32, LETTER_SPACING: -0.6 },
  HEADER_H3: { SIZE: 24, LINE_HEIGHT: 28, LETTER_SPACING: -0.4 },
  HEADER_H4: { SIZE: 20, LINE_HEIGHT: 24, LETTER_SPACING: -0.3 },
  HEADER_H5: { SIZE: 18, LINE_HEIGHT: 20, LETTER_SPACING: -0.3 },
  SUBHEADER: { SIZE: 18, LINE_HEIGHT: 24, LETTER_SPACING: -0.3 },
  BODY_B1: { SIZE: 16, LINE_HEIGHT: 19, LETTER_SPACING: -0.3 },
  BODY_B2: { SIZE: 14, LINE_HEIGHT: 18, LETTER_SPACING: -0.3 },
  BODY_B3: { SIZE: 13, LINE_HEIGHT: 16, LETTER_SPACING: -0.3 },
  CAPTION: { SIZE: 10, LINE_HEIGHT: 12, LETTER_SPACING: -0.26 },
  ALL_CAPS: { SIZE: 12, LINE_HEIGHT: 16, LETTER_SPACING: -0.26 },
  DISCOUNT_SUBHEADER_S1: { SIZE: 12, LINE_HEIGHT: 12, LETTER_SPACING: -0.3 },
  BUTTON_BT2: { SIZE: 18, LINE_HEIGHT: 24, LETTER_SPACING: -0.4 },
  BUTTON_BT3: { SIZE: 16, LINE_HEIGHT: 20, LETTER_SPACING: -0.3 },
  BUTTON_BT4: { SIZE: 14, LINE_HEIGHT: 17, LETTER_SPACING: -0.1 },
  BUTTON_BT5: { SIZE: 13, LINE_HEIGHT: 16, LETTER_SPACING: -0.1 },
};

/**
 * Registers the app's four faces. The typeface keeps "1", "l" and "I" apart: pickers tell variants by lines such as
 * "1 l". Never fails: without it texts show in the system's typeface.
 */
const registerFonts = (): Promise<void> => {
  const loaded = loadAsync({
    'Gilroy-Regular': AtkinsonHyperlegibleNext_400Regular,
    'Gilroy-Medium': AtkinsonHyperlegibleNext_500Medium,
    'Gilroy-Bold': AtkinsonHyperlegibleNext_700Bold,
    'Gilroy-Black': AtkinsonHyperlegibleNext_800ExtraBold,
  }).catch(errorMonitor.captureException);
  return Promise.race([loaded, wait(LONGEST_WAIT_IN_MS)]);
};

let loading: Promise<void> | undefined;

/** Resolves once texts may be drawn. The first call starts the loading. */
export function loadFonts() {
  loading ??= registerFonts();
  return loading;
}

/** Loads the fonts; true once texts may be drawn. */
export function useFontsReady(): boolean {
  const [ready, setReady] = useState(false);
  useEffect(() => {
    loadFonts().then(() => setReady(true));
  }, []);
  return ready;
}
