import { BottomSnackBar } from '@/components/theme/BottomSnackBar';
import { ORDER_SUMMARY_TEXTS } from '../texts';

export const showFailure = (text = '') => BottomSnackBar(text || ORDER_SUMMARY_TEXTS.SOMETHING_WENT_WRONG);
