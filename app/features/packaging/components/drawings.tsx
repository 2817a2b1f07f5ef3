import { Circle, G, Path, Rect } from 'react-native-svg';
import { Colors } from '@/components/theme/colors';
import { illustration, stroke } from '@/components/theme/illustrations';

const CORNERS = 'M0 10V0H10M30 0H40V10M40 30V40H30M10 40H0V30';
const CELLS = 'M7 7H16V16H7ZM24 7H33V16H24ZM7 24H16V33H7ZM24 24H28V28H24ZM29 29H33V33H29ZM30 22H33V25H30Z';

/** A paper bag with its QR code in the scanner's sight. */
export const ScanBagDrawing = illustration(
  160,
  160,
  <>
    <Path d="M58 46V34A22 22 0 0 1 102 34V46" {...stroke(Colors.YELLOW_69, 5)} />
    <Path d="M34 44H126L134 150H26Z" fill={Colors.VERY_LIGHT_ORANGE} />
    <Path d="M110 44H126L134 150H118Z" fill={Colors.YELLOW_69} opacity={0.55} />
    <Path d="M34 44H126L127 56H33Z" fill={Colors.YELLOW_69} opacity={0.55} />
    <Rect fill={Colors.WHITE} height={52} rx={4} width={52} x={52} y={76} />
    <G transform="translate(58 82)">
      <Path d={CELLS} fill={Colors.DarkBlue} />
      <Path d={CORNERS} {...stroke(Colors.Orange, 3)} />
    </G>
  </>,
);

/** Points from the scanner at the bag's code. */
export const ScanArrowDrawing = illustration(
  56,
  72,
  <>
    <Path d="M50 6C48 34 34 50 10 54" strokeDasharray="6 7" {...stroke(Colors.Orange, 3)} />
    <Path d="M21 44L8 54L22 63" {...stroke(Colors.Orange, 3)} />
    <Circle cx={50} cy={6} fill={Colors.Orange} r={4} />
  </>,
);

/** A reusable bag gives way to a compostable one. */
export const SwapBagDrawing = illustration(
  168,
  88,
  <>
    <Path d="M20 26V20A10 10 0 0 1 40 20V26" {...stroke(Colors.GREY_9, 4)} />
    <Path d="M8 26H52L56 82H4Z" fill={Colors.GREY_E6} />
    <Path d="M20 44L40 64M40 44L20 64" {...stroke(Colors.GREY_9, 5)} />
    <Path d="M70 54H96M86 44L97 54L86 64" {...stroke(Colors.Orange, 4)} />
    <Path d="M126 26V20A10 10 0 0 1 146 20V26" {...stroke(Colors.BROWN.BROWN_40, 4)} />
    <Path d="M114 26H158L162 82H110Z" fill={Colors.VERY_LIGHT_ORANGE} />
    <Path d="M124 62C122 46 134 40 148 42C150 56 142 66 124 62ZM122 66L138 50" fill={Colors.GREEN_10} />
  </>,
);
