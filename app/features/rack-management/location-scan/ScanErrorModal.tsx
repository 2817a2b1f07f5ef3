import { ErrorModal } from '@/components/reusable/ErrorModal';
import { ErrorType, OKAlertModal } from '@/components/reusable/OKAlertModal';
import { BUTTON_TEXTS, TEXTS } from '@/core/texts/texts';
import { type RackQrError, RackQrErrorCode } from '@/task-service/racks/rackLocationTypes';

const { UNKNOWN_LOCATION_SCANNED, LOCATION_IS_FROM_ANOTHER_STORE, CANNOT_MAP_TO_THIS_LOCATION } =
  TEXTS.STORE_MAP_FLOW;

const LARGE = { fontSize: 30 };
const SMALL = { fontSize: 16 };

type AlertCode = Exclude<RackQrErrorCode, 'VALIDATE_RACK_MAPPING_ERROR'>;

/** The scanned text stands in for a missing `title` or `description`. */
const ALERTS: Record<AlertCode, { type: ErrorType; title?: string; description?: string }> = {
  LOCATION_ERROR_UNKNOWN_LOCATION: { type: ErrorType.ERROR, description: UNKNOWN_LOCATION_SCANNED },
  LOCATION_ERROR_SKU_NOT_MATCH: {
    type: ErrorType.WARNING,
    title: 'Scanned location is not\n mapped to this item',
  },
  LOCATION_ERROR_ANOTHER_STORE: { type: ErrorType.OTHERS, description: LOCATION_IS_FROM_ANOTHER_STORE },
  LOCATION_ERROR_ID_NOT_MATCH: {
    type: ErrorType.OTHERS,
    description: 'Please scan the location that was selected',
  },
  LOCATION_ERROR_SAME_SOURCE_DESTINATION: {
    type: ErrorType.OTHERS,
    description: 'Destination and source location are same.',
  },
};

interface ScanErrorModalProps {
  error: RackQrError | null;
  onClose: () => void;
}

/** Why a scanned location can't serve. */
export function ScanErrorModal({ error, onClose }: ScanErrorModalProps) {
  if (!error) return null;
  const { errCode, locationQrCode, errMsg, errMsgTitle } = error;
  if (errCode === RackQrErrorCode.VALIDATE_RACK_MAPPING_ERROR) {
    return (
      <ErrorModal
        ctaText={errMsgTitle ? 'Okay, got it' : BUTTON_TEXTS.SCAN_AGAIN}
        errorDescription={errMsgTitle ? errMsg : `${CANNOT_MAP_TO_THIS_LOCATION}\n${errMsg}`}
        errorMessage={errMsgTitle || locationQrCode}
        onClose={onClose}
        show
      />
    );
  }
  const { type, title, description } = ALERTS[errCode];
  return (
    <OKAlertModal
      ctaTxt={BUTTON_TEXTS.SCAN_AGAIN}
      description={description ?? locationQrCode}
      isCloseBtnVisible
      isVisible
      onCTAClick={onClose}
      onDismiss={onClose}
      titlePart1={title ?? locationQrCode}
      titleStyle={title ? SMALL : LARGE}
      type={type}
    />
  );
}
