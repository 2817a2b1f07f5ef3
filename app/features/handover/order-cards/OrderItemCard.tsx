import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Button } from '@/components/theme/Button';
import { Colors } from '@/components/theme/colors';
import { Fonts } from '@/components/theme/fonts';
import { DoneIcon } from '@/components/theme/icons';
import { typographyStyles } from '@/components/theme/typography';
import { TEXTS } from '@/core/texts/texts';
import { format } from '@/core/utils/stringUtils';
import { HANDOVER_TEST_IDS } from '../testIds';
import { BillCard } from './BillCard';
import { NoBillCardListDashed } from './NoBillCards';
import { ThreeColumnCard } from './ThreeColumnCard';

const {
  BAG_NO,
  BAG_SCAN_SUCCESSFUL,
  ORDER_ID,
  ORDER_SCAN_SUCCESSFUL,
  PICKUP_SLOT_LABEL,
  SCAN_ORDER_BILL_BUTTON_TEXT,
  SCAN_QR_CODE_ANY_ONE_BAG,
} = TEXTS.HANDOVER_FLOW;

interface CardProps {
  /** The pigeon hole. */
  pickupSlot?: string | null;
  orderNumber: string;
  /** The order was scanned. */
  isPicked: boolean;
  scanOrderBill: (orderNumber: string) => void;
}

/** An order with a printed bill. */
export const OrderItemCard = ({ bagsCount, ...card }: CardProps & { bagsCount: number }) => (
  <CardFrame
    {...card}
    buttonText={SCAN_ORDER_BILL_BUTTON_TEXT}
    details={
      <>
        {card.isPicked ? (
          <Scanned text={ORDER_SCAN_SUCCESSFUL} />
        ) : (
          <PickupSlotRenderer slot={card.pickupSlot} />
        )}
        <BillCard hideBorder numberOfBags={bagsCount} orderNumber={card.orderNumber} />
      </>
    }
  />
);

/** An order without a bill: its bags carry QR codes instead. */
export function NoBillOrderItemCard({
  bagQrCodes = [],
  ...card
}: CardProps & { bagQrCodes?: readonly string[] }) {
  const { orderNumber } = card;
  return (
    <CardFrame
      {...card}
      buttonText={SCAN_QR_CODE_ANY_ONE_BAG}
      details={
        card.isPicked ? (
          <>
            <Scanned text={BAG_SCAN_SUCCESSFUL} />
            <BillCard hideBorder numberOfBags={bagQrCodes.length} orderNumber={orderNumber} />
          </>
        ) : (
          <>
            <View style={styles.sides}>
              <PickupSlotRenderer slot={card.pickupSlot} />
              <View style={styles.order}>
                <Text style={styles.orderNumber}>{format(BAG_NO, orderNumber)}</Text>
                <Text style={styles.label}>{ORDER_ID}</Text>
              </View>
            </View>
            <NoBillCardListDashed bagQrCodes={bagQrCodes} />
          </>
        )
      }
    />
  );
}

interface FrameProps extends CardProps {
  details: ReactNode;
  buttonText: string;
}

const CardFrame = ({ details, ...card }: FrameProps) => (
  <View style={[styles.space, card.isPicked && styles.markSpace]}>
    <ThreeColumnCard
      columns={[
        { element: <View style={styles.details}>{details}</View>, width: 100 },
        {},
        {
          element: <OrderStateRenderer {...card} />,
          horizontalBorder: !card.isPicked,
        },
      ]}
      style={styles.card}
    />
  </View>
);

const OrderStateRenderer = ({
  orderNumber,
  isPicked,
  scanOrderBill,
  buttonText,
}: Omit<FrameProps, 'details'>) =>
  !isPicked && (
    <Button
      defaultColor={Colors.Orange}
      onPress={() => scanOrderBill(orderNumber)}
      style={styles.button}
      testId={HANDOVER_TEST_IDS.SCAN_ORDER_BILL}
      title={buttonText}
    />
  );

const PickupSlotRenderer = ({ slot }: { slot?: string | null }) => (
  <View style={styles.pigeonHole}>
    <Text style={styles.slot}>{slot || '-'}</Text>
    <Text style={styles.label}>{PICKUP_SLOT_LABEL}</Text>
  </View>
);

const Scanned = ({ text }: { text: string }) => (
  <View style={styles.scanned}>
    <View style={styles.mark}>
      <DoneIcon color={Colors.BRAND_SUCCESS} height={36} width={36} />
    </View>
    <Text style={styles.scannedText}>{text}</Text>
  </View>
);

const MARK_HEIGHT = 36;

const styles = StyleSheet.create({
  space: { marginBottom: 16, width: '100%' },
  markSpace: { marginTop: MARK_HEIGHT / 2 },
  card: { borderRadius: 12 },
  details: { alignItems: 'flex-start', width: '100%' },
  button: { borderRadius: 0, borderBottomLeftRadius: 12, borderBottomRightRadius: 12, width: '100%' },
  pigeonHole: { flexShrink: 1, paddingHorizontal: 12, paddingTop: 8 },
  slot: {
    color: Colors.DarkBlue,
    fontFamily: Fonts.ExtraBold,
    fontSize: Fonts.Size.SIZE_48,
    lineHeight: 52,
  },
  label: { ...typographyStyles.smallTextMedium, color: Colors.TEXT_GREY },
  sides: {
    alignItems: 'flex-end',
    flexDirection: 'row',
    justifyContent: 'space-between',
    marginBottom: 10,
    width: '100%',
  },
  order: { alignItems: 'flex-end', paddingRight: 12 },
  orderNumber: { ...typographyStyles.size24TextBold, color: Colors.DarkBlue },
  scanned: { alignItems: 'center', paddingTop: MARK_HEIGHT / 2 + 6, width: '100%' },
  mark: { position: 'absolute', top: -MARK_HEIGHT / 2 },
  scannedText: {
    color: Colors.BRAND_SUCCESS,
    fontFamily: Fonts.ExtraBold,
    fontSize: Fonts.Size.Large,
  },
});
