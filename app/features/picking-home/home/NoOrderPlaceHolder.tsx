import { Text, View } from 'react-native';
import Svg, { Circle, Path } from 'react-native-svg';
import { COLOR_TOKENS, Colors } from '@/components/theme/colors';
import { PICKING_TEST_IDS } from '@/orders/testIds';
import { PICKING_TEXTS } from '@/orders/texts';
import { styles } from './NoOrderPlaceHolder.styles';

const { ORANGE_1, ORANGE_2, ORANGE_4 } = COLOR_TOKENS.PRIMARY;

/** A shopping bag that waits for its order. */
const WaitingBag = () => (
  <Svg fill="none" height={88} viewBox="0 0 96 96" width={88}>
    <Circle cx={48} cy={48} fill={ORANGE_2} r={46} />
    <Path d="M25 34h42l4 42H21z" fill={Colors.Orange} />
    <Path d="M25 34h42l1 10H24z" fill={ORANGE_1} opacity={0.55} />
    <Path d="M36 40v-9a10 10 0 0 1 20 0v9" stroke={ORANGE_4} strokeLinecap="round" strokeWidth={4} />
    <Circle cx={68} cy={66} fill={Colors.WHITE} r={15} stroke={Colors.DarkBlue} strokeWidth={3.5} />
    <Path d="M68 57.5V66l5.5 3.5" stroke={Colors.DarkBlue} strokeLinecap="round" strokeWidth={3.5} />
  </Svg>
);

export const NoOrderPlaceHolder = () => (
  <View style={styles.panel} testID={PICKING_TEST_IDS.NO_ORDER_PLACED.BODY}>
    <Text style={styles.text}>{PICKING_TEXTS.NEW_ORDER_SOON}</Text>
    <WaitingBag />
  </View>
);
