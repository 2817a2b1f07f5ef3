import { useCallback, useState } from 'react';
import { Keyboard } from 'react-native';
import type { EventValue } from '@/core/logging/analyticsEvents';
import {
  ObjectNames,
  ObjectValue,
  ScreenNamesForInstrumentation as Screens,
} from '@/core/logging/analyticsVocabulary';
import { createScreenEvents } from '@/core/logging/screenEvents';
import { useRequest } from '@/core/requests/useRequest';
import { askFor } from '@/core/session/shiftNeeds';
import { ERROR_TEXTS } from '@/core/texts/errorTexts';
import { TEXTS } from '@/core/texts/texts';
import { MAX_QTY_ALLOWED } from '@/core/utils/numberUtils';
import { useDebouncedEffect } from '@/core/utils/timerHooks';
import type { LoaderTask, ScannedPutAwayItem, TaskLocation } from '@/task-service/tasks/taskTypes';
import { describeUnits } from '../putAwayEvents';
import { QuantityConfirmationModalType as Modal, type OnQuantityConfirmed } from '../types';
import {
  findAlternateBin,
  getMaxUnits,
  toAlternate,
  toPlaced,
  toReported,
  toSafetyStock,
} from './quantityRules';

const NOTICE_MS = 10000;
const { MORE_QUANTITY_MESSAGE, MINIMUM_QTY_ALLOWED_ZERO } = ERROR_TEXTS;

/** A question about the units left over. */
export type Prompt =
  | { modalType: typeof Modal.ALTERNATE_LOCATION; bin: TaskLocation }
  | { modalType: Exclude<Modal, typeof Modal.ALTERNATE_LOCATION> };

const NO_PROMPT: Prompt = { modalType: Modal.NONE };

/** The analytics names of a press on a prompt. Presses on a prompt that isn't listed are not reported. */
const PROMPT_EVENTS: Partial<Record<Modal, { screen: string; objectName: string }>> = {
  [Modal.FIND_ALTERNATE_LOCATION]: {
    screen: Screens.ITEM_PUTAWAY_LOWQTY_ERROR,
    objectName: ObjectNames['ITEM-LOWQTY-ERROR'],
  },
  [Modal.ALTERNATE_LOCATION]: {
    screen: Screens.ITEM_PUTAWAY_LOWQTY_ERROR_ISSUECONFIRM,
    objectName: ObjectNames.ITEM_LOWQTY_ERR_OR_ISSUE_CONFIRM,
  },
  [Modal.SAFETY_STOCK]: {
    screen: Screens.ITEM_LOWQTY_ERR_OR_ALTERNATE,
    objectName: ObjectNames.ITEM_LOWQTY_ERR_OR_SAFETY_STOCK,
  },
};

export interface QuantityConfirmationInput {
  item: ScannedPutAwayItem;
  onGoingTask: LoaderTask | null;
  isNewLocationScanned: boolean;
  onQtyConfirmationAddItem: OnQuantityConfirmed;
}

export function useQuantityConfirmation({
  item,
  onGoingTask,
  isNewLocationScanned,
  onQtyConfirmationAddItem,
}: QuantityConfirmationInput) {
  const [quantity, setQuantity] = useState('1');
  const [placed, setPlaced] = useState(item);
  const [remainder, setRemainder] = useState(item.total_quantity ?? 0);
  const [prompt, setPrompt] = useState(NO_PROMPT);
  const [notice, setNotice] = useState<{ text: string } | null>(null);
  const maxQuantity = getMaxUnits(item);

  const closeToast = useCallback(() => setNotice(null), []);
  useDebouncedEffect(closeToast, NOTICE_MS, [notice]);

  const eventsOf = (screen: string) => createScreenEvents(screen, onGoingTask?.task_id ?? '');
  const logRefusal = (text: string) =>
    eventsOf(Screens.ITEM_PUTAWAY_QTY_ERROR).logImpression(ObjectNames['ITEM-QTY-ERROR'], text);
  const logPromptClick = (value: EventValue) => {
    const event = PROMPT_EVENTS[prompt.modalType];
    if (event) eventsOf(event.screen).logClick(event.objectName, value);
  };

  const refuse = (text: string) => {
    Keyboard.dismiss();
    setNotice({ text });
  };

  const handleQtyChangeByBtn = (text: string, _max: number | undefined, isIncrement: boolean) => {
    const wanted = Number(text);
    if (Number.isNaN(wanted)) return;
    if (wanted < 0) {
      refuse(MINIMUM_QTY_ALLOWED_ZERO);
      logRefusal(MINIMUM_QTY_ALLOWED_ZERO);
      setQuantity('0');
    } else if (wanted > maxQuantity) {
      refuse(MORE_QUANTITY_MESSAGE);
      // A typed quantity that is too high can be brought down step by step.
      if (!isIncrement) setQuantity(text);
    } else {
      closeToast();
      setQuantity(String(Math.min(wanted, MAX_QTY_ALLOWED)));
    }
  };

  const handleQtyChange = (text: string) => {
    closeToast();
    setQuantity(text);
  };

  const { run: askForRest, isLoading: isAddingItem } = useRequest(
    async (live, entry: ScannedPutAwayItem, rest: number) => {
      // This configuration says whether the remaining units can be reported as missing or damaged.
      await askFor('podConfig');
      live(() => {
        setPlaced(entry);
        setRemainder(rest);
        setPrompt({ modalType: Modal.FIND_ALTERNATE_LOCATION });
      })();
    },
    { subject: quantity },
  );

  const onAddItemClick = () => {
    const units = Number(quantity);
    const total = item.total_quantity ?? 0;
    const { logClick } = eventsOf(Screens.ITEM_PUTAWAY_QTY_INPUT);
    Keyboard.dismiss();
    if (prompt.modalType !== Modal.NONE) {
      logClick('BottomPromptPutawayError', 'Bottom Confirmation Prompt Open Error');
      return;
    }
    if (Number.isNaN(units)) {
      refuse(TEXTS.ENTER_QUANTITY);
      return;
    }
    logClick(ObjectNames['ADD-ITEM'], describeUnits(item, units));
    if (units > Math.min(maxQuantity, MAX_QTY_ALLOWED)) {
      refuse(MORE_QUANTITY_MESSAGE);
      if (units > total) logRefusal(MORE_QUANTITY_MESSAGE);
      return;
    }
    const entry = toPlaced(item, units);
    if (units === total) {
      onQtyConfirmationAddItem(entry, [], null, null);
      return;
    }
    askForRest(entry, total - units);
  };

  const onBottomSheetClose = () => {
    logPromptClick(ObjectValue['GO-BACK']);
    setPrompt(NO_PROMPT);
  };

  const findAlternateLocation = () => {
    logPromptClick(ObjectValue['FIND-ALTERNATE-LOCATION']);
    const bin = isNewLocationScanned ? null : findAlternateBin(onGoingTask, placed);
    setPrompt(bin ? { modalType: Modal.ALTERNATE_LOCATION, bin } : { modalType: Modal.SAFETY_STOCK });
  };

  const setAlternateLocation = (bin: TaskLocation, shownCount: string) => {
    logPromptClick(describeUnits(item, shownCount, bin));
    setPrompt(NO_PROMPT);
    onQtyConfirmationAddItem(placed, [toAlternate(placed, bin, remainder)], null, null);
  };

  const setSafetyStock = () => {
    logPromptClick(ObjectValue['PLACE-IN-SAFETY-STOCK']);
    onQtyConfirmationAddItem(placed, [], toSafetyStock(placed, remainder), null);
  };

  const reportIssue = () => {
    logPromptClick(ObjectValue['REPORT-ISSUE']);
    setPrompt({ modalType: Modal.INCORRECT_INWARDING });
  };

  const setLostFoundItemsStock = (reason?: string, isDamaged?: boolean) =>
    onQtyConfirmationAddItem(placed, [], null, toReported(placed, remainder, reason, isDamaged));

  return {
    quantity,
    maxQuantity,
    placed,
    remainder,
    prompt,
    notice: notice?.text,
    closeToast,
    handleQtyChange,
    handleQtyChangeByBtn,
    onAddItemClick,
    isAddingItem,
    onBottomSheetClose,
    findAlternateLocation,
    setAlternateLocation,
    setSafetyStock,
    reportIssue,
    setLostFoundItemsStock,
  };
}
