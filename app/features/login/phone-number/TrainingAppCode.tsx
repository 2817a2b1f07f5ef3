import Svg, { Path } from 'react-native-svg';
import { Colors } from '@/components/theme/colors';

const MODULES = 21;

/** The QR code of "mavlo://courses", row by row, with one bit for each module. */
const ROWS = [
  0x1fc57f, 0x105d41, 0x17465d, 0x17595d, 0x174a5d, 0x105341, 0x1fd57f, 0x000b00, 0x1f73aa, 0x0eb8f5,
  0x0b67ee, 0x1f269e, 0x184d5b, 0x00123d, 0x1fd7e2, 0x1040bf, 0x175573, 0x175ad8, 0x1757e4, 0x10579c,
  0x1fdfd2,
];

const drawing = ROWS.flatMap((row, y) =>
  [...row.toString(2).padStart(MODULES, '0')].map((bit, x) => (bit === '1' ? `M${x} ${y}h1v1h-1z` : '')),
).join('');

/** Opens the training app on the phone that scans it. */
export const TrainingAppCode = () => (
  <Svg accessibilityLabel="QR code" height={100} viewBox={`0 0 ${MODULES} ${MODULES}`} width={100}>
    <Path d={drawing} fill={Colors.BLACK} />
  </Svg>
);
