import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { COLOR_TOKENS, Colors } from '@/components/theme/colors';
import { elevate } from '@/components/theme/layout';
import { TEST_IDS } from '../testIds';

export interface CardProps {
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

export const Card = ({ children, style }: CardProps) => (
  <View style={[styles.card, style]} testID={TEST_IDS.CARD.BODY}>
    {children}
  </View>
);

const styles = StyleSheet.create({
  card: {
    backgroundColor: Colors.WHITE,
    borderColor: COLOR_TOKENS.DISABLED.SLATE_15,
    borderRadius: 16,
    borderWidth: 1,
    paddingVertical: 8,
    ...elevate(6),
  },
});
