import { HeldForm } from '@/components/reusable/HeldForm';
import { InputField } from '@/components/reusable/InputField';
import { Popup } from '@/components/reusable/Popup';
import { ReusableButton } from '@/components/reusable/ReusableButton';
import { Fonts } from '@/components/theme/fonts';
import { ORDER_HISTORY_TEXTS } from '../texts';
import { styles } from './OrderHistoryItem.styles';

interface Props {
  isOpen: boolean;
  onClose: () => void;
  billNumber: string;
  setBillNumber: (text: string) => void;
  submitAddInvoice: () => void;
  isAdding: boolean;
}

export const BillNumberPopup = ({ isOpen, onClose, billNumber, setBillNumber, ...submit }: Props) => (
  <Popup isVisible={isOpen} onClose={onClose}>
    <HeldForm isSending={submit.isAdding} style={styles.billPopup}>
      <InputField
        label={ORDER_HISTORY_TEXTS.ENTER_BILL_PLACEHOLDER}
        onChange={setBillNumber}
        onClear={() => setBillNumber('')}
        showFocus={isOpen}
        value={billNumber}
      />
      <ReusableButton
        isLoading={submit.isAdding}
        onPress={submit.submitAddInvoice}
        textSize={Fonts.Size.Large}
        title={ORDER_HISTORY_TEXTS.ADD_BUTTON}
      />
    </HeldForm>
  </Popup>
);
