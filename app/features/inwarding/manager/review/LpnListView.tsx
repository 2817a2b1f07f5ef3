import { useCallback } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { FullPageModal } from '@/components/reusable/FullPageModal';
import { ActionType, HeaderBarCustom2 } from '@/components/reusable/HeaderBarCustom2';
import { RecyclerFlatList } from '@/components/reusable/RecyclerFlatList';
import { Tag } from '@/components/reusable/widgets/Tag';
import { COLOR_TOKENS } from '@/components/theme/colors';
import { FontFamily } from '@/components/theme/fonts';
import { DoneIcon, LineIcon } from '@/components/theme/icons';
import { bodyFont } from '@/components/theme/typography';
import { withoutNulls } from '@/core/utils/received';
import { format } from '@/core/utils/stringUtils';
import { INWARDING_TEXTS } from '../../texts';
import type { LpnSummaryEntry } from '../../types';

const ROW_HEIGHT = 58;
const PADDING = 16;

interface LpnListViewProps {
  lpnIdList?: readonly LpnSummaryEntry[] | null;
  startedLpnCount?: number | null;
  totalLpnCount?: number | null;
  visible: boolean;
  closeLpnListView: () => void;
}

const CrateIcon = () => (
  <LineIcon
    color={COLOR_TOKENS.TEXTS.HIGH_EMPHASIS}
    height={20}
    path="M3 8l9-5 9 5v8l-9 5-9-5zM3 8l9 5 9-5M12 13v8"
    width={20}
  />
);

const Crate = ({ item, isLast }: { item: LpnSummaryEntry; isLast: boolean }) => (
  <View style={[styles.row, !isLast && styles.divided]}>
    <CrateIcon />
    <Text numberOfLines={1} style={styles.lpn}>
      {item.lpn_id}
    </Text>
    {item.inwarding_started ? (
      <DoneIcon height={20} width={20} />
    ) : (
      <Tag
        textStyles={styles.pendingText}
        title={INWARDING_TEXTS.PENDING_TEXT}
        wrapperStyles={styles.pending}
      />
    )}
  </View>
);

const NO_CRATES: LpnSummaryEntry[] = [];

/** The crates of a delivery, and which of them were begun. */
export function LpnListView(props: LpnListViewProps) {
  const {
    lpnIdList = NO_CRATES,
    startedLpnCount = 0,
    totalLpnCount = 0,
    visible,
    closeLpnListView,
  } = withoutNulls(props);
  const lastIndex = lpnIdList.length - 1;
  const renderCrate = useCallback(
    ({ item, index }: { item: LpnSummaryEntry; index: number }) => (
      <Crate isLast={index === lastIndex} item={item} />
    ),
    [lastIndex],
  );
  return (
    <FullPageModal onClose={closeLpnListView} visible={visible}>
      <HeaderBarCustom2
        action2Type={ActionType.CLOSE_BLACK}
        onAction2={closeLpnListView}
        showWhiteBG
        subTitle={format(INWARDING_TEXTS.LPN_SCANNED_NUMBER, startedLpnCount, totalLpnCount)}
        title={INWARDING_TEXTS.LPN_LIST}
      />
      <View style={styles.list}>
        <RecyclerFlatList
          cardHeight={ROW_HEIGHT}
          dataList={lpnIdList}
          decelerationRate={0.8}
          keyExtractor={({ lpn_id }) => lpn_id}
          paddingToRemoveFromWidth={PADDING}
          renderItem={renderCrate}
        />
      </View>
    </FullPageModal>
  );
}

const styles = StyleSheet.create({
  list: { flex: 1, paddingHorizontal: PADDING / 2 },
  row: {
    alignItems: 'center',
    flexDirection: 'row',
    gap: 12,
    height: ROW_HEIGHT,
    paddingHorizontal: PADDING / 2,
  },
  divided: { borderBottomColor: COLOR_TOKENS.DISABLED.SLATE_15, borderBottomWidth: 1 },
  lpn: {
    ...bodyFont(undefined, COLOR_TOKENS.TEXTS.HIGHEST_EMPHASIS, FontFamily.Gilroy.Bold),
    flex: 1,
    letterSpacing: 1,
  },
  pending: { backgroundColor: COLOR_TOKENS.SECONDARY.RED_2, paddingHorizontal: 8 },
  pendingText: { color: COLOR_TOKENS.SECONDARY.RED_1 },
});
