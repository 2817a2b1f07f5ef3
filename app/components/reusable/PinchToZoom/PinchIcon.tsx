import Svg, { Path } from 'react-native-svg';
import { Colors } from '@/components/theme/colors';

/** Two arrows that move apart. */
export const PinchIcon = () => (
  <Svg fill="none" height={20} viewBox="0 0 24 24" width={20}>
    <Path
      d="M14 10l6.5-6.5M15 3.5h5.5V9M10 14l-6.5 6.5M9 20.5H3.5V15"
      stroke={Colors.DarkBlue}
      strokeLinecap="round"
      strokeLinejoin="round"
      strokeWidth={2}
    />
  </Svg>
);
