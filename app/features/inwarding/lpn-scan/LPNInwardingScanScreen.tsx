import { StyleSheet, Text, TouchableOpacity, View } from 'react-native';
import { ActionType, HeaderBarCustom2 } from '@/components/reusable/HeaderBarCustom2';
import { HiddenInputWithoutDebounce } from '@/components/reusable/HiddenInput';
import { ManualBarcode } from '@/components/reusable/ManualBarcode';
import { StaticCarousel } from '@/components/reusable/StaticCarousel';
import { COLOR_TOKENS, Colors } from '@/components/theme/colors';
import { ArrowIcon, ChevronIcon } from '@/components/theme/icons';
import { BarcodeSymbol, QrCodeSymbol, ScanIllustration } from '@/components/theme/illustrations';
import { buttonFont } from '@/components/theme/typography';
import { TaskState } from '@/task-service/tasks/taskVocabulary';
import { TaskSummaryCard } from '../components/TaskSummaryCard';
import { INWARDING_TEXTS } from '../texts';
import { useLPNInwardingScanScreenController } from './useLPNInwardingScanScreenController';

const { ORANGE_1 } = COLOR_TOKENS.PRIMARY;

const FooterLink = ({ text, onPress }: { text: string; onPress: () => void }) => (
  <TouchableOpacity accessibilityRole="button" onPress={onPress} style={styles.link}>
    <Text style={styles.linkText}>{text}</Text>
    <ChevronIcon color={ORANGE_1} height={16} style={styles.toRight} width={16} />
  </TouchableOpacity>
);

const FromCratesToItems = () => (
  <View style={styles.symbols}>
    <QrCodeSymbol height={64} width={64} />
    <ArrowIcon color={ORANGE_1} height={24} style={styles.toRight} width={24} />
    <BarcodeSymbol height={64} width={64} />
  </View>
);

/** Where a loader takes the next crate of a delivery. */
export function LPNInwardingScanScreen() {
  const scan = useLPNInwardingScanScreenController();
  const { taskSummary, centerCardCtaHandler } = scan;
  return (
    <View style={styles.screen}>
      {scan.enableScan && !scan.manualEnterEnabled && (
        <HiddenInputWithoutDebounce onScanned={scan.onBarCodeScanned} />
      )}
      <HeaderBarCustom2
        action1Type={ActionType.BACK}
        hideShadow
        onAction1={scan.onBackPress}
        title={INWARDING_TEXTS.LPN_BASED_INWARDING}
      />
      <TaskSummaryCard
        completedTaskCount={taskSummary?.[TaskState.TASK_STATE_CREATED_PARTIALLY_COMPLETED]}
        customTitleText={INWARDING_TEXTS.ITEMS_REMAINING}
        isAwaited={!taskSummary}
        showTaskCompletedSummary={false}
        totalTaskCount={taskSummary?.TOTAL}
      />
      {scan.isItemWiseAllowed ? (
        <View style={styles.middle}>
          <StaticCarousel
            extraStyle={styles.card}
            footerComponent={
              <FooterLink
                onPress={centerCardCtaHandler}
                text={INWARDING_TEXTS.SWITCH_TO_ITEM_BASED_INWARDING}
              />
            }
            svgImage={<FromCratesToItems />}
            title={INWARDING_TEXTS.SKIP_LPN_SCANNING}
            titleStyle={styles.cardTitle}
          />
        </View>
      ) : (
        <StaticCarousel
          footerComponent={
            <FooterLink onPress={centerCardCtaHandler} text={INWARDING_TEXTS.ENTER_LPN_MANUALLY} />
          }
          subTitle={INWARDING_TEXTS.PRESS_SCAN_BUTTON_ON_DEVICE_BARCODE}
          svgImage={<ScanIllustration />}
          title={INWARDING_TEXTS.SCAN_LPN}
        />
      )}
      {scan.manualEnterEnabled && (
        <ManualBarcode
          hideSubtitle
          inputLabel={INWARDING_TEXTS.ENTER_LPN_MANUALLY_LABEL}
          needsText
          onConfirmHandler={scan.onBarCodeScanned}
          title={INWARDING_TEXTS.ENTER_LPN_MANUALLY}
          updateManualQRModal={scan.toggleManualEnter}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: Colors.DarkBlue, flex: 1 },
  middle: { flex: 1, justifyContent: 'center', padding: 16 },
  card: {
    backgroundColor: Colors.WHITE,
    borderRadius: 16,
    flexBasis: 'auto',
    flexGrow: 0,
    paddingBottom: 12,
    paddingTop: 32,
  },
  cardTitle: { color: COLOR_TOKENS.TEXTS.HIGHEST_EMPHASIS },
  symbols: { alignItems: 'center', flexDirection: 'row', gap: 20 },
  link: { alignItems: 'center', flexDirection: 'row', marginTop: 16, minHeight: 44, paddingHorizontal: 12 },
  linkText: { ...buttonFont(ORANGE_1, 16), flexShrink: 1 },
  toRight: { transform: [{ rotate: '180deg' }] },
});
