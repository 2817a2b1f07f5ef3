import { useCallback, useState } from 'react';
import { Keyboard } from 'react-native';
import { useDispatchWrapper, useSelectorWrapper } from '@/components/theme/storeHooks';
import { ScreenNamesForInstrumentation as Screens } from '@/core/logging/analyticsVocabulary';
import { useRouteWrapper } from '@/core/navigation/navigationService';
import type { ScreenNames } from '@/core/navigation/screenNames';
import { useCloseScreen } from '@/core/navigation/useCloseScreen';
import { useRequest } from '@/core/requests/useRequest';
import { DateFormat } from '@/core/utils/dateUtils';
import dayjs from '@/core/utils/dayjs';
import { calculateAggregateMissingAndExcess } from '@/features/loader/qcDispositionRules';
import { getLabelDate, isDsdShipment, segregateRedOrangeGreen } from '@/features/loader/qcRules';
import { getTaskItems } from '@/features/loader/taskRecords';
import { getInwardingTaskCompleteType } from '@/features/loader/taskRules';
import type { LoaderTask } from '@/features/loader/taskTypes';
import type { BatchDateType } from '@/features/loader/taskVocabulary';
import type { DatePickerEvent } from '@/platform/DatePicker';
import { submitFindings } from '../qcService';
import type { BatchEdits } from './BatchInputCard';
import * as rules from './batchRules';
import { useQcForm } from './useQcForm';

const NONE = -1;

export function useItemQCDsdShipmentController() {
  const dispatch = useDispatchWrapper();
  const close = useCloseScreen();
  const { fetchMrp = false, ...job } =
    useRouteWrapper<typeof ScreenNames.ITEM_QC_DSD_SHIPMENT_SCREEN>().params;
  const isDsd = isDsdShipment(job.typeOfInwarding);
  const isInwardingDetailsEditable = useSelectorWrapper(({ Loader }) => Loader.isInwardingDetailsEditable);
  const tolerance = useSelectorWrapper(({ Loader }) => Loader.qcEditThresholdvalue);
  const { form, procured, mrpLookupLoading, edit, lookUpBatch } = useQcForm(fetchMrp && isDsd);

  const [picker, setPicker] = useState<{ position: number; date: Date }>();
  const [dateTypePosition, setDateTypePosition] = useState(NONE);
  const [mrpDropDownId, setMrpDropdownId] = useState(NONE);
  const [taskToSubmit, setTaskToSubmit] = useState<LoaderTask>();
  const batches = getTaskItems(form?.task);

  const submission = useRequest(async (live) => {
    if (!taskToSubmit) return;
    if (await dispatch(submitFindings(taskToSubmit, job, { screen: Screens.ITEM_QC }))) live(close)();
  });

  const editsOf = (position: number): BatchEdits => ({
    showDatepicker() {
      const batch = batches[position];
      if (!form || !batch) return;
      const shown = getLabelDate(batch, DateFormat.YYYY_MM_DD) || rules.getTaskStart(form.task);
      setPicker({ position, date: dayjs(shown).toDate() });
    },
    showDateTypes: () => setDateTypePosition(position),
    toggleMrpDropdown: () => setMrpDropdownId(mrpDropDownId === position ? NONE : position),
    setSelectedMrpFromDropdown(mrp, prices) {
      setMrpDropdownId(NONE);
      edit((held) => rules.onDsdShipmentScreenUpdateMrpForExpiry(held, position, prices, mrp));
    },
    onTextInputChange: (input, text) =>
      edit((held) => rules.onDsdShipmentScreenTextInputChange(held, position, input, text, tolerance)),
    onShowUnitsDamagedClick: () => edit((held) => rules.onShowUnitsDamagedClick(held, position)),
    onRemoveSkuBatch() {
      setMrpDropdownId(NONE);
      // By its key, so that a double press doesn't take the batch that moves up as well.
      const key = form?.rows[position]?.key;
      edit((held) =>
        rules.onRemoveSkuBatch(
          held,
          held.rows.findIndex((row) => row.key === key),
        ),
      );
    },
    addToThisBatch: () => edit((held) => rules.addToThisBatch(held, position)),
    mergeSubBatches: () => edit((held) => rules.mergeSubBatches(held, position)),
    onInputChangeWithinBatch: (part, text, isDamaged) =>
      edit((held) => rules.onInputChangeWithinBatch(held, position, part, text, isDamaged)),
    showDamagedInputWithinBatch: (part) =>
      edit((held) => rules.showDamagedInputWithinBatch(held, position, part)),
  });

  return {
    form,
    isDsd,
    isInwardingDetailsEditable: Boolean(isInwardingDetailsEditable),
    mrpLookupLoading,
    mrpDropDownId,
    pickerDate: picker?.date,
    batchOfDateTypeSheet: batches[dateTypePosition],
    sections: taskToSubmit && segregateRedOrangeGreen(taskToSubmit),
    isSubmitting: submission.isLoading,
    isDoneShown: form !== undefined && rules.isFormComplete(form, isDsd),
    isDoneDisabled: submission.isLoading || !procured || Boolean(form?.rows.some((row) => row.isMrpPending)),

    close,
    editsOf,
    addBatch: () => edit(rules.addSkuItemBatch),
    onDateChange(_event: DatePickerEvent, date?: Date) {
      setPicker(undefined);
      if (!form || !picker || !date) return;
      const { position } = picker;
      edit((held) => rules.onDsdShipmentScreenOnDateChange(held, position, date, isDsd));
      if (isDsd) lookUpBatch(rules.onDsdShipmentScreenExpiryChange(form, position, date), position);
    },
    closeDateTypes: () => setDateTypePosition(NONE),
    onDateTypeChosen(dateType: BatchDateType) {
      edit((held) => rules.onExpriyTypeChange(held, dateTypePosition, dateType));
      setDateTypePosition(NONE);
    },
    openRedOrangeGreenScreen() {
      if (!form) return;
      Keyboard.dismiss();
      const checked = { ...form.task, task_state: getInwardingTaskCompleteType() };
      setTaskToSubmit(calculateAggregateMissingAndExcess(checked, form.rows, procured));
    },
    closeSections: useCallback(() => setTaskToSubmit(undefined), []),
    onItemQCDone: () => submission.run(),
  };
}
