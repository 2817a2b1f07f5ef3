import { Text } from 'react-native';
import { ErrorType, OKAlertModal } from '@/components/reusable/OKAlertModal';
import { FontsWeight } from '@/components/theme/fonts';
import { cycleCountStyles } from '../alertStyles';
import { CX_CUT_OFF_BREACHED_CUSTOM_DESC } from '../constants';
import { showInventoryOkAlertModal } from '../cycleCountRules';
import { MODAL_CTA } from '../texts';
import { EInventoryModalAction, EInventoryModalType } from '../types';
import { styles } from './ReportInventory.styles';

interface ReportAlertProps {
  modalState: { title: string; type: EInventoryModalType };
  locationId: string;
  handleCloseModal: (action?: EInventoryModalAction) => void;
}

export const ReportAlert = ({ modalState, locationId, handleCloseModal }: ReportAlertProps) => (
  <OKAlertModal
    buttonTextStyle={cycleCountStyles.modalButtonText}
    cardStyle={cycleCountStyles.modalCard}
    content={
      modalState.type === EInventoryModalType.CX_CUTOFF_BREACHED && <CutOffAdvice locationId={locationId} />
    }
    ctaTxt={MODAL_CTA.OKAY_GOT_IT}
    customButtonStyle={cycleCountStyles.modalButton}
    isVisible={showInventoryOkAlertModal(modalState)}
    onCTAClick={() => handleCloseModal()}
    onDismiss={() => handleCloseModal(EInventoryModalAction.DISMISS)}
    titlePart1={modalState.title}
    titleStyle={cycleCountStyles.modalTitle}
    type={ErrorType.WARNING}
  />
);

const CutOffAdvice = ({ locationId }: { locationId: string }) => (
  <Text style={[cycleCountStyles.modalDescription, styles.cutOffAdvice]}>
    {CX_CUT_OFF_BREACHED_CUSTOM_DESC.map(({ text, weight }) => (
      <Text key={text} style={weight === FontsWeight.Bold && cycleCountStyles.modalDescriptionBold}>
        {text === 'locationId' ? locationId : text}{' '}
      </Text>
    ))}
  </Text>
);
