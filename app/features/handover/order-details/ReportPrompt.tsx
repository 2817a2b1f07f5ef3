import { StyleSheet } from 'react-native';
import { BottomConfirmationPrompt } from '@/components/reusable/BottomConfirmationPrompt';
import { HeldForm } from '@/components/reusable/HeldForm';
import { ITheme, OptionCard } from '@/components/reusable/OptionCard';
import { Colors } from '@/components/theme/colors';
import { Fonts } from '@/components/theme/fonts';
import { TEXTS } from '@/core/texts/texts';
import { shortOrderNumber } from '../handoverRules';
import { BillCard } from '../order-cards/BillCard';
import { NoBillCardBordered } from '../order-cards/NoBillCards';
import type { HandoverOrder } from '../types';
import type { useOrderDetailsController } from './useOrderDetailsController';

type Props = Pick<
  ReturnType<typeof useOrderDetailsController>,
  'isNoBill' | 'issues' | 'issueIndex' | 'selectIssue' | 'report' | 'isReporting' | 'closeReport'
> & { order: HandoverOrder };

/** Asks what is wrong with an order. */
export const ReportPrompt = ({ order, isNoBill, issues, issueIndex, ...prompt }: Props) => (
  <BottomConfirmationPrompt
    containerStyles={styles.panel}
    isProcessing={prompt.isReporting}
    onClose={prompt.closeReport}
    onConfirm={prompt.report}
    submitButtonTitle={TEXTS.HANDOVER_FLOW.SCAN_NEXT_ORDER}
    titleStyle={styles.content}
  >
    {isNoBill ? (
      <NoBillCardBordered bagQrCodes={order.packaging_bag_qr_codes ?? []} />
    ) : (
      <BillCard
        numberOfBags={order.metadata.bags_count ?? 0}
        orderNumber={shortOrderNumber(order.order_job_id)}
      />
    )}
    <HeldForm accessibilityRole="radiogroup" isSending={prompt.isReporting} style={styles.issues}>
      {issues.map(({ type, text }, index) => (
        <OptionCard
          cardTitleText={styles.issueText}
          containerStyles={styles.issue}
          id={String(index)}
          isSelected={index === issueIndex}
          key={type}
          onSelected={() => prompt.selectIssue(index)}
          optionTxt={text}
          theme={ITheme.LIGHT}
        />
      ))}
    </HeldForm>
  </BottomConfirmationPrompt>
);

const styles = StyleSheet.create({
  panel: { minHeight: 400 },
  content: { paddingHorizontal: 0 },
  issues: { marginTop: 8, width: '100%' },
  issue: { borderBottomColor: Colors.BORDER_GREY_LIGHT, borderBottomWidth: 1 },
  issueText: { fontSize: Fonts.Size.Large },
});
