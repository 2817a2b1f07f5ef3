import Svg, { Path } from 'react-native-svg';
import { COLOR_TOKENS, Colors } from '@/components/theme/colors';

const { GREEN_1, GREEN_2 } = COLOR_TOKENS.PRIMARY;

/** A bag that can go on the compost. */
export const GreenBag = () => (
  <Svg fill="none" height={85} viewBox="0 0 85 85" width={85}>
    <Path d="M31 26v-7a11.5 11.5 0 0 1 23 0v7" stroke={Colors.WHITE} strokeLinecap="round" strokeWidth={4} />
    <Path d="M18 24h49l5 53H13z" fill={GREEN_2} />
    <Path d="M58 24h9l5 53H62z" fill={Colors.BLACK} opacity={0.12} />
    <Path d="M28 60c-3-18 11-26 29-24 2 17-10 27-29 24z" fill={GREEN_1} />
    <Path d="M24 66c7-10 14-15 24-21" stroke={Colors.WHITE} strokeLinecap="round" strokeWidth={2.5} />
  </Svg>
);
