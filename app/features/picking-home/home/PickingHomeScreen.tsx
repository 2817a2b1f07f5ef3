import { ScrollView, Text, View } from 'react-native';
import { AwaitedData } from '@/components/reusable/AwaitedData';
import { Colors } from '@/components/theme/colors';
import { LightStatusBar } from '@/components/theme/LightStatusBar';
import { LOAD_TIME_PAGES, useCaptureNativePageLoadTime } from '@/core/logging/monitorEvents';
import { isGigWorker, isManagerRole } from '@/core/session/userRules';
import { MavloSDKInsightView } from '@/navigation/training/MavloSDKInsightView';
import { PICKING_TEST_IDS } from '@/orders/testIds';
import { LinearGradient } from '@/platform/LinearGradient';
import { usePickingViewModel } from '../usePickingViewModel';
import { HomeHeader } from './HomeHeader';
import { HomeImpression } from './HomeImpression';
import { JobGroupTile } from './JobGroupTile';
import { NoOrderPlaceHolder } from './NoOrderPlaceHolder';
import { PickerIncentives } from './PickerIncentives';
import { PickerPerformance } from './PickerPerformance';
import { styles } from './PickingHomeScreen.styles';
import { StoreClosePlaceHolder } from './StoreClosePlaceHolder';
import { usePickingHomeScreenViewController } from './usePickingHomeScreenViewController';

/** Reports the home's load time. Stands apart, so that the end of loading doesn't draw the home again. */
function LoadTime() {
  const { isActiveJobsLoading } = usePickingViewModel('isActiveJobsLoading');
  useCaptureNativePageLoadTime(LOAD_TIME_PAGES.PICKING_HOME, isActiveJobsLoading);
  return null;
}

/** The store's active orders by state, and the picker's day. */
export function PickingHomeScreen() {
  const home = usePickingHomeScreenViewController();
  const { user, jobGroups, pickerMetrics, pickerIncentives } = home;
  const hasNoGroups = jobGroups.length === 0;
  return (
    <View style={styles.screen}>
      <LoadTime />
      <LightStatusBar color={Colors.VOILET_GRADIENT[0]} />
      <HomeHeader isStoreOpen={home.isStoreOpen} openDrawer={home.openDrawer} userInfo={home.userInfo} />
      <LinearGradient
        colors={Colors.VOILET_GRADIENT}
        end={{ x: 0, y: 0.3 }}
        start={{ x: 0, y: 0 }}
        style={styles.body}
      >
        {home.showStoreCloseMsg && (
          <StoreClosePlaceHolder isOpening={home.isSwitching} onPress={home.openStore} />
        )}
        <ScrollView contentContainerStyle={styles.list} showsVerticalScrollIndicator={false}>
          {home.getName && (
            <Text style={styles.greeting} testID={PICKING_TEST_IDS.HOME_SCREEN.GREET}>
              {home.getName}
            </Text>
          )}
          {hasNoGroups && home.areJobsKnown && <NoOrderPlaceHolder />}
          {hasNoGroups && !home.areJobsKnown && (
            <View style={styles.waiting}>
              <AwaitedData titleColor={Colors.DarkBlue} tryAgain={home.tryAgain} />
            </View>
          )}
          {(hasNoGroups || isManagerRole(user?.role)) && (
            <MavloSDKInsightView containerStyles={styles.announcement} />
          )}
          {jobGroups.map((group) => (
            <JobGroupTile group={group} key={group.jobStateDesc} onPress={home.onOrderGroupSelected} />
          ))}
          <View style={styles.cards}>
            <PickerPerformance onCTAPress={home.navigateToPerformanceScreen} pickerMetrics={pickerMetrics} />
            {home.gigV3Enabled && (
              <PickerIncentives
                isGigWorker={isGigWorker(user, home.gigV4Enabled ?? false)}
                onCTAPress={home.navigateToIncentiveScreen}
                pickerIncentives={pickerIncentives}
              />
            )}
          </View>
        </ScrollView>
      </LinearGradient>
      <HomeImpression
        closeImpression={home.closeImpression}
        closeOrderProgramUnlockedImpression={home.closeOrderProgramUnlockedImpression}
        closeStoreSwitchPopup={home.closeStoreSwitchPopup}
        onConfirmStoreSwitchPopup={home.onConfirmStoreSwitchPopup}
        pickerIncentives={pickerIncentives}
        showImpression={home.showImpression}
        userInfo={home.userInfo}
      />
    </View>
  );
}
