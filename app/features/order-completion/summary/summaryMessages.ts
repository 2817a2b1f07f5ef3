import { BottomSnackBar } from '@/components/theme/BottomSnackBar';
import { ORDER_SUMMARY_TEXTS } from '../texts';

/** Messages cover the order's next step, so they don't stay long. */
const SHOWN_MS = 3000;

export const showMessage = (text: string) => BottomSnackBar(text, SHOWN_MS);
export const showFailure = (text = '') => showMessage(text || ORDER_SUMMARY_TEXTS.SOMETHING_WENT_WRONG);
