import Svg, { Circle, Path } from 'react-native-svg';
import { Colors } from '@/components/theme/colors';
import { type IconProps, LineIcon } from '@/components/theme/icons';
import { QUIET } from '@/orders/components/icons';

export const CalendarIcon = (props: IconProps) => (
  <LineIcon color={QUIET} {...props} path="M4 6h16v14H4zM4 10.5h16M8.5 3.5V7M15.5 3.5V7" />
);

export const GiftIcon = (props: IconProps) => (
  <LineIcon
    color={Colors.YELLOW}
    {...props}
    path="M3.5 8.5h17v4.5h-17zM5 13v8h14v-8M12 8.5V21M12 8.5C6.5 8.5 6 3 8.8 3S12 8.5 12 8.5 12.4 3 15.2 3s2.3 5.5-3.2 5.5"
  />
);

export function TrophyIcon({ width = 120, height = 120, color = Colors.YELLOW, style }: IconProps) {
  return (
    <Svg fill="none" height={height} style={style} viewBox="0 0 120 120" width={width}>
      <Circle cx={60} cy={60} fill={Colors.WHITE} opacity={0.12} r={60} />
      <Path
        d="M38 34H25c0 15 5 23 16 25M82 34h13c0 15-5 23-16 25"
        stroke={color}
        strokeLinecap="round"
        strokeWidth={6}
      />
      <Path d="M37 26h46v22c0 15-9 25-23 25S37 63 37 48z" fill={color} />
      <Path d="M55 72h10v12H55zM44 84h32v10H44z" fill={color} />
      <Path d="M60 35l4 8.3 9 1.2-6.6 6.3 1.6 9L60 55.5l-8 4.3 1.6-9-6.6-6.3 9-1.2z" fill={Colors.WHITE} />
    </Svg>
  );
}
