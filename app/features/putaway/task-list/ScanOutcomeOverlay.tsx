import { I18n } from '@/core/texts/cardTexts';
import { TEXTS } from '@/core/texts/texts';
import { AutoCloseImpression } from '@/task-service/components/AutoCloseImpression';
import { ChooseVariant } from '@/task-service/components/ChooseVariant';
import { ItemAlreadyPlaced, ItemPlacedIcon } from '@/task-service/components/ItemAlreadyPlaced';
import { getTaskItems } from '@/task-service/tasks/taskRecords';
import type { LoaderTask } from '@/task-service/tasks/taskTypes';
import { LoaderHomeScreenScanErrorType, type ScanOutcome } from '../types';

/** The first item of each task, with the task's id in place of the SKU's. */
const toCandidates = (tasks: readonly LoaderTask[]) =>
  tasks.flatMap((task) =>
    getTaskItems(task)
      .slice(0, 1)
      .map((item) => ({ ...item, sku_id: task.task_id, copyFromSkuId: item.sku_id })),
  );

interface Props {
  outcome: ScanOutcome;
  onClose: () => void;
  onChoose: (taskId: string) => void;
}

/** Tells why a scan didn't begin a task, or asks which one was meant. */
export function ScanOutcomeOverlay({ outcome, onClose, onChoose }: Props) {
  const { errorType, sku, variant, barcode } = outcome;
  switch (errorType) {
    case LoaderHomeScreenScanErrorType.ITEM_NOT_PART_OF_PO:
      return (
        <ItemAlreadyPlaced
          hideMrp
          iconType={ItemPlacedIcon.RED_CROSS}
          isVisible
          item={sku ?? undefined}
          onClose={onClose}
          showWithoutItem={!sku}
          text={TEXTS.ITEM_NOT_ORDERED_IN_PO}
        />
      );
    case LoaderHomeScreenScanErrorType.UNKOWN_ITEM_ERROR:
      return (
        <ItemAlreadyPlaced
          barcode={barcode}
          isVisible
          onClose={onClose}
          subText={I18n.t('NO_CATALOGUE_ENTRY_FOR_BARCODE_NUMBER')}
          text={I18n.t('UNKNOWN_ITEM_SCANNED')}
        />
      );
    case LoaderHomeScreenScanErrorType.CHOOSE_VARIANT:
      return (
        <ChooseVariant
          backDropTitle={`${variant.length} ${TEXTS.ITEM_VARIANTS_FOUND}`}
          i18disabled
          items={toCandidates(variant)}
          onClose={onClose}
          onSubmit={onChoose}
          title="CHOOSE_VARIANT"
        />
      );
    case LoaderHomeScreenScanErrorType.ANOTHER_LOADER_WORKING:
      return (
        <AutoCloseImpression
          onClose={onClose}
          showWrongItemErrorMessage
          wrongItemErrorMessage={TEXTS.ANOTHER_LOADER_WORKING_PUTAWAY}
        />
      );
    default:
      return null;
  }
}
