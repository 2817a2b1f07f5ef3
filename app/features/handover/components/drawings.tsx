import { StyleSheet, Text, View } from 'react-native';
import { Path, Rect } from 'react-native-svg';
import { Colors } from '@/components/theme/colors';
import { Fonts } from '@/components/theme/fonts';
import { illustration, stroke } from '@/components/theme/illustrations';

export const BagIcon = illustration(
  32,
  32,
  <>
    <Path d="M11 10V8A5 5 0 0 1 21 8V10" {...stroke(Colors.BROWN.BROWN_40, 2)} />
    <Path d="M5 10H27L29 30H3Z" fill={Colors.VERY_LIGHT_ORANGE} />
    <Path d="M23 10H27L29 30H25Z" fill={Colors.YELLOW_69} opacity={0.5} />
  </>,
);

/** A bag with its number in the list. */
export const NumberedBagIcon = ({ number }: { number: number }) => (
  <View style={styles.bag}>
    <BagIcon />
    <Text style={styles.number}>{number}</Text>
  </View>
);

/** The bag of a delivery executive, packed up again. */
export const DeliveryKitDrawing = illustration(
  154,
  125,
  <>
    <Path d="M51 38C53 6 101 6 103 38" {...stroke(Colors.BROWN.BROWN_40, 6)} />
    <Path d="M22 60H14V104H22M132 60H140V104H132" {...stroke(Colors.BROWN.BROWN_40, 5)} />
    <Rect fill={Colors.Orange} height={86} rx={10} width={110} x={22} y={34} />
    <Path d="M22 60H132" {...stroke(Colors.WHITE, 3)} />
    <Rect fill={Colors.DULL_ORANGE} height={14} rx={4} width={20} x={67} y={53} />
    <Path d="M44 82H110M44 96H92" {...stroke(Colors.VERY_LIGHT_ORANGE, 5)} />
  </>,
);

const styles = StyleSheet.create({
  bag: { height: 32, width: 32 },
  number: {
    bottom: 2,
    color: Colors.DarkBlue,
    fontFamily: Fonts.Bold,
    fontSize: Fonts.Size.Small,
    left: 0,
    lineHeight: 16,
    position: 'absolute',
    right: 0,
    textAlign: 'center',
  },
});
