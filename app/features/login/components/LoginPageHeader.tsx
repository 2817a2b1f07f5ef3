import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { Colors } from '@/components/theme/colors';
import { BackArrowIcon } from '@/components/theme/icons';
import { useIsLowWindow } from '@/components/theme/layout';
import { LinearGradient } from '@/platform/LinearGradient';
import { HeaderPicture, TitleLettering } from './LoginArtwork';

/** The band on top of the login screens. Without `onBackBtnPress` it has no way back. */
export function LoginPageHeader({ onBackBtnPress }: { onBackBtnPress?: () => void }) {
  const isLow = useIsLowWindow();
  return (
    <LinearGradient
      colors={[Colors.LOGIN_HEADER_GRADIENT_START, Colors.LOGIN_HEADER_GRADIENT_END]}
      locations={[0, 0.4]}
      style={[styles.band, isLow && styles.lowBand]}
    >
      <View style={styles.title}>
        <TitleLettering />
      </View>
      <View style={styles.picture} testID="testHeaderImage">
        <HeaderPicture />
      </View>
      {onBackBtnPress && (
        <TouchableOpacity
          accessibilityLabel="Back"
          accessibilityRole="button"
          hitSlop={14}
          onPress={onBackBtnPress}
          style={styles.back}
          testID="testBackBtn"
        >
          <BackArrowIcon color={Colors.WHITE} height={20} width={20} />
        </TouchableOpacity>
      )}
    </LinearGradient>
  );
}

const styles = StyleSheet.create({
  band: { borderBottomRightRadius: 50, height: 148, overflow: 'hidden' },
  lowBand: { height: 96 },
  title: { left: 16, position: 'absolute', top: '50%' },
  picture: { bottom: 12, position: 'absolute', right: 15, top: 20 },
  back: { left: 16, position: 'absolute', top: 10 },
});
