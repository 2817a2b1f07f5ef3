import { memo } from 'react';
import { Text, TouchableOpacity, View } from 'react-native';
import { ButtonSize, ReusableButton } from '@/components/reusable/ReusableButton';
import { COLOR_TOKENS, Colors } from '@/components/theme/colors';
import { format } from '@/core/utils/stringUtils';
import { JobState } from '@/task-service/tasks/taskVocabulary';
import {
  checkIfDisabledCTAStatus,
  getCurrentSerialNumberString,
  getJobStatus,
  getPreFixNumber,
  getTrimmedOrderNumber,
} from '../salesReturnRules';
import { SALES_RETURN_TEST_IDS } from '../testIds';
import { TEXTS } from '../texts';
import type { SalesReturnHandshakeItem } from '../types';
import { DeOTPCard } from './DeOTPCard';
import { styles } from './HandshakeItem.styles';
import { ScooterIcon } from './icons';
import { useFetchOtpCotroller } from './useFetchOtpCotroller';

interface HandshakeItemProps {
  item: SalesReturnHandshakeItem;
  index: number;
  /** Begins the return at once. */
  onStart: (item: SalesReturnHandshakeItem) => void;
  /** Asks first whether the packet is there. */
  onSelect: (item: SalesReturnHandshakeItem) => void;
}

/** One order that comes back. */
export const HandshakeItem = memo(({ item, index, onStart, onSelect }: HandshakeItemProps) => {
  const { returnPasscode, isLoading, fetchPasscode } = useFetchOtpCotroller(item);
  const isFinished = item.isInwadingJob && item.inwardingJobState === JobState.JOB_STATE_COMPLETED;
  const isDisabled =
    item.salesReturnScanningEnabled &&
    (checkIfDisabledCTAStatus(getJobStatus(item.salesReturnState)) || !returnPasscode);
  return (
    <View
      style={[styles.card, isFinished && styles.finishedCard]}
      testID={SALES_RETURN_TEST_IDS.HANSKSHAKE_ITEM}
    >
      <View style={styles.top}>
        <OrderInfo index={index} item={item} />
        <ItemCorner
          fetchPasscode={fetchPasscode}
          isFinished={isFinished}
          isLoading={isLoading}
          item={item}
          onStart={onStart}
          returnPasscode={returnPasscode}
        />
      </View>
      <PacketPlace {...item} />
      {!item.isInwadingJob && (
        <TouchableOpacity
          accessibilityRole="button"
          disabled={isDisabled}
          onPress={() => onSelect(item)}
          style={styles.action}
          testID={SALES_RETURN_TEST_IDS.START_SALES_RETURN_CTA}
        >
          <Text style={[styles.actionText, isDisabled && styles.disabledText]}>{TEXTS.SALES_RETURN}</Text>
        </TouchableOpacity>
      )}
    </View>
  );
});

const OrderInfo = ({ item, index }: Pick<HandshakeItemProps, 'item' | 'index'>) => (
  <View style={styles.info} testID={SALES_RETURN_TEST_IDS.HANDSHAKE_INFO}>
    <View style={styles.titleLine}>
      <Text style={styles.serial}>{getCurrentSerialNumberString(index)}</Text>
      <Text style={styles.title}>{TEXTS.RETURN_ORDER}</Text>
    </View>
    <Text style={styles.orderNumber}>
      {format(TEXTS.ORDER_PREFIX, getPreFixNumber(item.orderJobId))}
      <Text style={styles.orderNumberEnd}>{getTrimmedOrderNumber(item.orderJobId)}</Text>
    </Text>
    {item.deName ? (
      <View style={styles.executive}>
        <View style={styles.executiveLogo}>
          <ScooterIcon color={Colors.WHITE} height={14} width={14} />
        </View>
        <Text numberOfLines={1} style={styles.executiveName}>
          {item.deName}
        </Text>
      </View>
    ) : null}
  </View>
);

interface ItemCornerProps extends Pick<HandshakeItemProps, 'item' | 'onStart'> {
  isFinished: boolean;
  returnPasscode: string;
  isLoading: boolean;
  fetchPasscode: () => void;
}

/** The OTP where there is one, else the button that leads to it. */
function ItemCorner({
  item,
  isFinished,
  returnPasscode,
  isLoading,
  fetchPasscode,
  onStart,
}: ItemCornerProps) {
  if (isFinished || (!item.isInwadingJob && returnPasscode)) {
    return returnPasscode ? <DeOTPCard otp={returnPasscode} /> : null;
  }
  if (!item.isInwadingJob && !item.salesReturnScanningEnabled) return null;
  return (
    <ReusableButton
      backgroundColor={COLOR_TOKENS.PRIMARY.ORANGE_2}
      borderColor={COLOR_TOKENS.PRIMARY.ORANGE_4}
      buttonSize={ButtonSize.SMALL}
      customStyles={styles.small}
      isLoading={isLoading}
      onPress={item.isInwadingJob ? () => onStart(item) : fetchPasscode}
      testId={SALES_RETURN_TEST_IDS.HANDSHAKE_OTP_CTA}
      textSize={14}
      title={item.isInwadingJob ? TEXTS.START_RETURN : TEXTS.GET_OTP}
      titleColor={COLOR_TOKENS.PRIMARY.ORANGE_1}
    />
  );
}

/** Where the returned packet lies, and in which bags. */
function PacketPlace({ pigeonhole_number, packaging_bag_lpn_ids = [] }: SalesReturnHandshakeItem) {
  if (!pigeonhole_number && packaging_bag_lpn_ids.length === 0) return null;
  return (
    <View style={styles.strip}>
      {pigeonhole_number ? (
        <View>
          <Text style={styles.stripLabel}>{TEXTS.PH_NO}</Text>
          <Text style={styles.stripValue}>{pigeonhole_number}</Text>
        </View>
      ) : null}
      {packaging_bag_lpn_ids.length > 0 && (
        <View style={styles.bags}>
          <Text style={styles.stripLabel}>{TEXTS.BAG_NO}</Text>
          <Text style={styles.stripValue}>{packaging_bag_lpn_ids.join(TEXTS.PIPE)}</Text>
        </View>
      )}
    </View>
  );
}
