import { StyleSheet, View } from 'react-native';
import { BusyOverlay } from '@/components/reusable/BusyOverlay';
import { ChooseVariant } from '@/components/reusable/ChooseVariant';
import { ActionType, HeaderBarCustom2 } from '@/components/reusable/HeaderBarCustom2';
import { HiddenInputWithoutDebounce } from '@/components/reusable/HiddenInput';
import { InwardingErrorPopup } from '@/components/reusable/InwardingErrorPopup';
import { ReusableButton } from '@/components/reusable/ReusableButton';
import { StaticCarousel } from '@/components/reusable/StaticCarousel';
import { COLOR_TOKENS, Colors } from '@/components/theme/colors';
import { ScanIllustration } from '@/components/theme/illustrations';
import { TaskState } from '@/task-service/tasks/taskVocabulary';
import { FullScreenNudge } from '../components/FullScreenNudge';
import { TaskSummaryCard } from '../components/TaskSummaryCard';
import { INWARDING_TEXTS } from '../texts';
import { useInwardingScanScreenController } from './useInwardingScanScreenController';

/** Where a loader takes the next item of a delivery, or of one of its crates. */
export function InwardingScanScreen() {
  const scan = useInwardingScanScreenController();
  const { lpnId, taskSummary } = scan;
  return (
    <View style={styles.screen}>
      {scan.enableScan && <HiddenInputWithoutDebounce onScanned={scan.onBarCodeScanned} />}
      <HeaderBarCustom2
        action1Type={ActionType.BACK}
        onAction1={scan.onBackPress}
        subTitle={lpnId || scan.subtitle}
        title={lpnId ? INWARDING_TEXTS.LPN_NUMBER : scan.title}
      />
      {!lpnId && (
        <TaskSummaryCard
          completedTaskCount={taskSummary?.[TaskState.TASK_STATE_CREATED_PARTIALLY_COMPLETED]}
          isAwaited={!taskSummary}
          showTaskCompletedSummary={false}
          totalTaskCount={taskSummary?.TOTAL}
        />
      )}
      <StaticCarousel
        subTitle={INWARDING_TEXTS.PRESS_SCAN_BUTTON_ON_DEVICE_BARCODE}
        svgImage={<ScanIllustration />}
        title={INWARDING_TEXTS.SCAN_ITEM_TO_PUTAWAY}
      />
      {scan.isLookingUp && <BusyOverlay />}
      {scan.showCompleteLpn && (
        <View style={styles.footer}>
          <ReusableButton
            backgroundColor={COLOR_TOKENS.PRIMARY.ORANGE_1}
            onPress={scan.onLpnComplete}
            title={INWARDING_TEXTS.COMPLETE_LPN_BASED_INWARDING}
          />
        </View>
      )}
      {scan.isChoosing && (
        <ChooseVariant
          items={scan.options}
          loading={scan.disableCta}
          onClose={scan.closeVariants}
          onSubmit={scan.onVariantChosen}
          show
        />
      )}
      <InwardingErrorPopup
        errorMessage={scan.errorText}
        noOfLines={0}
        onClose={scan.closeErrorPopup}
        show={scan.errorText !== ''}
      />
      {scan.showCompleteNudge && <FullScreenNudge nudgeText={INWARDING_TEXTS.COMPLETE_LPN_NUDGE_TEXT} />}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: Colors.DarkBlue, flex: 1 },
  footer: { padding: 16 },
});
