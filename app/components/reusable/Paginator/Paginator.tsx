import { memo } from 'react';
import { Animated, StyleSheet, useWindowDimensions, View } from 'react-native';
import { Colors } from '@/components/theme/colors';
import { TEST_IDS } from '../testIds';

const DIMMED = 0.3;
const SMALLEST_DOT = 5;

export interface PaginatorProps {
  itemsLength: number;
  /** The lit dot when there is no scroll offset to follow. */
  selectedIndex?: number;
  scrollX?: Animated.Value;
}

const getDotWidth = (count: number) => (count <= 1 ? 0 : Math.max(100 / count, SMALLEST_DOT));

/** The dots below a carousel; they light up as the slides pass. */
export const Paginator = memo(function Paginator({ itemsLength, selectedIndex, scrollX }: PaginatorProps) {
  const { width } = useWindowDimensions();
  const opacityOf = (place: number) =>
    scrollX
      ? scrollX.interpolate({
          inputRange: [(place - 1) * width, place * width, (place + 1) * width],
          outputRange: [DIMMED, 1, DIMMED],
          extrapolate: 'clamp',
        })
      : place === selectedIndex
        ? 1
        : DIMMED;
  return (
    <View style={styles.row} testID={TEST_IDS.PAGINATOR}>
      {Array.from({ length: itemsLength }, (_, place) => (
        <Animated.View
          key={place}
          style={[styles.dot, { opacity: opacityOf(place), width: getDotWidth(itemsLength) }]}
          testID={TEST_IDS.PAGINATOR_ITEM}
        />
      ))}
    </View>
  );
});

const styles = StyleSheet.create({
  row: { flexDirection: 'row', height: 64, justifyContent: 'center', paddingVertical: 20 },
  dot: { backgroundColor: Colors.GREY_C, borderRadius: 2, height: 4, marginHorizontal: 4 },
});
