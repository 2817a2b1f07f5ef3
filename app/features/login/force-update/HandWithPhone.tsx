import Svg, { Circle, Path, Rect } from 'react-native-svg';
import { Colors } from '@/components/theme/colors';

export const HandWithPhone = () => (
  <Svg fill="none" height={84} viewBox="0 0 84 84" width={84}>
    <Circle cx={42} cy={42} fill={Colors.ORANGE_PALETTE.ACCENT_LIGHT} r={42} />
    <Path
      d="M24 84V62c0-6-4-9-4-15 0-4 5-5 7-1l4 8h26l1-7c1-4 7-4 7 1 0 8-2 12-5 18v18z"
      fill={Colors.VERY_LIGHT_ORANGE}
    />
    <Rect fill={Colors.DarkBlue} height={52} rx={5} width={30} x={28} y={12} />
    <Rect fill={Colors.WHITE} height={42} rx={2} width={24} x={31} y={17} />
    <Path
      d="M43 46V29m-7 7l7-7 7 7"
      stroke={Colors.ORANGE_PRIMARY}
      strokeLinecap="round"
      strokeLinejoin="round"
      strokeWidth={4}
    />
    <Path d="M57 40c5-2 9 0 9 4s-4 5-8 5zM57 50c4-1 8 0 8 4s-4 5-8 5z" fill={Colors.VERY_LIGHT_ORANGE} />
  </Svg>
);
