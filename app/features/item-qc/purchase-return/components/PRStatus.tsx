import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { Colors } from '@/components/theme/colors';
import { Fonts } from '@/components/theme/fonts';
import { SuccessMark } from '@/components/theme/illustrations';
import { useIsLowWindow } from '@/components/theme/layout';
import { typographyStyles } from '@/components/theme/typography';
import { GRN_PR_TEXTS } from '../invoiceStepperTexts';

interface PRStatusProps {
  stepper?: ReactNode;
  title: string;
  subTitle: string;
  PRNumber?: string | null;
  GRNNumber?: string | null;
}

/** How far a purchase return is, and the numbers that are known of it. */
export function PRStatus({ stepper, title, subTitle, PRNumber, GRNNumber }: PRStatusProps) {
  const markSize = useIsLowWindow() ? 36 : 60;
  return (
    <ScrollView contentContainerStyle={styles.page}>
      {stepper}
      <View style={styles.status}>
        <SuccessMark height={markSize} width={markSize} />
        <Text style={styles.title}>{title}</Text>
        {subTitle !== '' && <Text style={styles.subTitle}>{subTitle}</Text>}
        {Boolean(PRNumber || GRNNumber) && <View style={styles.rule} />}
        <DocumentNumber label={GRN_PR_TEXTS.CHALLAN_NUMBER} value={PRNumber} />
        <DocumentNumber label={GRN_PR_TEXTS.GRN_NUMBER} value={GRNNumber} />
      </View>
    </ScrollView>
  );
}

const DocumentNumber = ({ label, value }: { label: string; value?: string | null }) =>
  value ? (
    <View>
      <Text style={styles.label}>{label}</Text>
      <Text style={styles.number}>{value}</Text>
    </View>
  ) : null;

/** A line above the buttons, or in their place. */
export const FooterNote = ({ text }: { text: string }) => <Text style={styles.note}>{text}</Text>;

const centred = { color: Colors.WHITE, textAlign: 'center' } as const;

const styles = StyleSheet.create({
  page: { flexGrow: 1, paddingTop: 20 },
  status: { alignItems: 'center', flexGrow: 1, gap: 14, justifyContent: 'center', padding: 16 },
  title: { ...typographyStyles.whiteTitleX, ...centred, lineHeight: 28 },
  subTitle: { ...typographyStyles.largeTextMedium, ...centred, lineHeight: 24 },
  rule: { backgroundColor: Colors.Orange, borderRadius: 1, height: 2, marginVertical: 6, width: 48 },
  label: { ...typographyStyles.normalTextMedium, ...centred, opacity: 0.7 },
  number: { ...centred, fontFamily: Fonts.Bold, fontSize: Fonts.Size.XXL, marginTop: 2 },
  note: { ...typographyStyles.normalTextMedium, ...centred, lineHeight: 22 },
});
