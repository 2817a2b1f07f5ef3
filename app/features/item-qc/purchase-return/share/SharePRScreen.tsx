import { Stepper } from '@/components/reusable/Stepper';
import { PRPage } from '../components/PRPage';
import { PRStatus } from '../components/PRStatus';
import { PR_UPLOAD_STEPPER } from '../prUploadTexts';
import { SharePRActions } from './SharePRActions';
import { getReachedSteps, STAGE_LOOKS } from './sharePRRules';
import { useSharePRController } from './useSharePRController';

/** Follows the purchase return of a confirmed goods receipt from its generation to the completion of the GRN. */
export function SharePRScreen() {
  const sharing = useSharePRController();
  const { stage } = sharing;
  const { title, subTitle, showsNumbers } = STAGE_LOOKS[stage];
  return (
    <PRPage
      footer={
        <SharePRActions
          isCompleting={sharing.isCompleting}
          isJobCompleted={sharing.isJobCompleted}
          isPrinting={sharing.isPrinting}
          isRetrying={sharing.isRetrying}
          onComplete={sharing.handleComplete}
          onGoHome={sharing.goToHome}
          onPrint={sharing.handlePrint}
          onRetry={sharing.handleRetry}
          stage={stage}
        />
      }
      onBack={sharing.handleGoBack}
    >
      <PRStatus
        GRNNumber={showsNumbers ? sharing.grnNumber : ''}
        PRNumber={showsNumbers ? sharing.prNumber : ''}
        stepper={
          <Stepper
            activeStep={getReachedSteps(stage, sharing.enabledForPrUpload)}
            items={PR_UPLOAD_STEPPER}
          />
        }
        subTitle={subTitle}
        title={title}
      />
    </PRPage>
  );
}
