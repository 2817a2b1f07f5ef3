import { useState } from 'react';
import { Text, TouchableOpacity, View } from 'react-native';
import { FullPageModal } from '@/components/reusable/FullPageModal';
import { ActionType, HeaderBarCustom2 } from '@/components/reusable/HeaderBarCustom2';
import { HiddenInputWithoutDebounce } from '@/components/reusable/HiddenInput';
import { ReusableButton } from '@/components/reusable/ReusableButton';
import { Colors } from '@/components/theme/colors';
import { DoneIcon, ExpiredIcon, UndoIcon } from '@/components/theme/icons';
import { BUTTON_TEXTS } from '@/core/texts/texts';
import type { PickerOrderJob } from '@/orders/types';
import { getAttachedTitle, getHeaderSubtitle, getOrderHeaderTitle } from '../pickingItemRules';
import { IMEI_TEXTS } from '../texts';
import { IMEIInput } from './IMEIInput';
import { styles } from './IMEIScan.styles';
import { BoxLabelIllustration, PhoneIllustration } from './illustrations';
import { useIMEIScan } from './useIMEIScan';

/** By the number of IMEIs captured. */
const PROGRESS_TEXTS = [IMEI_TEXTS.SCAN_IMEI_1, IMEI_TEXTS.SCAN_IMEI_2, IMEI_TEXTS.IMEI_SCANNED_SUCCESSFULLY];

interface IMEIScanProps {
  isScanEnabled: boolean;
  /** The picking screen below has the focus. */
  isFocused: boolean;
  onSubmitIMEI: (imeis: string[]) => void;
  /** The back key. */
  onClose: () => void;
  currentOrderJob?: Pick<PickerOrderJob, 'orderJobId' | 'orderJobCreateTime'>;
}

/** Captures the one or two IMEIs of a phone that was picked. */
export function IMEIScan({
  onSubmitIMEI,
  onClose,
  currentOrderJob,
  isScanEnabled,
  isFocused,
}: IMEIScanProps) {
  const orderJobId = currentOrderJob?.orderJobId ?? '';
  const [hasStarted, setStarted] = useState(false);
  const {
    isManualEntryOpen,
    closeManualEntry,
    openManualEntry,
    handleScan,
    isComplete,
    imeis,
    errorText,
    handleUndo,
  } = useIMEIScan(orderJobId);
  if (isManualEntryOpen) {
    return <IMEIInput onClose={closeManualEntry} onConfirm={handleScan} orderJobId={orderJobId} />;
  }
  const takesScans = hasStarted && isScanEnabled && isFocused && !isComplete;
  return (
    <FullPageModal modalContainerStyles={styles.page} onClose={onClose} visible>
      {takesScans && <HiddenInputWithoutDebounce onScanned={handleScan} />}
      <HeaderBarCustom2
        action2CustomUI={<Text style={styles.action}>{BUTTON_TEXTS.SCANNING_ISSUES}</Text>}
        action2Type={hasStarted && !isComplete ? ActionType.CHILDREN : ActionType.NONE}
        attachedTitleText={getAttachedTitle(orderJobId)}
        attachedTitleTextStyle={styles.attachedTitle}
        onAction2={openManualEntry}
        subTitle={getHeaderSubtitle(currentOrderJob?.orderJobCreateTime)}
        title={getOrderHeaderTitle(orderJobId)}
        titleStyle={styles.title}
      />
      <View style={styles.illustration}>
        <PhoneIllustration />
      </View>
      {hasStarted ? (
        <CapturedIMEIs errorText={errorText} handleUndo={handleUndo} imeis={imeis} onSubmit={onSubmitIMEI} />
      ) : (
        <View style={styles.sheet}>
          <Text accessibilityRole="header" style={styles.sheetTitle}>
            {IMEI_TEXTS.SCAN_IMEI}
          </Text>
          <BoxLabelIllustration />
          <ReusableButton onPress={() => setStarted(true)} title={IMEI_TEXTS.CONFIRM} />
        </View>
      )}
    </FullPageModal>
  );
}

interface CapturedIMEIsProps {
  imeis: string[];
  errorText?: string;
  handleUndo: (position: number) => void;
  onSubmit: (imeis: string[]) => void;
}

const CapturedIMEIs = ({ imeis, errorText, handleUndo, onSubmit }: CapturedIMEIsProps) => (
  <>
    <Text accessibilityLiveRegion="polite" style={styles.progress}>
      {PROGRESS_TEXTS[imeis.length]}
    </Text>
    {imeis.map((imei, position) => (
      <View key={position} style={styles.row}>
        <DoneIcon height={30} width={30} />
        <View style={styles.rowTexts}>
          <Text style={styles.position}>{`IMEI No. ${position + 1}`}</Text>
          <Text style={styles.imei}>{imei}</Text>
        </View>
        <TouchableOpacity
          accessibilityLabel={`Undo IMEI No. ${position + 1}`}
          accessibilityRole="button"
          onPress={() => handleUndo(position)}
          style={styles.undo}
        >
          <UndoIcon color={Colors.WHITE} height={15} width={15} />
        </TouchableOpacity>
      </View>
    ))}
    {errorText ? (
      <View accessibilityRole="alert" style={styles.error}>
        <ExpiredIcon />
        <Text style={styles.errorText}>{errorText}</Text>
      </View>
    ) : null}
    {imeis.length > 0 && (
      <ReusableButton
        customStyles={styles.confirm}
        onPress={() => onSubmit(imeis)}
        title={IMEI_TEXTS.CONFIRM}
      />
    )}
  </>
);
