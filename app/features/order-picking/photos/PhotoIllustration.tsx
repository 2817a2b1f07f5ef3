import Svg, { Circle, Path, Rect } from 'react-native-svg';
import { COLOR_TOKENS, Colors } from '@/components/theme/colors';

const { GREEN_1, GREEN_2, ORANGE_1 } = COLOR_TOKENS.PRIMARY;

/** Picked items in a camera's viewfinder. */
export const PhotoIllustration = ({ size = 220 }: { size?: number }) => (
  <Svg fill="none" height={size} viewBox="0 0 220 220" width={size}>
    <Rect fill={Colors.SoftNavy} height={220} rx={20} width={220} />
    <Rect fill={Colors.CARD_DARK_COLOR} height={62} opacity={0.35} width={220} y={158} />
    <Path d="M52 96h46l-4 72H56z" fill={GREEN_2} />
    <Path d="M62 96V86a13 13 0 0 1 26 0v10" stroke={GREEN_1} strokeLinecap="round" strokeWidth={5} />
    <Path d="M66 140c-1-14 8-20 20-19 1 12-7 20-20 19z" fill={GREEN_1} />
    <Path d="M108 74h16v14l8 12v68h-32v-68l8-12z" fill={Colors.YELLOW_20} />
    <Rect fill={Colors.WHITE} height={30} width={32} x={100} y={116} />
    <Rect fill={ORANGE_1} height={10} rx={2} width={20} x={106} y={66} />
    <Circle cx={156} cy={148} fill={Colors.REDISH_PINK} r={20} />
    <Path d="M156 128c0-6 3-10 8-12" stroke={GREEN_1} strokeLinecap="round" strokeWidth={4} />
    <Path
      d="M26 56V36a10 10 0 0 1 10-10h20M164 26h20a10 10 0 0 1 10 10v20M194 164v20a10 10 0 0 1-10 10h-20M56 194H36a10 10 0 0 1-10-10v-20"
      stroke={Colors.WHITE}
      strokeLinecap="round"
      strokeWidth={6}
    />
  </Svg>
);
