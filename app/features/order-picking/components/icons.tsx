import Svg, { Circle } from 'react-native-svg';
import { COLOR_TOKENS, Colors } from '@/components/theme/colors';
import { type IconProps, LineIcon } from '@/components/theme/icons';

const ACTION = COLOR_TOKENS.PRIMARY.ORANGE_1;

export const RemoveIcon = (props: IconProps) => (
  <LineIcon
    color={ACTION}
    height={16}
    width={16}
    {...props}
    path="M4 6.5h16M9 6V3.5h6V6M6 6.5l1 14h10l1-14M10 11v5.5M14 11v5.5"
  />
);

export const DotsIcon = ({ width = 20, height = 20, color = Colors.DARK_GREY_TITLE, style }: IconProps) => (
  <Svg height={height} style={style} viewBox="0 0 24 24" width={width}>
    {[5, 12, 19].map((y) => (
      <Circle cx={12} cy={y} fill={color} key={y} r={2.2} />
    ))}
  </Svg>
);
