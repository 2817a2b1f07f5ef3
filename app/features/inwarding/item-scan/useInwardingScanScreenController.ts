import { useState } from 'react';
import {
  ObjectNames as AppObjectNames,
  ScreenNamesForInstrumentation as Screens,
} from '@/core/logging/analyticsVocabulary';
import { NR_EVENT_NAMES } from '@/core/logging/monitorEventNames';
import { recordNREvent } from '@/core/logging/monitorEvents';
import { createScreenEvents } from '@/core/logging/screenEvents';
import { navigate, useRouteWrapper } from '@/core/navigation/navigationService';
import { useScreenTimeout } from '@/core/navigation/screenFocus';
import { ScreenNames } from '@/core/navigation/screenNames';
import { useCloseScreen } from '@/core/navigation/useCloseScreen';
import { useFetchOnFocus } from '@/core/requests/useFetchOnFocus';
import { useRequest } from '@/core/requests/useRequest';
import { EInwardingTaskType } from '@/task-service/tasks/taskVocabulary';
import { ObjectNames } from '../analytics';
import { SUCCESS_NUDGE_TIMER } from '../constants';
import { INWARDING_ERROR_TEXTS } from '../texts';
import type { InwardingTask } from '../types';
import { useDeliveryDetails } from '../useDeliveryDetails';
import { useInwardingLoaderViewModel } from '../useInwardingLoaderViewModel';
import { getChooseVariantProps, type TaskOption } from './getChooseVariantProps';

/** What the loader named: an item by its barcode, or one of the tasks that the barcode may mean. */
type Wanted = { barcode: string } | Pick<TaskOption, 'task_id' | 'version'>;

const NONE: TaskOption[] = [];

export function useInwardingScanScreenController() {
  const { taskSummary, onGoingLPNStatus, fetchTaskList, assignTask, resetLPNScanned } =
    useInwardingLoaderViewModel();
  const { params } = useRouteWrapper<typeof ScreenNames.INWARDING_SCAN_SCREEN>();
  const { jobId, title, subtitle, orderGroupId, lpnId = '' } = params;
  const jobDetails = useDeliveryDetails(params);

  const [errorText, setErrorText] = useState('');
  const [options, setOptions] = useState(NONE);
  const [showCompleteNudge, setShowCompleteNudge] = useState(false);

  const crateEvents = createScreenEvents(Screens.LPN_INWARDING, lpnId, jobDetails);
  const itemEvents = createScreenEvents(Screens.ITEM_INWARDING, jobId);
  const lpnOrDash = lpnId || '-';
  const logScan = (objectName: string, details: object) =>
    itemEvents.logImpression(objectName, { ...details, lpnId: lpnOrDash });

  const { isFocused } = useFetchOnFocus(
    async (_live, reason) => {
      if (lpnId) {
        crateEvents.logImpression(ObjectNames.LPN_SCAN_PAGE_CHANGE);
        return {};
      }
      const isVisit = reason === 'visit';
      if (isVisit) itemEvents.logImpression(ObjectNames.FETCH_LPN_JOB, jobDetails);
      return fetchTaskList({ jobId, shouldClearSummary: isVisit, isPoll: !isVisit });
    },
    { subject: lpnId || jobId },
  );

  const assignment = useRequest((live, wanted: Wanted) => {
    const named = 'barcode' in wanted ? wanted : { taskId: wanted.task_id };
    const onAssigned = (candidates?: InwardingTask[], task?: InwardingTask) => {
      if (candidates) {
        setOptions(getChooseVariantProps(candidates));
        logScan(AppObjectNames.SCAN_ITEM_DETAILS, { task: null, variants: candidates, ...named });
        return;
      }
      setOptions(NONE);
      navigate(ScreenNames.INWARDING_LOCATION_SCAN_SCREEN, { jobId, ...(lpnId && { lpnId }) });
      if ('barcode' in wanted) logScan(AppObjectNames.SCAN_ITEM_DETAILS, { task, variants: [], ...named });
    };
    const onRefused = (message: string) => {
      setOptions(NONE);
      setErrorText(message);
      recordNREvent({
        eventName: NR_EVENT_NAMES.ASSIGN_TASK_FAILURE,
        error: message || INWARDING_ERROR_TEXTS.FAILED_TO_ASSIGN_TASK,
        screen: Screens.INWARDING_SCAN_SCREEN,
        jobId,
        ...named,
        lpnId: lpnOrDash,
      });
      logScan(AppObjectNames.SCAN_ITEM_ERROR, { err: message, ...named });
    };
    return assignTask({
      jobId,
      manifestNo: title,
      orderGroupId,
      lpnId,
      ...named,
      ...('task_id' in wanted && {
        version: wanted.version,
        task_type: EInwardingTaskType.TASK_TYPE_INWARDING,
      }),
      onSuccess: live(onAssigned),
      errCallback: live(onRefused),
    });
  });

  const onBackPress = useCloseScreen();
  useScreenTimeout(onBackPress, showCompleteNudge && SUCCESS_NUDGE_TIMER);

  const isChoosing = options.length > 0;
  const isLpnPutAway = onGoingLPNStatus?.isPuwayComplete && onGoingLPNStatus.currentScannedLPNId === lpnId;

  return {
    lpnId,
    title,
    subtitle,
    taskSummary,
    enableScan: isFocused && !assignment.isLoading && !errorText && !isChoosing && !showCompleteNudge,
    isLookingUp: assignment.isLoading && !isChoosing,
    disableCta: assignment.isLoading,
    errorText,
    options,
    isChoosing,
    showCompleteNudge,
    showCompleteLpn: Boolean(lpnId && isLpnPutAway) && !showCompleteNudge && !isChoosing,

    onBackPress,
    closeErrorPopup: () => setErrorText(''),
    closeVariants: () => setOptions(NONE),
    onBarCodeScanned(text: string) {
      const barcode = text.trim();
      if (barcode) assignment.run({ barcode });
    },
    onVariantChosen(position: number) {
      const option = options[position];
      if (option) assignment.run(option);
    },
    onLpnComplete() {
      setShowCompleteNudge(true);
      resetLPNScanned();
      crateEvents.logImpression(ObjectNames.MARKED_LPN_COMPLETE);
    },
  };
}
