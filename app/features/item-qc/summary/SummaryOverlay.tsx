import { TEXTS } from '@/core/texts/texts';
import { useRunOnce } from '@/core/utils/timerHooks';
import { AutoCloseImpression } from '@/task-service/components/AutoCloseImpression';
import { ChooseVariant } from '@/task-service/components/ChooseVariant';
import { ItemAlreadyPlaced, ItemPlacedIcon } from '@/task-service/components/ItemAlreadyPlaced';
import type { DynamicShelfLifeSku } from '@/task-service/racks/skuTypes';
import type { JobType } from '@/task-service/tasks/taskVocabulary';
import { logScanDetails } from '../qcEvents';
import type { JobTasks } from '../useJobTasks';
import { getSKUVariantMatchesForBarcodeScan } from './barcodeMatchRules';
import type { Match } from './barcodeMatchService';
import type { Overlay, SummaryView } from './types';

interface Choosing {
  jobType: JobType;
  tasks: JobTasks;
  view: SummaryView;
  onClose: () => void;
  onVariantChosen: (match: Match) => void;
}

function TaskChooser({
  skus,
  jobType,
  tasks,
  view,
  onClose,
  onVariantChosen,
}: Choosing & { skus: DynamicShelfLifeSku[] }) {
  const offered = getSKUVariantMatchesForBarcodeScan(
    jobType,
    tasks.pending,
    [...tasks.completed, ...tasks.accepted],
    view === 'completed',
    skus.map(({ id }) => id),
  );
  useRunOnce(() => logScanDetails({ variant_list: offered.skus }));
  return (
    <ChooseVariant
      backDropTitle="ITEM_VARIANTS_FOUND"
      isItemQC
      // Two lines of an invoice can have the same SKU, so the choice is one of tasks.
      items={offered.skus.map((item, position) => ({
        ...item,
        sku_id: offered.taskIds[position] ?? '',
        copyFromSkuId: item.sku_id,
      }))}
      onClose={onClose}
      onSubmit={(chosenTaskId) => onVariantChosen({ skus, chosenTaskId })}
      title="CHOOSE_VARIANT"
      totalQtyArrMapping={offered.totalQtyArr}
    />
  );
}

interface SummaryOverlayProps extends Choosing {
  overlay: Overlay;
  onJobDone: () => void;
}

/** The notice or question that lies over the summary. */
export function SummaryOverlay({ overlay, onJobDone, ...choosing }: SummaryOverlayProps) {
  const { onClose } = choosing;
  switch (overlay.kind) {
    case 'notInPo':
      return (
        <ItemAlreadyPlaced
          hideMrp
          iconType={ItemPlacedIcon.RED_CROSS}
          isVisible
          item={overlay.item}
          onClose={onClose}
          showWithoutItem={!overlay.item}
          text={TEXTS.ITEM_NOT_ORDERED_IN_PO}
        />
      );
    case 'alreadySent':
      return (
        <ItemAlreadyPlaced
          hideMrp
          isVisible
          item={overlay.item}
          onClose={onClose}
          text={TEXTS.ITEM_ALREADY_SENT_FOR_PUTAWAY}
        />
      );
    case 'unknown':
      return (
        <ItemAlreadyPlaced
          barcode={overlay.code}
          isVisible
          onClose={onClose}
          subText={overlay.message || TEXTS.NO_CATALOGUE_ENTRY_FOR_BARCODE_NUMBER}
          text={TEXTS.UNKNOWN_ITEM_SCANNED}
        />
      );
    case 'variants':
      return <TaskChooser {...choosing} skus={overlay.skus} />;
    case 'inProgress':
      return (
        <AutoCloseImpression
          onClose={onClose}
          showWrongItemErrorMessage
          wrongItemErrorMessage={TEXTS.ANOTHER_LOADER_WORKING}
        />
      );
    case 'jobDone':
      return (
        <AutoCloseImpression
          noOpacityBG
          onClose={onJobDone}
          placedText="ITEMS_SUBMITTED_FOR_REVIEW"
          showItemQCJobDone
        />
      );
    case 'accepted':
      // The summary screen draws this sheet itself, and always, so that it can slide.
      return null;
  }
}
