import { Text } from 'react-native';
import { BottomConfirmationPrompt } from '@/components/reusable/BottomConfirmationPrompt';
import { I18n } from '@/core/texts/cardTexts';
import type { ScannedPutAwayItem, TaskLocation } from '@/task-service/tasks/taskTypes';
import { ReportIssuePrompt } from '../components/ReportIssuePrompt';
import { QuantityConfirmationModalType as Modal } from '../types';
import { styles } from './QuantityConfirmation.styles';
import type { Prompt } from './useQuantityConfirmation';

interface Props {
  prompt: Prompt;
  placed: ScannedPutAwayItem;
  remainder: number;
  onClose: () => void;
  onFindAlternate: () => void;
  onAlternate: (bin: TaskLocation, shownCount: string) => void;
  onSafetyStock: () => void;
  /** Left out where the store allows no reports. */
  onReportIssue?: () => void;
  onReport: (reason?: string, isDamaged?: boolean) => void;
}

/** Asks where the units go that are not in the bin. */
export function RemainderPrompt({
  prompt,
  placed,
  remainder,
  onClose,
  onFindAlternate,
  onAlternate,
  onSafetyStock,
  onReportIssue,
  onReport,
}: Props) {
  switch (prompt.modalType) {
    case Modal.FIND_ALTERNATE_LOCATION:
      return (
        <BottomConfirmationPrompt
          item={placed}
          key={prompt.modalType}
          onClose={onClose}
          onConfirm={onFindAlternate}
          onReportIssue={onReportIssue}
          submitButtonTitle="FIND ALTERNATE LOCATION"
          totalQtyLeft={remainder}
        >
          <Text accessibilityRole="header" style={styles.question}>
            {`You have ${remainder} units remaining to place`}
          </Text>
        </BottomConfirmationPrompt>
      );
    case Modal.ALTERNATE_LOCATION: {
      const fitting = Math.min(prompt.bin.capacity ?? remainder, remainder);
      return (
        <BottomConfirmationPrompt
          item={placed}
          key={prompt.modalType}
          onClose={onClose}
          onConfirm={() => onAlternate(prompt.bin, `${fitting} (out of ${remainder})`)}
          selectedQty={fitting}
          showCapacity
          totalQtyLeft={remainder}
        >
          <Text accessibilityRole="header" style={styles.question}>
            {'Alternate location '}
            <Text style={styles.highlight}>{prompt.bin.location_id}</Text>
            {' Found'}
          </Text>
          <Text style={styles.explanation}>Please review locations to complete put-away</Text>
        </BottomConfirmationPrompt>
      );
    }
    case Modal.SAFETY_STOCK:
      return (
        <BottomConfirmationPrompt
          item={placed}
          key={prompt.modalType}
          onClose={onClose}
          onConfirm={onSafetyStock}
          submitButtonTitle="PLACE IN SAFETY STOCK"
          totalQtyLeft={remainder}
        >
          <Text accessibilityRole="header" style={styles.question}>
            {I18n.t('NO_ALTERNATE_LOCATION_FOUND')}
          </Text>
          <Text style={styles.explanation}>
            {`${I18n.t('ALTERNATE_LOCATION_NOT_FOUND_PLACE_REMAINING_ITEMS_IN_SAFETY_STOCK')} `}
            <Text style={styles.strong}>{I18n.t('SAFETY_STOCK')}</Text>
          </Text>
        </BottomConfirmationPrompt>
      );
    case Modal.INCORRECT_INWARDING:
      return (
        <ReportIssuePrompt
          item={placed}
          key={prompt.modalType}
          onClose={onClose}
          onReport={onReport}
          units={remainder}
        />
      );
    default:
      return null;
  }
}
