import type { PRUploadInvoiceDetails } from '@/task-service/jobs/jobTypes';
import { extractActiveInvoiceDetails } from '@/task-service/jobs/purchaseReturnRules';
import { PurchaseReturnStatus } from '@/task-service/tasks/taskVocabulary';
import { DEFAULT_CURRENT_INVOICE_DATA, DEFAULT_STEPPER_DATA, invoiceIdOf } from '../invoiceStepperRules';
import { GRN_PR_TEXTS } from '../invoiceStepperTexts';
import { getPRStage, type PRStage } from '../prStageRules';

export type RaiseStage = PRStage | 'printFailed' | 'allDone';

export interface RaiseProgress {
  stage: RaiseStage;
  stepperData: typeof DEFAULT_STEPPER_DATA;
  currentInvoiceData: typeof DEFAULT_CURRENT_INVOICE_DATA;
  /** The position of the active invoice if it can be skipped: it has its photos already, or has no id. */
  passedOver?: number;
}

const NOTHING_KNOWN: RaiseProgress = {
  stage: 'waiting',
  stepperData: DEFAULT_STEPPER_DATA,
  currentInvoiceData: DEFAULT_CURRENT_INVOICE_DATA,
};

/** Where a job's stepper stands. Invoices without an id have no step, and a job without any step is waited for. */
export function getRaiseProgress(stepper?: PRUploadInvoiceDetails): RaiseProgress {
  const steps = stepper?.invoiceDetails.filter(invoiceIdOf) ?? [];
  if (!stepper || steps.length === 0) return NOTHING_KNOWN;
  const stepperTitles = stepper.invoiceStepperTitles;
  const areAllPRUploadsDone = steps.every((step) => step.isPRUploadDone || step.isPRUploadSkipped);
  if (areAllPRUploadsDone) {
    return {
      ...NOTHING_KNOWN,
      stage: 'allDone',
      stepperData: { activeStep: stepperTitles.length + 1, stepperTitles },
    };
  }
  const { currActiveInvoice: invoice, activeInvoiceIndex } = extractActiveInvoiceDetails(
    stepper.invoiceDetails,
  );
  const finance = invoice.finance_details;
  if (!finance?.invoice_id || invoice.isPRUploadDone)
    return { ...NOTHING_KNOWN, passedOver: activeInvoiceIndex };

  const stage = getPRStage(finance);
  // A purchase return that was asked for again may still name its earlier document.
  const isGenerated =
    finance.purchase_return_status === PurchaseReturnStatus.PURCHASE_RETURN_STATUS_GENERATED;
  return {
    stage: stage === 'printable' && !isGenerated ? 'waiting' : stage,
    stepperData: { activeStep: steps.indexOf(invoice) + 1, stepperTitles },
    currentInvoiceData: {
      PRNumber: finance.purchase_return_no ?? '',
      GRNNumber: finance.grn_no ?? '',
      InvoiceId: finance.invoice_id,
      InvoiceUrl: finance.purchase_return_invoice_link ?? '',
    },
  };
}

const T = GRN_PR_TEXTS;

/** What each stage says. One without a `buttonTitle` has no main button. */
export const STAGE_TEXTS: Readonly<
  Record<RaiseStage, { title: string; subTitle?: string; footerTitle?: string; buttonTitle?: string }>
> = {
  waiting: {
    title: T.GRN_COMPLETE,
    subTitle: T.PLEASE_WAIT_DELIVERY_CHALLAN,
    footerTitle: `${T.PLEASE_WAIT_FOR_FEW_MINS}\n${T.DO_NOT_CLOSE_APP}`,
  },
  failed: { title: T.GRN_COMPLETE, subTitle: T.PR_GENERATION_FAILED },
  notRequired: { title: T.INWARDING_IS_COMPLETE, subTitle: T.NO_PR_REQUIRED, buttonTitle: T.MOVE_TO_NEXT },
  overThreshold: {
    title: T.GRN_COMPLETE,
    subTitle: T.DELIVERY_CHALLAN_CANNOT_BE_GENERATED,
    buttonTitle: T.MOVE_TO_NEXT,
  },
  printable: { title: T.PR_RAISED_SUCCESSFULLY, buttonTitle: T.PRINT_PR },
  printFailed: { title: T.PR_RAISED_SUCCESSFULLY, buttonTitle: T.MOVE_TO_NEXT },
  allDone: {
    title: `${T.PR_UPLOADED_SUCCESSFULLY},\n${T.INWARDING_IS_NOW_COMPLETE}`,
    buttonTitle: T.COMPLETE_GRN,
  },
};
