import type { StyleProp, ViewStyle } from 'react-native';
import Svg, { Line } from 'react-native-svg';

interface BrokenLineProps {
  color: string;
  thickness?: number;
  style?: StyleProp<ViewStyle>;
}

/** A horizontal broken line: Android draws a broken border only around all four sides. */
export const BrokenLine = ({ color, thickness = 1, style }: BrokenLineProps) => (
  <Svg height={thickness} style={style} width="100%">
    <Line
      stroke={color}
      strokeDasharray="5 4"
      // Starts with half a stroke, so that two lines back to back join without a seam.
      strokeDashoffset={2.5}
      strokeWidth={thickness}
      x1={0}
      x2="100%"
      y1={thickness / 2}
      y2={thickness / 2}
    />
  </Svg>
);
