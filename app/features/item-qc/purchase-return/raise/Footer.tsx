import { PRButton, RetryButtons } from '../components/PRButton';
import { FooterNote } from '../components/PRStatus';
import { GRN_PR_BUTTON_TEXTS, GRN_PR_TEXTS } from '../invoiceStepperTexts';
import { PR_TEST_IDS } from '../testIds';
import { type RaiseStage, STAGE_TEXTS } from './raisePRRules';

interface FooterProps {
  stage: RaiseStage;
  /** The main button's request runs. */
  isBusy: boolean;
  handleButtonPressAction: () => void;
  handlePRGenerationRetry: () => void;
  handleMoveToNextCTA: () => void;
}

export function Footer({ stage, isBusy, ...actions }: FooterProps) {
  const { footerTitle, buttonTitle } = STAGE_TEXTS[stage];
  if (footerTitle) return <FooterNote text={footerTitle} />;
  if (buttonTitle) {
    return (
      <PRButton
        isLoading={isBusy}
        look={stage === 'printable' ? 'print' : 'primary'}
        onPress={actions.handleButtonPressAction}
        title={buttonTitle}
      />
    );
  }
  return (
    <RetryButtons
      goOn={{
        title: GRN_PR_BUTTON_TEXTS.MOVE_TO_NEXT,
        onPress: actions.handleMoveToNextCTA,
        testId: PR_TEST_IDS.MOVE_TO_NEXT,
      }}
      retry={{
        title: GRN_PR_TEXTS.RETRY,
        onPress: actions.handlePRGenerationRetry,
        testId: PR_TEST_IDS.RETRY,
      }}
    />
  );
}
