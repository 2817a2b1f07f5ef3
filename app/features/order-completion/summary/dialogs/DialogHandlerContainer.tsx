import type { ReactNode } from 'react';
import { BottomSheet } from '@/components/reusable/BottomSheet';
import { DialogTypes } from '../../types';
import { expandToObject } from '../expandToObject';
import type { DialogActions, SummarySheet } from '../types';
import { ConfirmBill } from './ConfirmBill';
import { OrderMetaBill } from './OrderMetaBill';
import { OTPEnterContainer } from './OTPEnterContainer';
import { SelectV1Packaging } from './SelectV1Packaging';
import { ShowPigeonHole } from './ShowPigeonHole';

/** An attribute wins over an action of the same name. */
export type DialogProps = DialogActions & SummarySheet['attributes'];

const dialogs = expandToObject<(props: DialogProps) => ReactNode>([
  { keys: [DialogTypes.CONFIRM_BILL], render: ConfirmBill },
  { keys: [DialogTypes.VERIFY_OTP], render: OTPEnterContainer },
  { keys: [DialogTypes.ADD_BILL], render: OrderMetaBill },
  { keys: [DialogTypes.SHOW_PIGEON_HOLE], render: ShowPigeonHole },
  { keys: [DialogTypes.SELECT_V1_PACKAGING], render: SelectV1Packaging },
]);

interface DialogHandlerProps extends SummarySheet {
  onClose: () => void;
  actions: DialogActions;
}

/**
 * The sheet over the order summary, with one dialog at a time. After a tap beside the sheet the dialog keeps
 * what was typed. `CLOSED_SHEET` removes the dialog.
 */
export function DialogHandlerContainer({ type, attributes, onClose, actions }: DialogHandlerProps) {
  const Dialog = dialogs[type];
  return (
    <BottomSheet onClose={onClose} onExpand={attributes.isVisible}>
      {Dialog && <Dialog {...actions} {...attributes} />}
    </BottomSheet>
  );
}
