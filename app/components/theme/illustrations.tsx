import type { ReactNode } from 'react';
import Svg, { Circle, G, Line, Path, Rect } from 'react-native-svg';
import { Colors } from './colors';

interface IllustrationProps {
  width?: number;
  height?: number;
}

/** Makes a component of a drawing with this size of its own. */
export const illustration =
  (ownWidth: number, ownHeight: number, drawing: ReactNode) =>
  ({ width = ownWidth, height = ownHeight }: IllustrationProps) => (
    <Svg width={width} height={height} viewBox={`0 0 ${ownWidth} ${ownHeight}`} fill="none">
      {drawing}
    </Svg>
  );

export const stroke = (color: string, strokeWidth: number) => ({
  stroke: color,
  strokeWidth,
  strokeLinecap: 'round' as const,
  strokeLinejoin: 'round' as const,
});

export const ErrorMark = illustration(
  64,
  64,
  <>
    <Circle cx={32} cy={32} r={30} fill={Colors.VERY_PALE_RED} />
    <Circle cx={32} cy={32} r={23} fill={Colors.RED} />
    <Path d="M24 24L40 40M40 24L24 40" {...stroke(Colors.WHITE, 5)} />
  </>,
);

export const SuccessMark = illustration(
  64,
  64,
  <>
    <Circle cx={32} cy={32} r={30} fill={Colors.GRAY_30} />
    <Circle cx={32} cy={32} r={23} fill={Colors.GREEN_10} />
    <Path d="M22 33L29 40L43 25" {...stroke(Colors.WHITE, 5)} />
  </>,
);

export const WarningMark = illustration(
  64,
  64,
  <>
    <Path
      d="M28 9.5L5.5 49A4.6 4.6 0 0 0 9.5 56H54.5A4.6 4.6 0 0 0 58.5 49L36 9.5A4.6 4.6 0 0 0 28 9.5Z"
      fill={Colors.YELLOW_20}
    />
    <Line x1={32} y1={24} x2={32} y2={37} {...stroke(Colors.WHITE, 5)} />
    <Circle cx={32} cy={46} r={3.2} fill={Colors.WHITE} />
  </>,
);

/** The exclamation mark of `WarningMark`, in an orange disc in place of the triangle. */
export const WarningMarkRound = illustration(
  64,
  64,
  <>
    <Circle cx={32} cy={32} r={30} fill={Colors.ORANGE_PALETTE.ACCENT_LIGHT} />
    <Circle cx={32} cy={32} r={23} fill={Colors.ORANGE_PRIMARY} />
    <Line x1={32} y1={20} x2={32} y2={34} {...stroke(Colors.WHITE, 5)} />
    <Circle cx={32} cy={43} r={3.2} fill={Colors.WHITE} />
  </>,
);

export const AlertMark = illustration(
  64,
  64,
  <>
    <Circle cx={32} cy={32} r={30} fill={Colors.BLUE_31} />
    <Path
      d="M32 15C24.5 15 20 20.5 20 27.5V36L16 43H48L44 36V27.5C44 20.5 39.5 15 32 15Z"
      fill={Colors.BUTTON_BLUE_VARIANT}
    />
    <Path d="M27 47A5.2 5.2 0 0 0 37 47" {...stroke(Colors.BUTTON_BLUE_VARIANT, 3.5)} />
  </>,
);

/** Stands where a product has no picture. */
export const ItemPlaceholder = illustration(
  64,
  60,
  <G {...stroke(Colors.SILVER, 2.5)}>
    <Path d="M8 19L32 8L56 19V43L32 54L8 43Z" fill={Colors.GREY_F7} />
    <Path d="M8 19L32 30L56 19M32 30V54M20 13.5L44 24.5V32" />
  </G>,
);

/** A handheld that reads the code on a label. */
export const ScanIllustration = illustration(
  172,
  90,
  <>
    <Path d="M62 38L128 12V78L62 50Z" fill={Colors.RED} opacity={0.28} />
    <G transform="rotate(-10 38 46)">
      <Rect x={20} y={8} width={40} height={74} rx={7} fill={Colors.GREY_WHITE} />
      <Rect x={24} y={16} width={32} height={42} rx={3} fill={Colors.SoftNavy} />
      <Path d="M30 37L37 44L50 29" {...stroke(Colors.SELLABLE_GREEN, 4)} />
      <Circle cx={40} cy={70} r={5} fill={Colors.Orange} />
    </G>
    <Rect x={122} y={8} width={44} height={74} rx={5} fill={Colors.WHITE} />
    <Path d="M130 18V60M141 18V60M150 18V60M158 18V60" stroke={Colors.DarkBlue} strokeWidth={2} />
    <Path d="M135 18V60M145.5 18V60M154 18V60" stroke={Colors.DarkBlue} strokeWidth={4} />
    <Path d="M132 70H156" {...stroke(Colors.SILVER, 3)} />
    <Path d="M126 39H162" {...stroke(Colors.RED, 2.5)} />
  </>,
);

/** A list that could not be fetched: a cloud without its connection. */
export const FailedToLoadIllustration = illustration(
  128,
  64,
  <>
    <Path
      d="M42 54A14 14 0 0 1 41 26A21 21 0 0 1 81 20A17 17 0 0 1 86 54Z"
      fill={Colors.OTP_BOX_BG}
      {...stroke(Colors.GREY_WHITE, 2.5)}
    />
    <Path d="M56 31L72 47M72 31L56 47" {...stroke(Colors.Orange, 4)} />
    <Path d="M8 54H26M102 54H120" {...stroke(Colors.OTP_BOX_BORDER, 2.5)} />
  </>,
);

/** Something went wrong: a plug pulled out of its socket. */
export const ErrorIllustration = illustration(
  64,
  128,
  <>
    <Path d="M32 4V24" {...stroke(Colors.GREY_WHITE, 4)} />
    <Path d="M16 24H48V38A16 16 0 0 1 16 38Z" fill={Colors.GREY_WHITE} />
    <Path d="M24 54V62M40 54V62" {...stroke(Colors.GREY_WHITE, 5)} />
    <Path d="M10 62L17 69M54 62L47 69" {...stroke(Colors.Orange, 3.5)} />
    <Path d="M16 94A16 16 0 0 1 48 94V104H16Z" fill={Colors.OTP_BOX_BORDER} />
    <Path d="M25 88V95M39 88V95" {...stroke(Colors.DarkBlue, 5)} />
    <Path d="M32 104V124" {...stroke(Colors.OTP_BOX_BORDER, 4)} />
  </>,
);

/** A place in the racks. */
export const LocationMark = illustration(
  32,
  32,
  <>
    <Path
      d="M16 2A10.5 10.5 0 0 0 5.5 12.5C5.5 20 16 30 16 30S26.5 20 26.5 12.5A10.5 10.5 0 0 0 16 2Z"
      fill={Colors.Orange}
    />
    <Circle cx={16} cy={12.5} r={4} fill={Colors.WHITE} />
  </>,
);

export const BarcodeSymbol = illustration(
  64,
  40,
  <Path
    d="M3 2V38M9 2V38M18 2V38M30 2V38M36 2V38M48 2V38M55 2V38M61 2V38"
    stroke={Colors.DarkBlue}
    strokeWidth={3}
  />,
);

export const QrCodeSymbol = illustration(
  48,
  48,
  <>
    <Path
      d="M4 4H18V18H4ZM30 4H44V18H30ZM4 30H18V44H4Z"
      stroke={Colors.DarkBlue}
      strokeLinejoin="round"
      strokeWidth={4}
    />
    <Path
      d="M9 9H13V13H9ZM35 9H39V13H35ZM9 35H13V39H9ZM28 28H34V34H28ZM40 28H46V34H40ZM34 34H40V40H34ZM28 40H34V46H28ZM40 40H46V46H40Z"
      fill={Colors.DarkBlue}
    />
  </>,
);
