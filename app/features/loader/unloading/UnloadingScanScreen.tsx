import { StyleSheet, View } from 'react-native';
import { ActionType, HeaderBarCustom2 } from '@/components/reusable/HeaderBarCustom2';
import { HiddenInputWithoutDebounce } from '@/components/reusable/HiddenInput';
import { StaticCarousel } from '@/components/reusable/StaticCarousel';
import { Colors } from '@/components/theme/colors';
import { ScanIllustration } from '@/components/theme/illustrations';
import { ShowResultPopup } from './ShowResultPopup';
import { UNLOADING_TEXTS } from './texts';
import { useUnloadingScanController } from './useUnloadingScanController';

/** Tells to which floor each load unit of a delivery goes. */
export function UnloadingScanScreen() {
  const { floor, isScanning, onScanned, onMenu } = useUnloadingScanController();
  return (
    <View style={styles.screen}>
      {isScanning && <HiddenInputWithoutDebounce onScanned={onScanned} />}
      <HeaderBarCustom2
        action1Type={ActionType.HAMBURGER}
        hideShadow
        onAction1={onMenu}
        title={UNLOADING_TEXTS.UNLOADING}
      />
      <View style={styles.centre}>
        <StaticCarousel
          subTitle={UNLOADING_TEXTS.SCAN_LPN_SUBHEADER}
          svgImage={<ScanIllustration height={110} width={120} />}
          title={UNLOADING_TEXTS.SCAN_LPN_HEADER}
        />
      </View>
      {floor && <ShowResultPopup {...floor} />}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: Colors.DarkBlue, flex: 1 },
  centre: { flex: 1, justifyContent: 'center' },
});
