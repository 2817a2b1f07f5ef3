import Svg, { Path } from 'react-native-svg';
import { Colors } from '@/components/theme/colors';

const drawing = (path: string) => () => (
  <Svg fill="none" height={28} viewBox="0 0 24 24" width={28}>
    <Path
      d={path}
      stroke={Colors.GREY_WHITE}
      strokeLinecap="round"
      strokeLinejoin="round"
      strokeWidth={1.8}
    />
  </Svg>
);

export const BackKeyIcon = drawing('M9 5.5h12v13H9L3 12zM12.5 9.5l5 5M17.5 9.5l-5 5');
export const EnterKeyIcon = drawing('M20 5.5V13H4.5M9.5 8l-5 5 5 5');
