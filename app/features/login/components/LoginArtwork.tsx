import { useId } from 'react';
import Svg, { Circle, Defs, G, LinearGradient, Path, Rect, Stop, Text } from 'react-native-svg';
import { Colors } from '@/components/theme/colors';
import { Fonts } from '@/components/theme/fonts';

export function TitleLettering() {
  // The id must be unique: the login screens below this one hold the same drawing.
  const gradient = useId();
  return (
    <Svg height={48} viewBox="0 0 159 48" width={159}>
      <Defs>
        <LinearGradient id={gradient} x1="0" x2="1" y1="0" y2="1">
          <Stop offset="0" stopColor={Colors.Orange} />
          <Stop offset="1" stopColor={Colors.RED} />
        </LinearGradient>
      </Defs>
      <Text
        fill={`url(#${gradient})`}
        fontFamily={Fonts.ExtraBold}
        fontSize={46}
        letterSpacing={-1}
        x={-2}
        y={38}
      >
        Pod
      </Text>
    </Svg>
  );
}

/** A packed shopping bag, as high as the view around it. */
export const HeaderPicture = () => (
  <Svg fill="none" height="100%" preserveAspectRatio="xMaxYMid" viewBox="0 0 112 116" width={112}>
    <Circle cx={58} cy={60} fill={Colors.OTP_BOX_BG} r={52} />
    <G strokeLinecap="round" strokeLinejoin="round">
      <Path d="M38 50c-6-12-2-24 6-30 8 8 10 20 4 30z" fill={Colors.GREEN_10} />
      <Path d="M44 24v26" stroke={Colors.GREEN_05} strokeWidth={2} />
      <Rect fill={Colors.GREY_F5} height={34} rx={3} width={16} x={52} y={22} />
      <Rect fill={Colors.SKY_BLUE} height={10} width={16} x={52} y={34} />
      <Rect fill={Colors.GREY_C} height={6} rx={2} width={10} x={55} y={17} />
      <Circle cx={79} cy={44} fill={Colors.RED} r={10} />
      <Path d="M79 34c0-4 2-6 5-7" stroke={Colors.GREEN_10} strokeWidth={2.5} />
      <Path d="M28 50h64l5 52a4 4 0 0 1-4 4H27a4 4 0 0 1-4-4z" fill={Colors.ORANGE_PRIMARY} />
      <Path d="M28 50h64l1 9H27z" fill={Colors.ORANGE_SHADE} />
      <Path d="M46 62v4a14 14 0 0 0 28 0v-4" stroke={Colors.YELLOW_20} strokeWidth={4} />
      <Path d="M51 90l6 6 12-13" stroke={Colors.WHITE} strokeWidth={5} />
    </G>
  </Svg>
);
