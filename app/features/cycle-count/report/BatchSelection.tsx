import { StyleSheet, Text, View } from 'react-native';
import { ToggleSwitch } from '@/components/reusable/ToggleSwitch';
import { TEST_IDS } from '@/components/reusable/testIds';
import { Tab } from '@/components/reusable/widgets/Tab';
import { COLOR_TOKENS, Colors } from '@/components/theme/colors';
import { Fonts } from '@/components/theme/fonts';
import { typographyStyles } from '@/components/theme/typography';
import { CHEVRON_RIGHT_ICON_HEIGHT } from '../constants';
import { CYCLE_COUNT_TEXTS } from '../texts';
import type { InventoryReportBatch } from '../types';
import { getSubtitle, getSubtitleStyle, getSvgIcon, getSvgIconHeight, getTitleStyle } from './batchCard';

const THUMB = { expiryView: 3, packagingView: 19 };

interface BatchListProps {
  batches: InventoryReportBatch[];
  showExpiryDate?: boolean;
  handleBatchSelection: (batch: InventoryReportBatch) => void;
}

export const BatchList = ({ batches, showExpiryDate = false, handleBatchSelection }: BatchListProps) =>
  batches.map((batch) => (
    <Tab
      containerStyle={styles.row}
      iconHeight={getSvgIconHeight(batch)}
      key={batch.expiry_date}
      onTabClick={() => handleBatchSelection(batch)}
      RightSvgIcon={getSvgIcon(batch)}
      subtitle={getSubtitle(batch)}
      subtitleStyle={getSubtitleStyle(batch)}
      title={(showExpiryDate ? batch.ui_expiry_date : batch.ui_packaging_date) ?? ''}
      titleStyle={[styles.rowTitle, getTitleStyle(batch)]}
    />
  ));

interface BatchSelectionProps {
  batches?: InventoryReportBatch[];
  isShowingExpiryDateView?: boolean;
  /** Absent without a shelf life, from which the packaging dates are worked out. */
  toggleView?: () => void;
  handleBatchSelection: (batch: InventoryReportBatch) => void;
  handleAddNewBatchSelection: () => void;
}

export function BatchSelection({
  batches = [],
  isShowingExpiryDateView = false,
  toggleView,
  handleBatchSelection,
  handleAddNewBatchSelection,
}: BatchSelectionProps) {
  const { EXPIRY_DATE, PACKAGING_DATE, SWITCH_VIEW } = CYCLE_COUNT_TEXTS;
  return (
    <View style={styles.card}>
      <Text accessibilityRole="header" style={styles.title}>
        {CYCLE_COUNT_TEXTS.SELECT_A_BATCH}
      </Text>
      <View style={styles.view}>
        <Text style={styles.showing}>Showing {isShowingExpiryDateView ? EXPIRY_DATE : PACKAGING_DATE}</Text>
        {toggleView && (
          <>
            <Text style={styles.switch}>{SWITCH_VIEW}</Text>
            <ToggleSwitch
              accessibilityLabel={SWITCH_VIEW}
              moveToPosition={isShowingExpiryDateView ? THUMB.expiryView : THUMB.packagingView}
              testId={TEST_IDS.TOGGLE_SWITCH}
              toggleSwitch={toggleView}
              trackStyles={isShowingExpiryDateView && styles.expiryTrack}
            />
          </>
        )}
      </View>
      {batches.length > 0 && <View style={styles.separator} />}
      <BatchList
        batches={batches}
        handleBatchSelection={handleBatchSelection}
        showExpiryDate={isShowingExpiryDateView}
      />
      <View style={styles.separator} />
      <Tab
        containerStyle={styles.row}
        iconHeight={CHEVRON_RIGHT_ICON_HEIGHT}
        onTabClick={handleAddNewBatchSelection}
        title={CYCLE_COUNT_TEXTS.ADD_ANOTHER_BATCH}
        titleStyle={styles.rowTitle}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  card: { backgroundColor: Colors.WHITE, borderRadius: 12, paddingVertical: 16 },
  title: { ...typographyStyles.titleLarge, paddingHorizontal: 16 },
  view: { alignItems: 'center', flexDirection: 'row', gap: 8, marginVertical: 12, paddingHorizontal: 16 },
  showing: { ...typographyStyles.normalTextMedium, color: Colors.GRAY_80, flex: 1 },
  switch: { ...typographyStyles.normalTextBold, color: COLOR_TOKENS.PRIMARY.ORANGE_1 },
  expiryTrack: { backgroundColor: COLOR_TOKENS.PRIMARY.ORANGE_1 },
  separator: { backgroundColor: Colors.DIVIDER_GREY, height: 1, marginHorizontal: 16 },
  row: {
    backgroundColor: Colors.WHITE,
    borderRadius: 0,
    borderWidth: 0,
    margin: 0,
    minHeight: 56,
    paddingVertical: 12,
  },
  rowTitle: { color: Colors.DarkBlue, fontSize: Fonts.Size.Large, lineHeight: 22 },
});
