import { StyleSheet, Text, View } from 'react-native';
import { BottomConfirmationPrompt } from '@/components/reusable/BottomConfirmationPrompt';
import { Colors } from '@/components/theme/colors';
import { typographyStyles } from '@/components/theme/typography';
import { getErrorLabel } from '../salesReturnRules';
import { SALES_RETURN_TEST_IDS } from '../testIds';
import { TEXTS } from '../texts';
import type { ReturnOrderJob, SalesReturnHandshakeItem, SalesReturnJob } from '../types';
import { HandshakeOrders } from './HandshakeOrders';

interface DeHandshakeContainerProps {
  isUserManagerRole: boolean;
  isLoading: boolean;
  isError: boolean;
  errorMsg: string;
  pickingJobs: ReturnOrderJob[];
  salesReturnInwardingJobs: SalesReturnJob[];
  savedJob: SalesReturnJob | null;
  /** The order that the manager is asked about. */
  selected?: SalesReturnHandshakeItem;
  isRecording: boolean;
  setSelected: (item?: SalesReturnHandshakeItem) => void;
  fetchSalesReturnDataHandler: () => void;
  checkAndPerformSalesReturn: (item: SalesReturnHandshakeItem) => void;
}

/** The list of returns, or why there is none. */
export function DeHandshakeContainer(props: DeHandshakeContainerProps) {
  const { isUserManagerRole, isLoading, isError, errorMsg, selected, isRecording } = props;
  const isEmpty = !props.savedJob && !props.pickingJobs.length && !props.salesReturnInwardingJobs.length;
  if (!isUserManagerRole || isLoading || isError || isEmpty) {
    return (
      <View style={styles.fallback}>
        <Text
          accessibilityLiveRegion="polite"
          style={styles.fallbackText}
          testID={SALES_RETURN_TEST_IDS.FALLBACK_TEXT}
        >
          {getErrorLabel(isUserManagerRole, isLoading, isError, errorMsg)}
        </Text>
      </View>
    );
  }
  return (
    <>
      <HandshakeOrders
        isLoading={isLoading}
        onRefresh={props.fetchSalesReturnDataHandler}
        onSelect={props.setSelected}
        onStart={props.checkAndPerformSalesReturn}
        pickingJobs={props.pickingJobs}
        salesReturnInwardingJobs={props.salesReturnInwardingJobs}
        savedJob={props.savedJob}
      />
      {selected && (
        <BottomConfirmationPrompt
          containerStyles={styles.prompt}
          isProcessing={isRecording}
          onClose={() => props.setSelected(undefined)}
          onConfirm={() => props.checkAndPerformSalesReturn(selected)}
          submitButtonTitle={TEXTS.YES}
        >
          <Text style={styles.question}>{TEXTS.SALES_RETURN_MESSAGE}</Text>
        </BottomConfirmationPrompt>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  fallback: { alignItems: 'center', flex: 1, justifyContent: 'center', padding: 24 },
  fallbackText: {
    ...typographyStyles.largeTextMedium,
    color: Colors.WHITE,
    lineHeight: 24,
    textAlign: 'center',
  },
  prompt: { height: 170 },
  question: { ...typographyStyles.normalTextMedium, color: Colors.DarkBlue, lineHeight: 20 },
});
