import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, Text, type TextStyle, View } from 'react-native';
import { Colors } from '@/components/theme/colors';
import { typographyStyles } from '@/components/theme/typography';

interface Props {
  /** Per cent of the parent's, like `width`. A long message makes the window taller. */
  height?: number;
  width?: number;
  borderRadius?: number;
  icon?: ReactNode;
  message?: string;
  messageStyle?: StyleProp<TextStyle>;
  customElement?: ReactNode;
}

/** Tells in the camera's place how a scan ended. */
export const AlertWindow = ({
  height,
  width,
  borderRadius,
  icon,
  message,
  messageStyle,
  customElement,
}: Props) => (
  <View
    style={[
      styles.window,
      { borderRadius: borderRadius || 4, minHeight: `${height || 80}%`, width: `${width || 70}%` },
    ]}
  >
    {icon}
    {Boolean(message) && (
      <Text accessibilityLiveRegion="assertive" style={[styles.message, messageStyle]}>
        {message}
      </Text>
    )}
    {customElement}
  </View>
);

const styles = StyleSheet.create({
  window: { alignItems: 'center', backgroundColor: Colors.WHITE, justifyContent: 'center', padding: 10 },
  message: { ...typographyStyles.titleLarge, lineHeight: 24, marginTop: 12, textAlign: 'center' },
});
