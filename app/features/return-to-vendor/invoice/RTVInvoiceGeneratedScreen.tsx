import { StyleSheet, Text, View } from 'react-native';
import { ActionType, HeaderBarCustom2 } from '@/components/reusable/HeaderBarCustom2';
import { Colors } from '@/components/theme/colors';
import { SuccessMark } from '@/components/theme/illustrations';
import { headerH3Font } from '@/components/theme/typography';
import { StaticLabel } from '../components/StaticLabel';
import { RTV_TEXTS } from '../texts';
import { useInvoiceGeneratedController } from './useInvoiceGeneratedController';

export const ASSET_DIMENSIONS = { HEIGHT: 64, WIDTH: 64 };

/** Tells where the delivery challan of a completed return is found. It closes by itself. */
export function RTVInvoiceGeneratedScreen() {
  const { onBackPress } = useInvoiceGeneratedController();
  return (
    <View style={styles.screen}>
      <HeaderBarCustom2 action1Type={ActionType.CLOSE} hideShadow onAction1={onBackPress} />
      <View style={styles.message}>
        <SuccessMark height={ASSET_DIMENSIONS.HEIGHT} width={ASSET_DIMENSIONS.WIDTH} />
        <Text accessibilityRole="header" style={styles.title}>
          {RTV_TEXTS.INVOICE_GENERATED.TITLE}
        </Text>
      </View>
      <View style={styles.footer}>
        <StaticLabel leftIcon texts={RTV_TEXTS.INVOICE_GENERATED.MESSAGES_TO_USER} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: Colors.DarkBlue, flex: 1 },
  message: { alignItems: 'center', flex: 1, gap: 24, justifyContent: 'center', paddingHorizontal: 24 },
  title: { ...headerH3Font(Colors.WHITE), textAlign: 'center' },
  footer: { padding: 16 },
});
