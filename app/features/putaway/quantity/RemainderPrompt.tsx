import { Text } from 'react-native';
import { BottomConfirmationPrompt } from '@/components/reusable/BottomConfirmationPrompt';
import { I18n } from '@/features/loader/cardTexts';
import { ReportIssuePrompt } from '../components/ReportIssuePrompt';
import { QuantityConfirmationModalType as Modal } from '../types';
import { styles } from './QuantityConfirmation.styles';
import type { useQuantityConfirmation } from './useQuantityConfirmation';

interface Props {
  confirmation: ReturnType<typeof useQuantityConfirmation>;
  canReport: boolean;
}

/** Asks where the units go that are not in the bin. */
export function RemainderPrompt({ confirmation, canReport }: Props) {
  const { prompt, placed, remainder, onBottomSheetClose } = confirmation;
  switch (prompt.modalType) {
    case Modal.FIND_ALTERNATE_LOCATION:
      return (
        <BottomConfirmationPrompt
          item={placed}
          key={prompt.modalType}
          onClose={onBottomSheetClose}
          onConfirm={confirmation.findAlternateLocation}
          onReportIssue={canReport ? confirmation.reportIssue : undefined}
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
          onClose={onBottomSheetClose}
          onConfirm={() => confirmation.setAlternateLocation(prompt.bin, `${fitting} (out of ${remainder})`)}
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
          onClose={onBottomSheetClose}
          onConfirm={confirmation.setSafetyStock}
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
          onClose={onBottomSheetClose}
          onReport={confirmation.setLostFoundItemsStock}
          units={remainder}
        />
      );
    default:
      return null;
  }
}
