import Svg, { Circle, Ellipse, G, Path, Rect } from 'react-native-svg';
import { Colors } from '@/components/theme/colors';

/** A dropped basket with its groceries around it, large enough to fill any screen. */
export function ErrorScreenPicture() {
  return (
    <Svg width="100%" height="100%" viewBox="0 0 360 720" preserveAspectRatio="xMidYMid slice" fill="none">
      <Rect width={360} height={720} fill={Colors.WHITE} />
      <Circle cx={180} cy={250} r={142} fill="#FDF1EC" />
      <Circle cx={62} cy={130} r={10} fill="#FBE0D6" />
      <Circle cx={306} cy={110} r={16} fill="#FBE0D6" />
      <Circle cx={322} cy={372} r={8} fill="#FBE0D6" />
      <Ellipse cx={180} cy={352} rx={122} ry={12} fill="#F3D3C7" />
      <G transform="rotate(-24 170 270)">
        <Path d="M112 232C112 168 228 168 228 232" stroke="#8A4B35" strokeWidth={9} strokeLinecap="round" />
        <Path d="M92 232H248L232 326H108Z" fill="#E46D47" />
        <Rect x={84} y={222} width={172} height={20} rx={10} fill="#C9532F" />
        <Path
          d="M128 258L134 310M156 258L158 310M184 258L182 310M212 258L206 310"
          stroke="#F6B9A4"
          strokeWidth={7}
          strokeLinecap="round"
        />
      </G>
      <Circle cx={276} cy={330} r={20} fill="#D6453D" />
      <Path d="M276 312C277 304 282 300 288 299" stroke="#4F7A3A" strokeWidth={4} strokeLinecap="round" />
      <Circle cx={96} cy={338} r={14} fill="#F0A93B" />
      <Path d="M226 350L262 350L256 322C254 314 234 314 232 322Z" fill="#7FA65A" />
      <Path
        d="M254 168L266 146M280 186L304 176M232 152L230 128"
        stroke="#E46D47"
        strokeWidth={5}
        strokeLinecap="round"
      />
    </Svg>
  );
}
