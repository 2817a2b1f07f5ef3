import { useRef } from 'react';
import { SectionList, StyleSheet, Text, View } from 'react-native';
import { EmptyListView } from '@/components/reusable/EmptyListView';
import { FailedToLoadListView } from '@/components/reusable/FailedToLoadListView';
import { ActionType, HeaderBarCustom2 } from '@/components/reusable/HeaderBarCustom2';
import { HiddenInput } from '@/components/reusable/HiddenInput';
import { Loader } from '@/components/reusable/Loader';
import { OptionCard } from '@/components/reusable/OptionCard';
import { Button } from '@/components/theme/Button';
import { Colors } from '@/components/theme/colors';
import { FontFamily, FontSizeDLS } from '@/components/theme/fonts';
import { bodyFont } from '@/components/theme/typography';
import { ScreenTitleNames } from '@/core/navigation/screenNames';
import { RefreshControl } from '@/platform/RefreshControl';
import { CountAlert } from '../components/CountAlert';
import { CYCLE_COUNT_TEXTS } from '../texts';
import { type CycleCountJob, type CycleCountJobsByReason, EAuditTaskType } from '../types';
import { useLocationListingController } from './useLocationListingController';

interface LocationsProps {
  jobs: CycleCountJobsByReason | null;
  selectedJobId: string;
  isRefreshing: boolean;
  onRefresh: () => void;
  onSelect: (jobId: string, locationId?: string, jobVersion?: number) => void;
}

function Locations({ jobs, selectedJobId, isRefreshing, onRefresh, onSelect }: LocationsProps) {
  const list = useRef<SectionList<CycleCountJob>>(null);
  const sections = Object.entries(jobs ?? {}).map(([title, data]) => ({ title, data }));
  return (
    <SectionList
      contentContainerStyle={styles.list}
      extraData={selectedJobId}
      keyExtractor={({ job_id }) => job_id}
      ref={list}
      refreshControl={<RefreshControl onRefresh={onRefresh} refreshing={isRefreshing} />}
      renderItem={({ item: { job_id, job_payload, version }, index, section }) => (
        <OptionCard
          cardTitleText={styles.location}
          id={job_id}
          isSelected={job_id === selectedJobId}
          onSelected={() => {
            onSelect(job_id, job_payload?.location_id ?? undefined, version);
            if (selectedJobId !== '') return;
            // Moves the row away from the button that now appears. Row 0 is the header.
            const sectionIndex = sections.findIndex(({ title }) => title === section.title);
            list.current?.scrollToLocation({ sectionIndex, itemIndex: index + 1, viewPosition: 0.5 });
          }}
          optionTxt={job_payload?.location_id ?? undefined}
        />
      )}
      renderSectionHeader={({ section: { title, data } }) => (
        <Text accessibilityRole="header" style={styles.reason}>
          {`${title} (${data.length})`}
        </Text>
      )}
      sections={sections}
      stickySectionHeadersEnabled={false}
      style={styles.fill}
    />
  );
}

const auditTitle = (type: EAuditTaskType) =>
  type === EAuditTaskType.BATCH_AUDIT ? EAuditTaskType.BATCH_AUDIT : EAuditTaskType.QUANTITY_AUDIT;

/** The locations that wait to be counted, by the reason why. */
export function LocationListing() {
  const listing = useLocationListingController();
  const { isCycleCountAuditFlowActive, modalState } = listing;

  const renderContent = () => {
    if (listing.isFetchingJobs && !listing.isLocationListRefreshing) {
      return <Loader containerStyle={styles.fill} />;
    }
    if (listing.hasFailed) {
      return (
        <View style={styles.message}>
          <FailedToLoadListView
            buttonTitle={CYCLE_COUNT_TEXTS.TRY_AGAIN}
            onPress={listing.fetchJobsAgain}
            title={CYCLE_COUNT_TEXTS.FAILED_TO_LOAD_LOCATIONS}
          />
        </View>
      );
    }
    if (!listing.doesJobExist) {
      return (
        <View style={styles.message}>
          <EmptyListView title={CYCLE_COUNT_TEXTS.NO_LOCATIONS_FOUND} />
        </View>
      );
    }
    return (
      <Locations
        isRefreshing={listing.isLocationListRefreshing}
        jobs={listing.jobs}
        onRefresh={listing.onLocationListRefresh}
        onSelect={listing.handleLocationSelect}
        selectedJobId={listing.selectedLocation.jobId}
      />
    );
  };

  return (
    <View style={styles.screen}>
      {listing.shouldAllowScanning && <HiddenInput onScanned={listing.onLocationQRScanned} />}
      <HeaderBarCustom2
        action1Type={isCycleCountAuditFlowActive ? ActionType.BACK : ActionType.HAMBURGER}
        onAction1={listing.onHeaderAction}
        title={
          isCycleCountAuditFlowActive
            ? auditTitle(listing.userSelectedAuditTaskType)
            : ScreenTitleNames.CYCLE_COUNT
        }
      />
      <View style={styles.fill}>
        {renderContent()}
        {listing.isCheckingLocation && (
          <View style={styles.checking}>
            <Loader disableContainer />
          </View>
        )}
      </View>
      {listing.selectedLocation.jobId !== '' && (
        <Button
          defaultColor={Colors.ORANGE_PRIMARY}
          onPress={listing.handleCTAOnLocationSelect}
          style={styles.start}
          textStyle={styles.startText}
          title={CYCLE_COUNT_TEXTS.START_COUNTING}
        />
      )}
      <CountAlert
        button={modalState.modalCTA}
        onClose={listing.handleCloseModal}
        title={modalState.modalTitle}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: Colors.DarkBlue, flex: 1 },
  fill: { flex: 1 },
  message: { flex: 1, justifyContent: 'center' },
  // Leaves room for the button.
  list: { paddingBottom: 96, paddingHorizontal: 16 },
  reason: {
    ...bodyFont(FontSizeDLS.BODY_B1.SIZE, Colors.GREY_WHITE, FontFamily.Gilroy.Bold),
    marginBottom: 6,
    marginTop: 20,
  },
  location: { fontFamily: FontFamily.Gilroy.Heavy, fontSize: 20, letterSpacing: 2 },
  checking: { ...StyleSheet.absoluteFill, justifyContent: 'center' },
  start: { borderRadius: 12, bottom: 16, height: 52, left: 16, position: 'absolute', right: 16 },
  startText: bodyFont(FontSizeDLS.BODY_B1.SIZE, Colors.WHITE, FontFamily.Gilroy.Bold),
});
