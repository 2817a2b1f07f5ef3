import { useMemo, useState } from 'react';
import { ChooseVariant } from '@/components/reusable/ChooseVariant';
import { BottomSnackBar } from '@/components/theme/BottomSnackBar';
import { ObjectNames, ScreenNamesForInstrumentation as Screens } from '@/core/logging/analyticsVocabulary';
import { NR_EVENT_NAMES } from '@/core/logging/monitorEventNames';
import { createScreenEvents } from '@/core/logging/screenEvents';
import { ERROR_TEXTS } from '@/core/texts/errorTexts';
import { EMPTY_STRING } from '@/core/texts/texts';
import { DURATION_TO_VIEW_SNACKBAR } from '../constants';
import { getJobIdFromTasks, groupVariantByLocation, rtvVariantData } from '../rtvRules';
import { RTV_ERROR_TEXTS, RTV_TEXTS } from '../texts';
import { ActionNames, type RTVTask, type RTVVariantLocation } from '../types';
import { type OnTaskChosen, RTVChooseLocation } from './ChooseLocation';

export const VARIAT_BOTTOMSHEET_HEIGHT = 478;

interface RTVItemVariantsProps {
  suggestedTasks?: RTVTask[];
  onClose: () => void;
  onSubmit: OnTaskChosen;
  isLoading: boolean;
}

const NO_TASKS: RTVTask[] = [];

function reportWithoutLocation(jobId: string, taskId: string) {
  createScreenEvents(Screens.RTV_JOB_DEAILS_SCREEEN).recordFailure(
    NR_EVENT_NAMES.RTV_SELECT_LOCATION_LIST_FAILURE_FROM_VARIANTS,
    RTV_ERROR_TEXTS.FAILED_TO_TRANSFORM_DATA_FROM_VARIANTS,
    { jobId, taskId },
  );
  BottomSnackBar(ERROR_TEXTS.SOMETHING_WENT_WRONG, DURATION_TO_VIEW_SNACKBAR);
}

/** Asks which of the tasks that share a barcode is meant: first the variant, then its location. */
export function RTVItemVariants({
  suggestedTasks = NO_TASKS,
  onClose,
  onSubmit,
  isLoading,
}: RTVItemVariantsProps) {
  const { variants, locationData } = useMemo(() => rtvVariantData(suggestedTasks), [suggestedTasks]);
  const [chosenLocations, setChosenLocations] = useState<RTVVariantLocation[]>([]);
  const locations = locationData.length > 0 ? locationData : chosenLocations;

  const selectVariant = (index: number) => {
    const variant = variants[index];
    if (!variant) return;
    const [first, ...others] = groupVariantByLocation(variant.variants);
    if (first && others.length === 0) {
      onSubmit(first.tasks[0]?.task_id ?? EMPTY_STRING, ActionNames.SELECT_VARIANT);
      return;
    }
    const jobId = getJobIdFromTasks(suggestedTasks);
    const taskId = variant.task_id;
    if (first) setChosenLocations([first, ...others]);
    else reportWithoutLocation(jobId, taskId);
    createScreenEvents(Screens.RTV_JOB_DEAILS_SCREEEN, jobId).logClick(ObjectNames.SELECT_VARIANT, {
      taskId,
    });
  };

  return (
    <>
      <ChooseVariant
        customTitle={RTV_TEXTS.JOB_DETAILS_SCREEN.MULTIPLE_ITEMS_TITLE}
        height={VARIAT_BOTTOMSHEET_HEIGHT}
        items={variants.map(({ imageUrl, title, mrp, variant }) => ({ imageUrl, title, mrp, variant }))}
        loading={isLoading}
        onClose={onClose}
        onSubmit={selectVariant}
        show
      />
      {locations.length > 0 && (
        <RTVChooseLocation
          isLoading={isLoading}
          locations={locations}
          onClose={onClose}
          onSubmit={onSubmit}
        />
      )}
    </>
  );
}
