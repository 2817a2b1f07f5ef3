import { Text } from 'react-native';
import { BottomConfirmationPrompt } from '@/components/reusable/BottomConfirmationPrompt';
import { typographyStyles } from '@/components/theme/typography';
import type { ScannedPutAwayItem } from '@/task-service/tasks/taskTypes';

interface Props {
  item: ScannedPutAwayItem;
  units?: number | null;
  onReport: (reason?: string, isDamaged?: boolean) => void;
  onClose: () => void;
}

/** Asks whether units are missing or damaged. */
export const ReportIssuePrompt = ({ item, units, onReport, onClose }: Props) => (
  <BottomConfirmationPrompt
    item={item}
    onClose={onClose}
    onConfirm={onReport}
    showReportIssueCheckbox
    submitButtonTitle="REPORT ISSUE"
    totalQtyLeft={units}
  >
    <Text accessibilityRole="header" style={typographyStyles.titleX}>
      Report Issue
    </Text>
  </BottomConfirmationPrompt>
);
