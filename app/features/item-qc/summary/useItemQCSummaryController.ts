import { useCallback, useEffect, useRef, useState } from 'react';
import { Keyboard } from 'react-native';
import {
  ContextValue,
  ObjectNames,
  ScreenNamesForInstrumentation as Screens,
} from '@/core/logging/analyticsVocabulary';
import { createScreenEvents } from '@/core/logging/screenEvents';
import { navigate, reset, useIsFocusedWrapper, useRouteWrapper } from '@/core/navigation/navigationService';
import { ScreenNames, ScreenTitleNames } from '@/core/navigation/screenNames';
import { useCloseScreen } from '@/core/navigation/useCloseScreen';
import { usePullToRefresh } from '@/core/requests/usePullToRefresh';
import { useRequest } from '@/core/requests/useRequest';
import { useDispatchWrapper, useSelectorWrapper } from '@/core/store/storeHooks';
import { TEXTS } from '@/core/texts/texts';
import { getTasksInProgressByJobId } from '@/task-service/tasks/ongoingTaskService';
import { useMissingItem } from '../missing/useMissingItem';
import { getOngoingUnits } from '../ongoingUnitsRules';
import { isGRNManagerJob } from '../qcRules';
import { refreshTasks } from '../qcService';
import { useJobTasks } from '../useJobTasks';
import { type Match, matchScannedCode, onBarcodeMatchUtil, type ScanScreen } from './barcodeMatchService';
import type { Overlay, SummaryView } from './types';
import { useCardState } from './useCardState';
import { useJobEnding } from './useJobEnding';

const goHome = () => reset(ScreenNames.LOADER_JOBS_DRAWER_NAVIGATOR);

export function useItemQCSummaryController() {
  const dispatch = useDispatchWrapper();
  const isFocused = useIsFocusedWrapper();
  const job = useRouteWrapper<typeof ScreenNames.ITEM_QC_SUMMARY_SCREEN>().params;
  const { jobId, jobType, typeOfInwarding } = job;
  const isGrn = isGRNManagerJob(jobType);
  const tid = useSelectorWrapper(({ Auth }) => Auth.tid);
  const storeId = useSelectorWrapper(({ Auth }) => Auth.storeId);
  const tasks = useJobTasks();

  const [view, setView] = useState<SummaryView>('normal');
  const [overlay, setOverlay] = useState<Overlay>();
  const [isSearching, setSearching] = useState(false);
  const [searchText, setSearchText] = useState('');
  useEffect(() => {
    if (!tasks.ongoing) setView((shown) => (shown === 'ongoing' ? 'normal' : shown));
  }, [tasks.ongoing]);
  const { isRefreshing, refresh } = usePullToRefresh(() => {
    if (!tid || !storeId) return;
    if (!tasks.ongoing) dispatch(getTasksInProgressByJobId(tid, jobId));
    dispatch(refreshTasks(job));
  });

  const closeOverlay = useCallback(() => setOverlay(undefined), []);
  const missing = useMissingItem(job, Screens.QC_SUMMARY);
  const cards = useCardState(isGrn, missing.menu);
  const ending = useJobEnding(job, tasks, () => setOverlay({ kind: 'jobDone' }));
  const close = useCloseScreen({ mustStay: ending?.isLoading });

  useEffect(() => {
    if (!isFocused) return;
    setSearchText('');
    if (isGrn) return;
    createScreenEvents(Screens.ITEM_QC, ContextValue.INVOICE).logImpression(ObjectNames['SCAN-ITEM-QC']);
  }, [isFocused, isGrn]);

  function openTask(taskId: string, isResumed: boolean) {
    if (isResumed) setView('normal');
    navigate(ScreenNames.ITEM_QC_DSD_SHIPMENT_SCREEN, {
      taskId,
      jobId,
      typeOfInwarding,
      jobType,
      ...(isResumed && { fetchMrp: true }),
    });
  }
  const isMounted = useRef(false);
  useEffect(() => {
    isMounted.current = true;
    return () => {
      isMounted.current = false;
    };
  }, []);
  const matching = useRequest((live, wanted: string | Match) => {
    const isOpen = () => isMounted.current;
    const screen: ScanScreen = { job, view, isOpen, show: live(setOverlay), openTask: live(openTask) };
    return dispatch(
      typeof wanted === 'string' ? matchScannedCode(wanted, screen) : onBarcodeMatchUtil(wanted, screen),
    );
  });
  const isBusy = matching.isLoading || missing.isReporting;

  const headers: Record<SummaryView, { title: string; subTitle: string }> = {
    completed: { title: TEXTS.COMPLETED, subTitle: tasks.completedUnits },
    ongoing: { title: TEXTS.ONGOING, subTitle: getOngoingUnits(tasks.ongoing) },
    normal: isGrn
      ? { title: TEXTS.GRN_LG, subTitle: job.supplierName || tasks.allUnits }
      : { title: ScreenTitleNames.ITEM_QC, subTitle: tasks.allUnits },
  };

  return {
    job,
    tasks,
    view,
    header: headers[view],
    overlay,
    cards,
    missing,
    ending,
    isFocused,
    isBusy,
    isSearching,
    searchText,
    isRefreshing,
    // False during a scan's lookup. When it becomes true again, the list scrolls to the item in hand.
    mustResume:
      isFocused &&
      !matching.isLoading &&
      tasks.ongoing !== null &&
      tasks.ongoing.task_id !== missing.reportedId,
    canEnd: !isBusy && !ending?.isLoading,
    isScanning: isFocused && !overlay && !missing.isAsking && !isSearching && !isBusy && !ending?.isLoading,

    setView,
    closeOverlay,
    goHome,
    onBack: () => (view === 'normal' ? close() : setView('normal')),
    openAccepted: () => setOverlay({ kind: 'accepted' }),
    startSearch: () => setSearching(true),
    onSearch: (text: string) => setSearchText(text.toLowerCase()),
    endSearch() {
      Keyboard.dismiss();
      setSearchText('');
      setSearching(false);
    },
    onRefresh: refresh,
    onScanned(text: string) {
      const code = text.trim();
      if (code) matching.run(code);
    },
    onVariantChosen(match: Match) {
      closeOverlay();
      matching.run(match);
    },
  };
}
