import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, Text, type TextStyle, View, type ViewStyle } from 'react-native';
import { Colors } from '@/components/theme/colors';
import { typographyStyles } from '@/components/theme/typography';
import { TEST_IDS } from '../../testIds';

export interface TagProps {
  title?: string;
  children?: ReactNode;
  /** Gives the pill its colour: it has none of its own. */
  wrapperStyles?: StyleProp<ViewStyle>;
  textStyles?: StyleProp<TextStyle>;
}

export const Tag = ({ title, children, wrapperStyles, textStyles }: TagProps) => (
  <View style={[styles.pill, wrapperStyles]} testID={TEST_IDS.WIDGETS.TAG_WRAPPER}>
    <Text style={[styles.text, textStyles]} testID={TEST_IDS.WIDGETS.TAG_TEXT}>
      {title}
    </Text>
    {children}
  </View>
);

const styles = StyleSheet.create({
  pill: { alignItems: 'center', borderRadius: 8, justifyContent: 'center', padding: 6 },
  text: { ...typographyStyles.smallTextMedium, color: Colors.WHITE },
});
