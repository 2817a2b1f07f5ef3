import { useState } from 'react';
import { ScrollView, Text } from 'react-native';
import { FullPageModal } from '@/components/reusable/FullPageModal';
import { InputField } from '@/components/reusable/InputField';
import { ReusableButton } from '@/components/reusable/ReusableButton';
import { useScrollToNewest } from '@/components/reusable/useScrollToNewest';
import { CloseButton } from '@/components/reusable/widgets/CloseButton';
import { COLOR_TOKENS } from '@/components/theme/colors';
import { SuccessMark } from '@/components/theme/illustrations';
import { useTimeout } from '@/core/utils/timerHooks';
import { PickingObjectNames } from '../analytics';
import { IMEI_LENGTH } from '../constants';
import { isIMEIValid } from '../labelRules';
import { createPickingEvents } from '../pickingEvents';
import { IMEI_TEXTS, MULTI_QTY_TEXTS } from '../texts';
import { styles } from './IMEIInput.styles';

const SUCCESS_SHOWN_IN_MS = 1000;
const SUCCESS_SIZE = 100;
const NO_MESSAGE = { text_color: '', messages: [], background: '' };

const errorMessage = (text: string) => ({
  text_color: COLOR_TOKENS.SECONDARY.RED_1,
  messages: [text],
  background: COLOR_TOKENS.SECONDARY.RED_2,
});

interface IMEIInputProps {
  onConfirm: (imei: string) => void;
  onClose: () => void;
  orderJobId: string;
}

/** For an IMEI whose barcode can't be scanned: typed twice, the first time unseen. */
export function IMEIInput({ onConfirm, onClose, orderJobId }: IMEIInputProps) {
  const [first, setFirst] = useState('');
  const [second, setSecond] = useState('');
  const [message, setMessage] = useState<ReturnType<typeof errorMessage>>(NO_MESSAGE);
  const [isDone, setDone] = useState(false);
  useTimeout(() => onConfirm(first), isDone && SUCCESS_SHOWN_IN_MS);

  const handleFirstIMEIChange = (text: string) => {
    const imei = text.trim();
    setMessage(imei.length < IMEI_LENGTH ? errorMessage(IMEI_TEXTS.IMEI_CODE_INCORRECT) : NO_MESSAGE);
    setFirst(imei);
  };
  const handleSecondIMEIChange = (text: string) => {
    const imei = text.trim();
    setMessage(imei === first ? NO_MESSAGE : errorMessage(IMEI_TEXTS.IMEI_NOT_MATCH));
    setSecond(imei);
  };
  const handleConfirm = () => {
    setDone(true);
    createPickingEvents(orderJobId).logClick(PickingObjectNames.PICKING_ITEM_IMEI_INPUT_CONFIRM, {
      imeiInputted: JSON.stringify(first),
    });
  };

  const isFirstValid = isIMEIValid(first);
  const isConfirmed = isFirstValid && second === first;
  const scrolling = useScrollToNewest(Number(isFirstValid) + Number(isConfirmed));

  if (isDone) {
    return (
      <FullPageModal modalContainerStyles={styles.done} visible>
        <Text style={styles.doneText}>{IMEI_TEXTS.IMEI_SCANNED}</Text>
        <SuccessMark height={SUCCESS_SIZE} width={SUCCESS_SIZE} />
      </FullPageModal>
    );
  }
  return (
    <FullPageModal modalContainerStyles={styles.page} visible>
      <ScrollView
        {...scrolling}
        contentContainerStyle={styles.form}
        keyboardShouldPersistTaps="handled"
        style={styles.sheet}
      >
        <CloseButton onPress={onClose} size={14} style={styles.close} />
        <Text accessibilityRole="header" style={styles.heading}>
          {IMEI_TEXTS.ENTER_IMEI_MANUALLY}
        </Text>
        <Text style={styles.warning}>{IMEI_TEXTS.DOUBLE_CHECK_IMEI}</Text>
        <InputField
          customInputDescription={message}
          isSecureText
          keyboardType="number-pad"
          label={IMEI_TEXTS.ENTER_IMEI}
          onChange={handleFirstIMEIChange}
          onClear={() => setFirst('')}
          showFocus
          textInputMaxLength={IMEI_LENGTH}
          value={first}
        />
        {isFirstValid && (
          <InputField
            customInputDescription={message}
            keyboardType="number-pad"
            label={IMEI_TEXTS.REENTER_IMEI}
            onChange={handleSecondIMEIChange}
            onClear={() => setSecond('')}
            showFocus
            textInputMaxLength={IMEI_LENGTH}
            value={second}
          />
        )}
        {isConfirmed && <ReusableButton onPress={handleConfirm} title={MULTI_QTY_TEXTS.CONFIRM} />}
      </ScrollView>
    </FullPageModal>
  );
}
