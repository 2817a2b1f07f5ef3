import { StyleSheet, View } from 'react-native';
import { Colors } from '@/components/theme/colors';
import { PickerTimer } from '../timer/PickerTimer';
import { ENudgeType } from '../types';
import { BulkOrderNudge } from './BulkOrderNudge';
import { PackagingNudge } from './PackagingNudge';
import { usePackagingRecommendationController } from './usePackagingRecommendationController';

/** Tells the picker what to take along before the first item is picked. */
export function PackagingRecommendationScreen() {
  const { orderJobId, currentOrderJob, nudgeType, packagingRecommendations, closeNudge } =
    usePackagingRecommendationController();
  return (
    <View style={styles.screen}>
      {Boolean(orderJobId) && <PickerTimer orderJobId={orderJobId} />}
      {nudgeType === ENudgeType.BULK_ORDER_NUDGE ? (
        <BulkOrderNudge currentOrderJob={currentOrderJob} onCloseNudge={closeNudge} />
      ) : (
        <PackagingNudge
          nudgeType={nudgeType}
          onCloseNudge={closeNudge}
          orderJobId={orderJobId}
          packagingRecommendation={packagingRecommendations}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ screen: { backgroundColor: Colors.DarkBlue, flex: 1 } });
