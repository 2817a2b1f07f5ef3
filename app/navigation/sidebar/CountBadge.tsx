import { StyleSheet, Text } from 'react-native';
import { Colors } from '@/components/theme/colors';
import { Fonts } from '@/components/theme/fonts';
import type { RootState } from '@/core/store/store';
import { useSelectorWrapper } from '@/core/store/storeHooks';

const HIGHEST = 10;

/** Reads its count itself, so that a new one doesn't redraw the menu around it. */
export function CountBadge({ select }: { select: (state: RootState) => number }) {
  const count = useSelectorWrapper(select);
  if (count === 0) return null;
  return <Text style={styles.badge}>{count > HIGHEST ? `${HIGHEST}+` : count}</Text>;
}

const styles = StyleSheet.create({
  badge: {
    backgroundColor: Colors.RED,
    borderRadius: 12,
    color: Colors.WHITE,
    fontFamily: Fonts.Bold,
    fontSize: Fonts.Size.ExtraSmall,
    height: 24,
    lineHeight: 24,
    overflow: 'hidden',
    textAlign: 'center',
    width: 24,
  },
});
