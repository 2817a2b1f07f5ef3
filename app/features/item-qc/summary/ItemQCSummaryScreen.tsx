import { memo, useCallback } from 'react';
import { View } from 'react-native';
import { BusyOverlay } from '@/components/reusable/BusyOverlay';
import { DebouncedSearchBar } from '@/components/reusable/DebouncedSearchBar';
import { ActionType, HeaderBarCustom2 } from '@/components/reusable/HeaderBarCustom2';
import { HiddenInputWithoutDebounce } from '@/components/reusable/HiddenInput';
import { Button } from '@/components/theme/Button';
import { Colors } from '@/components/theme/colors';
import { TEXTS } from '@/core/texts/texts';
import { LinearGradient } from '@/platform/LinearGradient';
import { MissingQuestion } from '../missing/MissingItem';
import { searchTasks } from './barcodeMatchRules';
import { styles } from './ItemQCSummaryScreen.styles';
import { SummaryOverlay } from './SummaryOverlay';
import {
  renderAcceptedItemsBottomView,
  renderOngoingAndUpcomingList,
  renderSearchFilteredList,
} from './summaryLists';
import { renderItemDetailsCardQcSummaryScreen } from './TaskCard';
import type { TaskKey, TaskRenderer } from './TaskList';
import { useItemQCSummaryController } from './useItemQCSummaryController';

const FADE_INTO_SCREEN = [`${Colors.DarkBlue}00`, Colors.DarkBlue] as const;

const keyOf: TaskKey = (task) => task.task_id;

/** Where a loader scans the items of a delivery for their QC, and a manager those of its goods receipt. */
export const ItemQCSummaryScreen = memo(function ItemQCSummaryScreen() {
  const summary = useItemQCSummaryController();
  const {
    job,
    tasks,
    view,
    cards,
    missing,
    overlay,
    ending,
    isFocused,
    isSearching,
    searchText,
    closeOverlay,
  } = summary;
  const renderTask = useCallback<TaskRenderer>(
    (task) => renderItemDetailsCardQcSummaryScreen(task, cards),
    [cards],
  );
  return (
    <View style={styles.screen}>
      {summary.isScanning && <HiddenInputWithoutDebounce onScanned={summary.onScanned} />}
      {isSearching && isFocused ? (
        <View style={styles.searchBar}>
          <DebouncedSearchBar
            autofocus
            hideShadow
            isDarkMode
            onDismiss={summary.endSearch}
            performSearch={summary.onSearch}
            placeHolderText={TEXTS.SEARCH_ITEM}
          />
        </View>
      ) : (
        <HeaderBarCustom2
          action1Type={ActionType.BACK}
          action2Type={ActionType.SEARCH}
          onAction1={summary.onBack}
          onAction2={summary.startSearch}
          subTitle={summary.header.subTitle}
          title={summary.header.title}
        />
      )}
      <View style={styles.body}>
        {searchText
          ? renderSearchFilteredList(
              searchTasks(tasks.pending, searchText),
              searchTasks(tasks.completed, searchText),
              keyOf,
              renderTask,
              { params: job },
              searchText,
            )
          : renderOngoingAndUpcomingList({
              job,
              tasks,
              view,
              keyOf,
              renderTask,
              isSearching,
              isRefreshing: summary.isRefreshing,
              mustResume: summary.mustResume,
              setView: summary.setView,
              onRefresh: summary.onRefresh,
              openAccepted: summary.openAccepted,
            })}
      </View>
      {ending && (
        <View style={styles.footer}>
          <LinearGradient colors={FADE_INTO_SCREEN} style={styles.fade} />
          <Button
            defaultColor={Colors.Orange}
            disabled={!summary.canEnd}
            isLoading={ending.isLoading}
            onPress={ending.onPress}
            title={ending.title}
          />
        </View>
      )}
      {summary.isBusy && <BusyOverlay />}
      {cards.isGrn &&
        renderAcceptedItemsBottomView(
          overlay?.kind === 'accepted',
          closeOverlay,
          tasks.accepted,
          keyOf,
          renderTask,
        )}
      {missing.isAsking && isFocused && <MissingQuestion {...missing} />}
      {overlay && isFocused && (
        <SummaryOverlay
          jobType={job.jobType}
          onClose={closeOverlay}
          onJobDone={summary.goHome}
          onVariantChosen={summary.onVariantChosen}
          overlay={overlay}
          tasks={tasks}
          view={view}
        />
      )}
    </View>
  );
});
