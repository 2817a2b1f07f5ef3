import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { ActionType, HeaderBarCustom2 } from '@/components/reusable/HeaderBarCustom2';
import { Colors } from '@/components/theme/colors';
import { ScreenTitleNames } from '@/core/navigation/screenNames';

interface PRPageProps {
  subTitle?: string;
  onBack: () => void;
  children: ReactNode;
  footer?: ReactNode;
}

/** A screen on the way from a goods receipt to its completion. */
export function PRPage({ subTitle, onBack, children, footer }: PRPageProps) {
  return (
    <View style={styles.screen}>
      <HeaderBarCustom2
        action1Type={ActionType.BACK}
        onAction1={onBack}
        subTitle={subTitle}
        title={ScreenTitleNames.GRN}
      />
      <View style={styles.body}>{children}</View>
      {footer && <View style={styles.footer}>{footer}</View>}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: Colors.DarkBlue, flex: 1 },
  body: { flex: 1 },
  footer: { gap: 12, padding: 16 },
});
