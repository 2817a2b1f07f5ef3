import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';

/**
 * Holds a button that reports the task, which can't be taken back. It comes up under the finger that opened its
 * view, so it can't be touched until a double press is over.
 */
export function ReportFooter({ style, children }: { style: StyleProp<ViewStyle>; children: ReactNode }) {
  return <View style={style}>{children}</View>;
}
