import { type BatchDateType, BatchDateTypeShortTextV2 } from '@/core/texts/skuVocabulary';
import { TEXTS } from '@/core/texts/texts';

export const IPosition = {
  /** At the end of the variant line. */
  RIGHT: 'right',
  /** At the end of the price line. */
  RIGHT_BOTTOM: 'right-bottom',
} as const;
export type IPosition = (typeof IPosition)[keyof typeof IPosition];

/** The badge with a batch's date. */
export interface ItemCardDate {
  date: string;
  dateType?: BatchDateType;
  /** Takes the place of the label that `dateType` gives. */
  dateTypeText?: string;
  multipleBatches?: boolean;
  /** Without it the badge hangs from the card's top edge. */
  postion?: IPosition;
  color?: string;
  backgroundColor?: string;
  showBoldDate?: boolean;
}

/** What stands in front of the date. */
export function getDateTypeText({ multipleBatches, dateTypeText, dateType }: ItemCardDate): string {
  if (multipleBatches) return '';
  if (dateTypeText) return dateTypeText;
  return dateType ? `${BatchDateTypeShortTextV2[dateType]} ${TEXTS.DT} ` : '';
}
