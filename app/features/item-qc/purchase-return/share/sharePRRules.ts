import { TEXTS } from '@/core/texts/texts';
import type { PRStage } from '../prStageRules';
import { PR_UPLOAD_TEXTS } from '../prUploadTexts';

/** `printed` also stands for a document that was not there. */
export type ShareStage = PRStage | 'printed' | 'uploaded';

interface Facts {
  prStage: PRStage;
  isPrintPending: boolean;
  isPRUploaded?: boolean;
}

export function getShareStage({ prStage, isPrintPending, isPRUploaded }: Facts): ShareStage {
  if (isPRUploaded) return 'uploaded';
  return prStage === 'printable' && !isPrintPending ? 'printed' : prStage;
}

interface StageLook {
  title: string;
  subTitle: string;
  showsNumbers?: boolean;
}

const RAISED = { title: TEXTS.PR_RAISED_SUCCESSFULLY, subTitle: TEXTS.GRN_IS_COMPLETE, showsNumbers: true };

export const STAGE_LOOKS: Readonly<Record<ShareStage, StageLook>> = {
  waiting: { title: TEXTS.GRN_COMPLETE, subTitle: TEXTS.PLEASE_WAIT_DELIVERY_CHALLAN },
  failed: { title: TEXTS.GRN_COMPLETE, subTitle: TEXTS.PR_GENERATION_FAILED },
  overThreshold: { title: TEXTS.GRN_COMPLETE, subTitle: TEXTS.DELIVERY_CHALLAN_CANNOT_BE_GENERATED },
  notRequired: { title: TEXTS.INWARDING_IS_COMPLETE, subTitle: TEXTS.NO_PR_REQUIRED, showsNumbers: true },
  printable: RAISED,
  printed: RAISED,
  uploaded: {
    title: `${PR_UPLOAD_TEXTS.PR_UPLOADED_SUCCESSFULLY},\n${TEXTS.INWARDING_IS_COMPLETE}`,
    subTitle: '',
    showsNumbers: true,
  },
};

/** How many of the upload's steps are reached; with none, no stepper is drawn. */
export function getReachedSteps(stage: ShareStage, enabledForPrUpload: boolean) {
  if (stage === 'uploaded') return 2;
  return stage === 'printable' && enabledForPrUpload ? 1 : 0;
}
