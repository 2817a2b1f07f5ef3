import { StyleSheet } from 'react-native';
import { ErrorType, OKAlertModal } from '@/components/reusable/OKAlertModal';
import { Fonts } from '@/components/theme/fonts';
import { typographyStyles } from '@/components/theme/typography';
import { ERROR_TEXTS } from '@/core/texts/errorTexts';
import { TEXTS } from '@/core/texts/texts';
import { NoBillCardList } from '../components/NoBillCardList';
import { shortOrderNumber } from '../handoverRules';
import type { useOrderScanController } from './useOrderScanController';

const { ORDER, SCAN_AGAIN, WRONG_BAG_SCANNED, WRONG_ORDER_SCANNED } = TEXTS.HANDOVER_FLOW;

const FAILED = {
  TITLE: ERROR_TEXTS.SOMETHING_WENT_WRONG,
  DESCRIPTION: ERROR_TEXTS.CHECK_NETWORK_CONNECTIVITY,
};

type Props = Pick<
  ReturnType<typeof useOrderScanController>,
  'fault' | 'isNoBill' | 'bagQrCodes' | 'orderJobId' | 'pigeonHoleSlot' | 'handleModalClose'
> & { isVisible: boolean };

/** Says which order to look for instead. */
export function WrongScanAlert({
  fault,
  isNoBill,
  bagQrCodes,
  handleModalClose,
  isVisible,
  ...order
}: Props) {
  const wrong = isNoBill ? WRONG_BAG_SCANNED : WRONG_ORDER_SCANNED;
  const { TITLE, DESCRIPTION } = fault === 'failed' ? FAILED : wrong;
  return (
    <OKAlertModal
      bodyStyles={styles.body}
      content={fault === 'wrong' && isNoBill && <NoBillCardList bagQrCodes={bagQrCodes} />}
      ctaTxt={SCAN_AGAIN}
      description={DESCRIPTION}
      descriptionItemStyle={styles.row}
      descriptionKeyVal={[
        { key: 'PIGEON HOLE', value: order.pigeonHoleSlot },
        { key: ORDER, value: `#${shortOrderNumber(order.orderJobId)}` },
      ]}
      isCloseBtnVisible
      isVisible={isVisible}
      largeCard
      onCTAClick={handleModalClose}
      onDismiss={handleModalClose}
      titlePart1={TITLE}
      titleStyle={styles.title}
      type={ErrorType.ERROR}
    />
  );
}

const styles = StyleSheet.create({
  // So that the title's "!" stays on its line.
  body: { paddingHorizontal: 12 },
  title: typographyStyles.size24TextExtraBold,
  row: { fontSize: Fonts.Size.XL },
});
