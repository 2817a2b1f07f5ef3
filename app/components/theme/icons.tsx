import type { ComponentType } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import Svg, { Circle, Path } from 'react-native-svg';
import { COLOR_TOKENS, Colors } from './colors';

export interface IconProps {
  width?: number;
  height?: number;
  color?: string;
  style?: StyleProp<ViewStyle>;
}

export type IconComponent = ComponentType<IconProps>;

/** A line drawing on a grid of 24 by 24. */
export function LineIcon({
  path,
  width = 24,
  height = 24,
  color = Colors.DarkBlue,
  style,
}: IconProps & { path: string }) {
  return (
    <Svg fill="none" height={height} style={style} viewBox="0 0 24 24" width={width}>
      <Path d={path} stroke={color} strokeLinecap="round" strokeLinejoin="round" strokeWidth={2} />
    </Svg>
  );
}

/** A circle as a piece of a path. */
export const circle = (x: number, y: number, r: number) =>
  `M${x - r} ${y}a${r} ${r} 0 1 0 ${2 * r} 0a${r} ${r} 0 1 0 ${-2 * r} 0`;

export const BackArrowIcon = (props: IconProps) => <LineIcon {...props} path="M20 12H4M11 5l-7 7 7 7" />;
export const CloseIcon = (props: IconProps) => <LineIcon {...props} path="M5 5l14 14M19 5L5 19" />;
export const MenuIcon = (props: IconProps) => <LineIcon {...props} path="M3 6h18M3 12h18M3 18h12" />;
export const SearchIcon = (props: IconProps) => (
  <LineIcon {...props} path={`${circle(10.5, 10.5, 7)}M16 16l5 5`} />
);
export const LogoutIcon = (props: IconProps) => (
  <LineIcon {...props} path="M14 4H5v16h9M10 12h11M17 8l4 4-4 4" />
);
export const TickIcon = (props: IconProps) => <LineIcon {...props} path="M5 12.5l4.5 4.5L19 7.5" />;
export const PlusIcon = (props: IconProps) => <LineIcon {...props} path="M12 4v16M4 12h16" />;
export const MinusIcon = (props: IconProps) => <LineIcon {...props} path="M4 12h16" />;
export const InfoIcon = (props: IconProps) => (
  <LineIcon {...props} path={`${circle(12, 12, 9)}M12 11v5.5M12 7.5v.01`} />
);
export const TimerIcon = (props: IconProps) => (
  <LineIcon {...props} path={`${circle(12, 13, 8)}M12 9v4l2.5 2M9.5 2h5`} />
);
export const ExpiredIcon = (props: IconProps) => (
  <LineIcon color={Colors.WHITE} {...props} path={`${circle(12, 12, 9)}M12 7v6M12 16.5v.01`} />
);
export const WarningTriangleIcon = (props: IconProps) => (
  <LineIcon color={Colors.Orange} {...props} path="M12 3.5L2.5 20h19zM12 10v4.5M12 17.2v.01" />
);
export const ZoomIcon = (props: IconProps) => (
  <LineIcon {...props} path={`${circle(10.5, 10.5, 7)}M16 16l5 5M10.5 7.5v6M7.5 10.5h6`} />
);
export const UndoIcon = (props: IconProps) => (
  <LineIcon
    color={COLOR_TOKENS.PRIMARY.ORANGE_1}
    height={16}
    width={16}
    {...props}
    path="M4 9h10a6 6 0 0 1 0 12h-3M8.5 4L4 9l4.5 5"
  />
);
export const RefreshIcon = (props: IconProps) => (
  <LineIcon color={Colors.WHITE} {...props} path="M19.5 12a7.5 7.5 0 1 1-2.2-5.3L20 9.2M20 4v5.2h-5.2" />
);
export const LockIcon = (props: IconProps) => (
  <LineIcon
    color={COLOR_TOKENS.TEXTS.LIGHT_MEDIUM_EMPHASIS}
    {...props}
    path={`M5 10.5h14V21H5zM8 10.5V7a4 4 0 0 1 8 0v3.5${circle(12, 15.5, 1)}`}
  />
);
/** A snowflake: goods that are kept cold. */
export const ColdIcon = (props: IconProps) => (
  <LineIcon
    color={Colors.SKY_BLUE}
    {...props}
    path="M12 2v20M3.3 7l17.4 10M3.3 17L20.7 7M9 3.5l3 3 3-3M9 20.5l3-3 3 3"
  />
);
export const ClockIcon = (props: IconProps) => (
  <LineIcon {...props} path={`${circle(12, 12, 9)}M12 7v5.2l3.4 2`} />
);
export const CameraIcon = (props: IconProps) => (
  <LineIcon {...props} path={`M3 8h4l2-3h6l2 3h4v12H3z${circle(12, 13.5, 3.5)}`} />
);
export const TorchOnIcon = (props: IconProps) => (
  <LineIcon color={Colors.YELLOW} {...props} path="M13 2L5 13.5h6L10 22l9-12.5h-6.5z" />
);
export const TorchOffIcon = (props: IconProps) => (
  <LineIcon color={Colors.WHITE} {...props} path="M13 2L5 13.5h6L10 22l9-12.5h-6.5zM3 3l18 18" />
);
/** Points left; turned where another direction is meant. */
export const ArrowIcon = (props: IconProps) => (
  <LineIcon color={Colors.WHITE} {...props} path="M20 12H4M11 5l-7 7 7 7" />
);
/** Points left; turned where another direction is meant. */
export const ChevronIcon = (props: IconProps) => <LineIcon {...props} path="M15 5l-7 7 7 7" />;

const DOTS = [0, 45, 90, 135, 180, 225, 270, 315];

/** A ring of dots, as of something that still goes on. */
export function DottedIcon({ width = 20, height = 20, color = Colors.Orange, style }: IconProps) {
  return (
    <Svg height={height} style={style} viewBox="0 0 24 24" width={width}>
      {DOTS.map((angle) => (
        <Circle
          cx={12 + 8.5 * Math.cos((angle * Math.PI) / 180)}
          cy={12 + 8.5 * Math.sin((angle * Math.PI) / 180)}
          fill={color}
          key={angle}
          r={1.9}
        />
      ))}
    </Svg>
  );
}

export function BellIcon({ width = 20, height = 20, color = Colors.WHITE, style }: IconProps) {
  return (
    <Svg height={height} style={style} viewBox="0 0 24 24" width={width}>
      <Path d="M12 2.5a6.5 6.5 0 0 0-6.5 6.5v5L3.5 17.5h17L18.5 14V9A6.5 6.5 0 0 0 12 2.5z" fill={color} />
      <Path d="M9.3 19.3h5.4a2.7 2.7 0 0 1-5.4 0z" fill={color} />
    </Svg>
  );
}

/** A filled disc with a tick. */
export function DoneIcon({ width = 20, height = 20, color = Colors.GREEN_10, style }: IconProps) {
  return (
    <Svg height={height} style={style} viewBox="0 0 24 24" width={width}>
      <Circle cx={12} cy={12} fill={color} r={12} />
      <Path
        d="M6.5 12.5l3.8 3.8 7.2-7.6"
        fill="none"
        stroke={Colors.WHITE}
        strokeLinecap="round"
        strokeLinejoin="round"
        strokeWidth={2.4}
      />
    </Svg>
  );
}

/** Growing bars: any figure. */
export function FigureIcon({ width = 20, height = 20, color = Colors.GREEN_10, style }: IconProps) {
  return (
    <Svg height={height} style={style} viewBox="0 0 24 24" width={width}>
      <Path d="M5 19v-4M12 19v-9M19 19V5" stroke={color} strokeLinecap="round" strokeWidth={4.4} />
    </Svg>
  );
}

/** The corners of a frame to aim the camera with. */
export function ViewfinderIcon({ width = 240, height = 240, color = Colors.WHITE, style }: IconProps) {
  return (
    <Svg fill="none" height={height} style={style} viewBox="0 0 240 240" width={width}>
      <Path
        d="M3 56V19A16 16 0 0 1 19 3H56M184 3h37a16 16 0 0 1 16 16v37M237 184v37a16 16 0 0 1-16 16h-37M56 237H19A16 16 0 0 1 3 221v-37"
        stroke={color}
        strokeLinecap="round"
        strokeWidth={5}
      />
    </Svg>
  );
}

export function ShutterIcon({ width = 64, height = 64, color = Colors.WHITE, style }: IconProps) {
  return (
    <Svg fill="none" height={height} style={style} viewBox="0 0 64 64" width={width}>
      <Circle cx={32} cy={32} r={29.5} stroke={color} strokeWidth={4} />
      <Circle cx={32} cy={32} fill={color} r={23} />
    </Svg>
  );
}

/** The step at hand: a disc with a dot. */
export function CurrentStepIcon({ width = 20, height = 20, color = Colors.YELLOW, style }: IconProps) {
  return (
    <Svg height={height} style={style} viewBox="0 0 20 20" width={width}>
      <Circle cx={10} cy={10} fill={color} r={10} />
      <Circle cx={10} cy={10} fill={Colors.DarkBlue} r={4} />
    </Svg>
  );
}

export const RemoveIcon = (props: IconProps) => (
  <LineIcon
    color={COLOR_TOKENS.PRIMARY.ORANGE_1}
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
