import { StyleSheet, View } from 'react-native';
import { Colors } from '@/components/theme/colors';
import { useRouteWrapper } from '@/core/navigation/navigationService';
import type { ScreenNames } from '@/core/navigation/screenNames';
import { BagsContainer } from './components/BagsContainer';
import { usePackagingController } from './usePackagingController';

function OrderPackaging() {
  const packaging = usePackagingController();
  return (
    <View style={styles.screen}>
      <BagsContainer
        fechingJobDetails={packaging.isLoading}
        orderId={packaging.currentPackagingOrderId}
        showReusable={packaging.showReusableByProps}
      />
    </View>
  );
}

/** Packs one picked order. */
export function PackagingHomeScreen() {
  const { orderId } = useRouteWrapper<typeof ScreenNames.PACKAGING_HOME_SCREEN>().params;
  // Another order starts afresh when the open screen is used for it.
  return <OrderPackaging key={orderId} />;
}

const styles = StyleSheet.create({ screen: { backgroundColor: Colors.DarkBlue, flex: 1 } });
