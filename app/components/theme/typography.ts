import type { TextStyle } from 'react-native';
import { COLOR_TOKENS, Colors } from './colors';
import { FontFamily, FontSizeDLS, Fonts } from './fonts';

const { Gilroy } = FontFamily;

const text = (fontFamily?: string, fontSize?: number, color?: string, lineHeight?: number): TextStyle => ({
  ...(fontFamily && { fontFamily }),
  ...(fontSize && { fontSize }),
  ...(color && { color }),
  ...(lineHeight && { lineHeight }),
});

/** The older text styles. New code takes `bodyFont` and the others below. */
export const typographyStyles = {
  boldWhiteTitle: text(Fonts.Bold, Fonts.Size.Large, Colors.WHITE),
  whiteTextNormal: text(Fonts.Regular, Fonts.Size.Normal, Colors.WHITE, 22),
  whiteTitleX: text(Fonts.Bold, Fonts.Size.X, Colors.WHITE),
  titleX: text(Fonts.Bold, Fonts.Size.X, Colors.DARK_GREY_TITLE),
  titleXBlack: text(Fonts.Bold, Fonts.Size.X, Colors['BLACK-100']),
  titleLarge: text(Fonts.Bold, Fonts.Size.Large, Colors.DARK_GREY_TITLE),
  titleLargeLight: text(undefined, Fonts.Size.Large, Colors.TEXT_GREY),
  lightGreyTextNormal: text(Fonts.Regular, Fonts.Size.Normal, Colors.LIGHT_GREY_TEXT, 22),
  greyTextNormal: text(Fonts.Regular, Fonts.Size.Normal, Colors.DarkBlue, 22),
  darkboldTextNormal: text(Fonts.Bold, Fonts.Size.Normal, Colors.DarkBlue, 22),
  blackTextLarge: text(undefined, Fonts.Size.Large, Colors.BLACK, 22),
  // React Native remembers how wide a text was, but not its `textTransform`: capitals could get the narrower
  // width of the same text in small letters. A `letterSpacing` tells the two apart.
  uppercase: { letterSpacing: 0, textTransform: 'uppercase' } satisfies TextStyle,
  whiteTitleExtraBig: text(Fonts.Bold, 48, Colors.WHITE),
  normalTextMedium: text(Fonts.Medium, Fonts.Size.Normal),
  normalTextBold: text(Fonts.Bold, Fonts.Size.Normal),
  smallTextMedium: text(Fonts.Medium, Fonts.Size.Small),
  smallTextRegular: text(Fonts.Regular, Fonts.Size.Small),
  XLTextBold: text(Fonts.Bold, Fonts.Size.XL),
  size24TextBold: text(Fonts.Bold, Fonts.Size.SIZE_24),
  size32TextBold: text(Fonts.Bold, Fonts.Size.SIZE_32),
  largeTextSemiBold: text(Fonts.SemiBold, Fonts.Size.Large),
  largeTextMedium: text(Fonts.Medium, Fonts.Size.Large),
  XTextBold: text(Fonts.Bold, Fonts.Size.X),
  normalTextSemiBold: text(Fonts.SemiBold, Fonts.Size.Normal),
  XXXLTextBold: text(Fonts.Bold, Fonts.Size.XXXL),
  smallTextBold: text(Fonts.Bold, Fonts.Size.Small),
  extraSmallTextMedium: text(Fonts.Medium, Fonts.Size.ExtraSmall),
  size24TextSemiBold: text(Fonts.SemiBold, Fonts.Size.SIZE_24),
  size24TextExtraBold: text(Fonts.ExtraBold, Fonts.Size.SIZE_24),
  size20TextExtraBold: text(Fonts.ExtraBold, Fonts.Size.X),
  extraSmallTextNormal: text(Fonts.Medium, Fonts.Size.ExtraSmall),
  size32ExtraBold: text(Fonts.ExtraBold, Fonts.Size.SIZE_32),
  XLTextRegular: text(Fonts.Regular, Fonts.Size.XL),
};

export type FontPreset = Required<Pick<TextStyle, 'fontFamily' | 'fontSize' | 'letterSpacing'>> & {
  color: string;
};

// An empty text or 0 counts as absent, and gives the usual value.
const preset = (
  style: { SIZE: number; LETTER_SPACING: number },
  color: string,
  fontFamily: string,
  fontSize?: number,
  letterSpacing?: number,
): FontPreset => ({
  fontFamily,
  fontSize: fontSize || style.SIZE,
  color,
  letterSpacing: letterSpacing || style.LETTER_SPACING,
});

export const headerH1Font = (color?: string) =>
  preset(FontSizeDLS.HEADER_H1, color || COLOR_TOKENS.TEXTS.HIGHEST_EMPHASIS, Gilroy.Black);

export const headerH2Font = (color?: string, family?: string, size?: number) =>
  preset(FontSizeDLS.HEADER_H2, color || Colors.DARK_GREY_TITLE, family || Gilroy.Black, size);

export const headerH3Font = (color?: string, family?: string) =>
  preset(FontSizeDLS.HEADER_H3, color || Colors.DARK_GREY_TITLE, family || Gilroy.Bold);

export const headerH4Font = (color?: string, family?: string) =>
  preset(FontSizeDLS.HEADER_H4, color || Colors.BLACK_PALETTE.DARK_BLACK, family || Gilroy.Bold);

export const headerH5Font = (color?: string, family?: string) =>
  preset(FontSizeDLS.HEADER_H5, color || Colors.DARK_GREY_TITLE, family || Gilroy.Bold);

export const subHeaderFont = (color?: string, size?: number, family?: string) =>
  preset(FontSizeDLS.SUBHEADER, color || Colors.DARK_GREY_TITLE, family || Gilroy.Bold, size);

export const bodyFont = (size?: number, color?: string, family?: string) =>
  preset(FontSizeDLS.BODY_B3, color || Colors.DARK_GREY_TITLE, family || Gilroy.Bold, size);

export const body3Regular = (size?: number, color?: string, family?: string) =>
  preset(FontSizeDLS.BODY_B3, color || Colors.DARK_GREY_TITLE, family || Gilroy.Regular, size);

export const captionFont = (color?: string, size?: number, family?: string) =>
  preset(FontSizeDLS.CAPTION, color || Colors.LIGHT_GREY_TEXT, family || Gilroy.Medium, size);

export const allCapsFont = (color?: string, letterSpacing?: number) =>
  preset(FontSizeDLS.ALL_CAPS, color || Colors.LIGHT_GREY_TEXT, Fonts.CondMedium, undefined, letterSpacing);

export const buttonFont = (color?: string, size?: number, family?: string, letterSpacing?: number) =>
  preset(
    FontSizeDLS.BUTTON_BT4,
    color || Colors.LIGHT_GREY_TEXT,
    family || Gilroy.Black,
    size,
    letterSpacing,
  );

export const fontButton = (color?: string, size?: number, family?: string) =>
  preset(FontSizeDLS.BUTTON_BT2, color || Colors.LIGHT_GREY_TEXT, family || Gilroy.Bold, size);
