import { useCallback, useState } from 'react';
import { Keyboard } from 'react-native';
import { ScreenNamesForInstrumentation as Screens } from '@/core/logging/analyticsVocabulary';
import { useRouteWrapper } from '@/core/navigation/navigationService';
import { useLeaveWhen } from '@/core/navigation/screenFocus';
import type { ScreenNames } from '@/core/navigation/screenNames';
import { useCloseScreen } from '@/core/navigation/useCloseScreen';
import { useHardwareBackHandler } from '@/core/navigation/useHardwareBackHandler';
import { useRequest } from '@/core/requests/useRequest';
import { useDispatchWrapper, useSelectorWrapper } from '@/core/store/storeHooks';
import type { BatchDateType } from '@/core/texts/skuVocabulary';
import { DateFormat, getMfgDateFromExpDateSlashFormat } from '@/core/utils/dateUtils';
import dayjs from '@/core/utils/dayjs';
import type { DatePickerEvent } from '@/platform/DatePicker';
import { getInwardingTaskCompleteType } from '@/task-service/tasks/taskRules';
import type { LoaderTask } from '@/task-service/tasks/taskTypes';
import { useMissingItem } from '../missing/useMissingItem';
import { calculateAggregateMissingAndExcess } from '../qcDispositionRules';
import { isDsdShipment, segregateRedOrangeGreen } from '../qcRules';
import { submitFindings } from '../qcService';
import * as rules from './batchRules';
import { type BatchEdits, type DateTypeSheetState, NO_DROP_DOWN, type QcForm } from './types';
import { useQcForm } from './useQcForm';

const NO_SHEET: DateTypeSheetState = { isVisible: false, id: -1 };

export function useItemQCDsdShipmentController() {
  const dispatch = useDispatchWrapper();
  const close = useCloseScreen();
  const { fetchMrp = false, ...job } =
    useRouteWrapper<typeof ScreenNames.ITEM_QC_DSD_SHIPMENT_SCREEN>().params;
  const isDsd = isDsdShipment(job.typeOfInwarding);
  const isInwardingDetailsEditable = useSelectorWrapper(({ Loader }) => Loader.isInwardingDetailsEditable);
  const tolerance = useSelectorWrapper(({ Loader }) => Loader.qcEditThresholdvalue);
  const { form, isOver, procured, hasProcuringFailed, retryProcuring, mrpLookupLoading, edit, lookUpBatch } =
    useQcForm(fetchMrp && isDsd);
  useLeaveWhen(isOver, close);

  const [picker, setPicker] = useState<{ position: number; date: Date }>();
  const [dateTypeSheet, setDateTypeSheet] = useState(NO_SHEET);
  const [mrpDropDownId, setMrpDropdownId] = useState(NO_DROP_DOWN);
  const [taskToSubmit, setTaskToSubmit] = useState<LoaderTask>();

  const missing = useMissingItem(job, Screens.ITEM_QC, close);
  useHardwareBackHandler(() => {
    missing.closeQuestion();
    return true;
  }, missing.isAsking);

  const submission = useRequest(async (live) => {
    if (!taskToSubmit || !form) return;
    const { version } = form.task;
    const task = { ...taskToSubmit, version };
    const isDone = await dispatch(submitFindings(task, job, { screen: Screens.ITEM_QC }));
    if (isDone) live(close)();
  });

  const edits: BatchEdits = {
    showDatepicker(position, expiry, dateType, shelfLife, delta) {
      if (!form) return;
      const shown = getMfgDateFromExpDateSlashFormat(
        expiry,
        dateType,
        shelfLife,
        delta,
        DateFormat.YYYY_MM_DD,
      );
      setPicker({ position, date: dayjs(shown || rules.getTaskStart(form.task)).toDate() });
    },
    setShowBottomSheetConfirmation: setDateTypeSheet,
    setMrpDropdownId,
    lookUpMrpAgain: (position) => form && lookUpBatch(form, position),
    setSelectedMrpFromDropdown: (mrp, prices, position) =>
      edit((held) => rules.onDsdShipmentScreenUpdateMrpForExpiry(held, position, prices, mrp)),
    onTextInputChange: (skuId, position, input, text) =>
      edit(({ task, rows }) =>
        rules.onDsdShipmentScreenTextInputChange(skuId, position, input, text, task, rows, tolerance),
      ),
    onShowUnitsDamagedClick: (_skuId, position) =>
      edit((held) => rules.onShowUnitsDamagedClick(held, position)),
    onRemoveSkuBatch(_skuId, position) {
      const row = form?.rows[position];
      if (!row) return;
      setMrpDropdownId(NO_DROP_DOWN);
      edit((held) =>
        rules.onRemoveSkuBatch(
          held,
          held.rows.findIndex(({ key }) => key === row.key),
        ),
      );
    },
    addToThisBatch: (position) => edit((held) => rules.addToThisBatch(held, position)),
    mergeSubBatches: (position) => edit((held) => rules.mergeSubBatches(held, position)),
    onInputChangeWithinBatch: (position, part, text, isDamaged) =>
      edit((held) => rules.onInputChangeWithinBatch(held, position, part, text, isDamaged)),
    showDamagedInputWithinBatch: (position, part) =>
      edit((held) => rules.showDamagedInputWithinBatch(held, position, part)),
  };
  const closeDateTypes = () => setDateTypeSheet(NO_SHEET);

  return {
    form,
    isDsd,
    isInwardingDetailsEditable: Boolean(isInwardingDetailsEditable),
    mrpLookupLoading,
    mrpDropDownId,
    pickerDate: picker?.date,
    dateTypeSheet,
    hasProcuringFailed,
    missing,
    sections: taskToSubmit && segregateRedOrangeGreen(taskToSubmit),
    isSubmitting: submission.isLoading,
    isDoneShown: form !== undefined && rules.isFormComplete(form, isDsd),
    isDoneDisabled: submission.isLoading || !procured || Boolean(form?.rows.some((row) => row.isMrpPending)),

    close,
    edits,
    retryProcuring,
    addBatch: () => edit(rules.addSkuItemBatch),
    onDateChange(_event: DatePickerEvent, date?: Date) {
      setPicker(undefined);
      if (!form || !picker || !date) return;
      const { position } = picker;
      const withDate = (held: QcForm) =>
        rules.onDsdShipmentScreenOnDateChange(held, position, date, job.typeOfInwarding);
      edit(withDate);
      if (isDsd) lookUpBatch(withDate(form), position);
    },
    closeDateTypes,
    onDateTypeChosen(dateType: BatchDateType) {
      edit((held) => rules.onExpriyTypeChange(held, dateTypeSheet.id, dateType));
      closeDateTypes();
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
