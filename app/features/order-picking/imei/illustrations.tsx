import Svg, { G, Line, Path, Rect, Text } from 'react-native-svg';
import { COLOR_TOKENS, Colors } from '@/components/theme/colors';
import { FontFamily } from '@/components/theme/fonts';

const { ORANGE_1 } = COLOR_TOKENS.PRIMARY;
const BARS = 'M0 0v22M6 0v22M10 0v22M18 0v22M22 0v22M30 0v22M38 0v22M42 0v22M50 0v22M54 0v22M62 0v22M70 0v22';

/** A phone whose number is read. */
export const PhoneIllustration = ({ size = 150 }: { size?: number }) => (
  <Svg fill="none" height={size} style={{ flexShrink: 1 }} viewBox="0 0 150 150" width={size}>
    <Rect fill={Colors.CARD_DARK_COLOR} height={150} rx={75} width={150} />
    <Rect fill={Colors.GREY_WHITE} height={106} rx={10} width={60} x={45} y={22} />
    <Rect fill={Colors.WHITE} height={84} rx={4} width={50} x={50} y={32} />
    <Path
      d="M56 62v26M61 62v26M69 62v26M74 62v26M82 62v26M86 62v26M94 62v26"
      stroke={Colors.DarkBlue}
      strokeWidth={3}
    />
    <Line stroke={ORANGE_1} strokeLinecap="round" strokeWidth={4} x1={32} x2={118} y1={75} y2={75} />
    <Line stroke={Colors.DarkBlue} strokeLinecap="round" strokeWidth={3} x1={69} x2={81} y1={122} y2={122} />
  </Svg>
);

/** Where the numbers stand on a phone's box. */
export const BoxLabelIllustration = () => (
  <Svg fill="none" style={{ aspectRatio: 300 / 116, width: '100%' }} viewBox="0 0 300 116">
    <Rect fill={Colors.LIGHT_GREY} height={116} rx={12} width={300} />
    <Rect fill={Colors.WHITE} height={92} rx={6} width={250} x={25} y={12} />
    {['IMEI 1', 'IMEI 2'].map((name, index) => (
      <G key={name} x={42} y={22 + index * 40}>
        <Text fill={Colors.DarkBlue} fontFamily={FontFamily.Gilroy.Bold} fontSize={13} x={0} y={18}>
          {name}
        </Text>
        <Path d={BARS} stroke={Colors.DarkBlue} strokeWidth={2.5} transform="translate(66 2)" />
        <Path d={BARS} stroke={Colors.DarkBlue} strokeWidth={3} transform="translate(142 2)" />
      </G>
    ))}
  </Svg>
);
