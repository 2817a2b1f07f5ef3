import { ActivityIndicator, StyleSheet, Text, TouchableOpacity, View } from 'react-native';
import { Colors } from '@/components/theme/colors';
import { FontSizeDLS } from '@/components/theme/fonts';
import { useIsLowWindow } from '@/components/theme/layout';
import { bodyFont, captionFont } from '@/components/theme/typography';
import { DoubleTapButton } from './DoubleTapButton';
import { ProductLogo } from './menuPictures';

interface Props {
  version: string;
  /** Left out when empty. */
  device: string;
  logout: string;
  logoutColor: string;
  isLoggingOut: boolean;
  onLogout: () => void;
  openPrinterSetup: () => void;
}

export function MenuFooter(props: Props) {
  const isLow = useIsLowWindow();
  return (
    <View style={styles.footer}>
      {!isLow && <ProductLogo />}
      <DoubleTapButton onDoubleTap={props.openPrinterSetup}>
        <Text style={styles.text}>{props.version}</Text>
      </DoubleTapButton>
      {props.device !== '' && <Text style={styles.text}>{props.device}</Text>}
      <TouchableOpacity accessibilityRole="button" onPress={props.onLogout} style={styles.logout}>
        <Text style={[styles.logoutText, { color: props.logoutColor }]}>{props.logout}</Text>
        {props.isLoggingOut && <ActivityIndicator color={props.logoutColor} size="small" />}
      </TouchableOpacity>
    </View>
  );
}

const styles = StyleSheet.create({
  footer: { alignItems: 'center', backgroundColor: Colors.GREY_F7, gap: 4, paddingTop: 14 },
  text: { ...captionFont(Colors.SIDE_BAR_GREY_TEXT, FontSizeDLS.ALL_CAPS.SIZE), lineHeight: 18 },
  logout: {
    alignItems: 'center',
    alignSelf: 'stretch',
    borderTopColor: Colors.DIVIDER_GREY,
    borderTopWidth: 1,
    flexDirection: 'row',
    gap: 8,
    justifyContent: 'center',
    marginTop: 8,
    minHeight: 48,
  },
  logoutText: { ...bodyFont(FontSizeDLS.BODY_B1.SIZE), lineHeight: 20 },
});
