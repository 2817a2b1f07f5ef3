import { Stepper } from '@/components/reusable/Stepper';
import { PRPage } from '../components/PRPage';
import { PRStatus } from '../components/PRStatus';
import { Footer } from './Footer';
import { STAGE_TEXTS } from './raisePRRules';
import { useRaisePRController } from './useRaisePRController';

/** Leads a manager through the purchase returns of a shipment, invoice by invoice, to the completion of its GRN. */
export function RaisePRScreen() {
  const raising = useRaisePRController();
  const { stage, stepperData, currentInvoiceData } = raising;
  const { title, subTitle = '' } = STAGE_TEXTS[stage];
  return (
    <PRPage
      footer={
        <Footer
          handleButtonPressAction={raising.handleButtonPressAction}
          handleMoveToNextCTA={raising.handleMoveToNextCTA}
          handlePRGenerationRetry={raising.handlePRGenerationRetry}
          key={currentInvoiceData.InvoiceId}
          isBusy={raising.isPrinting || raising.isGRNJobBeingCompleted}
          stage={stage}
        />
      }
      onBack={raising.handleGoBack}
    >
      <PRStatus
        GRNNumber={currentInvoiceData.GRNNumber}
        PRNumber={currentInvoiceData.PRNumber}
        stepper={
          !raising.isPRLoading && (
            <Stepper
              activeStep={stepperData.activeStep}
              items={stepperData.stepperTitles}
              showActiveStepIcon
            />
          )
        }
        subTitle={subTitle}
        title={title}
      />
    </PRPage>
  );
}
