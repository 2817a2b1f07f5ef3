import { TEXTS } from '@/core/texts/texts';
import { PRButton, RetryButtons } from '../components/PRButton';
import { FooterNote } from '../components/PRStatus';
import { PR_TEST_IDS } from '../testIds';
import type { ShareStage } from './sharePRRules';

interface SharePRActionsProps {
  stage: ShareStage;
  isJobCompleted: boolean;
  isPrinting: boolean;
  isRetrying: boolean;
  isCompleting: boolean;
  onPrint: () => void;
  onRetry: () => void;
  onComplete: () => void;
  onGoHome: () => void;
}

export function SharePRActions({
  stage,
  isJobCompleted,
  isPrinting,
  isRetrying,
  isCompleting,
  ...actions
}: SharePRActionsProps) {
  if (isJobCompleted && stage !== 'waiting' && stage !== 'printable') {
    return <PRButton onPress={actions.onGoHome} testId={PR_TEST_IDS.GO_TO_HOME} title={TEXTS.GO_TO_HOME} />;
  }
  switch (stage) {
    case 'waiting':
      return <FooterNote text={`${TEXTS.PLEASE_WAIT_FOR_FEW_MINS}\n${TEXTS.DO_NOT_CLOSE_APP}`} />;
    case 'printable':
      return (
        <>
          <FooterNote text={TEXTS.PLEASE_PRINT_SHARE_PR_TO_COMPLETE_GRN} />
          <PRButton
            isLoading={isPrinting}
            look="secondary"
            onPress={actions.onPrint}
            testId={PR_TEST_IDS.PRINT}
            title={TEXTS.PRINT_PR}
          />
        </>
      );
    case 'failed':
      return (
        <RetryButtons
          goOn={{
            title: TEXTS.COMPLETE_GRN_WITHOUT_PR,
            onPress: actions.onComplete,
            isLoading: isCompleting,
            disable: isRetrying,
            testId: PR_TEST_IDS.COMPLETE_GRN_WITHOUT_PR,
          }}
          retry={{
            title: TEXTS.RETRY,
            onPress: actions.onRetry,
            isLoading: isRetrying,
            disable: isCompleting,
            testId: PR_TEST_IDS.RETRY,
          }}
        />
      );
    default:
      return (
        <PRButton
          isLoading={isCompleting}
          onPress={actions.onComplete}
          testId={PR_TEST_IDS.COMPLETE_GRN}
          title={TEXTS.COMPLETE_GRN}
        />
      );
  }
}
