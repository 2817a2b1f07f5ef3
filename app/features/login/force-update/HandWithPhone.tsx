import Svg, { Circle, Path, Rect } from 'react-native-svg';
import { Colors } from '@/components/theme/colors';

const SKIN = Colors.VERY_LIGHT_ORANGE;
const round = { strokeLinecap: 'round', strokeLinejoin: 'round' } as const;

export const HandWithPhone = () => (
  <Svg fill="none" height={84} viewBox="0 0 84 84" width={84}>
    <Circle cx={42} cy={42} fill={Colors.ORANGE_PALETTE.ACCENT_LIGHT} r={42} />
    <Path d="M31 82.5V72c-7-5-9-11-8-20l11-10h26v20c0 5-2 8-5 10v9.9a42 42 0 0 1-24 .6z" fill={SKIN} />
    <Rect fill={Colors.DarkBlue} height={54} rx={5} width={30} x={28} y={11} />
    <Rect fill={Colors.WHITE} height={43} rx={2} width={24} x={31} y={16} />
    <Path d="M43 46V29m-7 7l7-7 7 7" stroke={Colors.ORANGE_PRIMARY} strokeWidth={4} {...round} />
    <Path d="M27 57l5-12" stroke={SKIN} strokeWidth={8} {...round} />
    <Path d="M57 35h3M56 43h5M56 51h5M57 59h3" stroke={SKIN} strokeWidth={7} {...round} />
  </Svg>
);
