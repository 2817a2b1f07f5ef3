import Svg, { Circle, Path, Rect, Text } from 'react-native-svg';
import { Colors } from '@/components/theme/colors';
import { Fonts } from '@/components/theme/fonts';

export const ProfilePicture = ({ size }: { size: number }) => (
  <Svg fill="none" height={size} viewBox="0 0 60 60" width={size}>
    <Circle cx={30} cy={30} fill={Colors.GREY_E6} r={30} />
    <Circle cx={30} cy={23} fill={Colors.SIDE_BAR_GREY_TEXT} r={10} />
    <Path d="M11 53a19 16 0 0 1 38 0 30 30 0 0 1-38 0z" fill={Colors.SIDE_BAR_GREY_TEXT} />
  </Svg>
);

export const ProductLogo = () => (
  <Svg fill="none" height={25} viewBox="0 0 116 25" width={116}>
    <Rect fill={Colors.DarkBlue} height={25} rx={6} width={25} x={24} />
    <Path d="M33 9V7.8a3.5 3.5 0 0 1 7 0V9" stroke={Colors.VERY_LIGHT_ORANGE} strokeWidth={1.6} />
    <Path d="M30 9h13l1 11H29z" fill={Colors.ORANGE_PRIMARY} />
    <Path d="M33.8 14.3l2 2.1 3.6-4.2" stroke={Colors.WHITE} strokeLinecap="round" strokeWidth={1.7} />
    <Text fill={Colors.DarkBlue} fontFamily={Fonts.ExtraBold} fontSize={22} x={55} y={20}>
      Pod
    </Text>
  </Svg>
);
