import type { ReactNode } from 'react';
import { StyleSheet, Text, TouchableOpacity, View } from 'react-native';
import { ItemCard } from '@/components/reusable/ItemCard';
import { COLOR_TOKENS, Colors } from '@/components/theme/colors';
import { CloseIcon, DoneIcon, UndoIcon } from '@/components/theme/icons';
import { typographyStyles } from '@/components/theme/typography';
import { format } from '@/core/utils/stringUtils';
import { SkuIdText } from '../components/SkuIdText';
import {
  getItemCardDateFromTask,
  getQuantityFromSKU,
  getScanedInfo,
  getSkuImage,
  getSkuName,
  getVariants,
} from '../rtvRules';
import { RTV_TEST_IDS } from '../testIds';
import { RTV_TEXTS } from '../texts';
import type { RTVTask } from '../types';

const { PARTIAL_GOOD_UNITS, UNDO, UNIT_NOT_FOUND } = RTV_TEXTS.JOB_DETAILS_SCREEN;
const { GREEN_1, GREEN_4, ORANGE_1 } = COLOR_TOKENS.PRIMARY;
const { RED_1 } = COLOR_TOKENS.SECONDARY;

export const getGoodUnitTextLabel = (count: number) =>
  format(PARTIAL_GOOD_UNITS, count, count > 1 ? 's' : '');

interface PendingTaskProps {
  task: RTVTask;
  menu: ReactNode;
  onZoom: () => void;
}

export const PendingTask = ({ task, menu, onZoom }: PendingTaskProps) => (
  <ItemCard
    backgroundColor={Colors.WHITE}
    customRightWrapperStyle={styles.details}
    customSubTitle={<SkuIdText task={task} />}
    date={getItemCardDateFromTask(task, false)}
    dropDownChildren={menu}
    enablePinchToZoom
    enableShadow
    imageStyle={styles.image}
    imageUrl={getSkuImage(task)}
    qty={getQuantityFromSKU(task)}
    showOptionsDots
    title={getSkuName(task)}
    variant={getVariants(task)}
    zoomProps={{ zoomEnableHandler: onZoom }}
  />
);

function GoodUnits({ count }: { count: number }) {
  const [Icon, color, text] =
    count > 0
      ? ([DoneIcon, GREEN_1, getGoodUnitTextLabel(count)] as const)
      : ([CloseIcon, RED_1, UNIT_NOT_FOUND] as const);
  return (
    <View style={styles.goodUnits}>
      <Icon color={color} height={14} width={14} />
      <Text style={[styles.footerText, { color }]}>{text}</Text>
    </View>
  );
}

interface DoneTaskProps {
  task: RTVTask;
  onUndo: (task: RTVTask) => void;
}

export const DoneTask = ({ task, onUndo }: DoneTaskProps) => (
  <ItemCard
    backgroundColor={GREEN_4}
    cardFooterProps={{
      showFooter: true,
      addDivider: true,
      footerView: (
        <View style={styles.footer}>
          <TouchableOpacity
            accessibilityRole="button"
            onPress={() => onUndo(task)}
            style={styles.undo}
            testID={RTV_TEST_IDS.RTV_TASK_LIST.UNDO}
          >
            <UndoIcon />
            <Text style={[styles.footerText, { color: ORANGE_1 }]}>{UNDO}</Text>
          </TouchableOpacity>
          <GoodUnits count={getScanedInfo(task).scannedQuantity} />
        </View>
      ),
    }}
    customSubTitle={<SkuIdText task={task} />}
    date={getItemCardDateFromTask(task, true)}
    enableShadow
    imageStyle={styles.smallImage}
    imageUrl={getSkuImage(task)}
    title={getSkuName(task)}
    variant={getVariants(task)}
  />
);

const styles = StyleSheet.create({
  image: { height: 143, width: 120 },
  smallImage: { height: 72, width: 60 },
  // As high as the card, since the date badge is attached to the card's edge.
  details: { alignSelf: 'stretch' },
  footer: {
    alignItems: 'center',
    flexDirection: 'row',
    justifyContent: 'space-between',
    minHeight: 48,
    paddingHorizontal: 12,
  },
  undo: { alignItems: 'center', flexDirection: 'row', gap: 6, minHeight: 48, paddingRight: 24 },
  goodUnits: { alignItems: 'center', flexDirection: 'row', gap: 6 },
  footerText: typographyStyles.normalTextBold,
});
