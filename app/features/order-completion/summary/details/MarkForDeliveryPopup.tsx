import { StyleSheet, Text } from 'react-native';
import { CachedImage } from '@/components/reusable/CachedImage';
import { Popup } from '@/components/reusable/Popup';
import { Colors } from '@/components/theme/colors';
import { typographyStyles } from '@/components/theme/typography';
import { ResourceURL } from '@/core/texts/resources';
import { ORDER_SUMMARY_TEXTS } from '../../texts';

interface MarkForDeliveryPopupProps {
  isVisible: boolean;
  onClose: () => void;
}

/** Says for a moment that the order is with the manager. */
export const MarkForDeliveryPopup = ({ isVisible, onClose }: MarkForDeliveryPopupProps) => (
  <Popup
    containerStyles={styles.backdrop}
    disableBackDropClose
    extraStyles={styles.screen}
    height="100%"
    hideCloseCTA
    isVisible={isVisible}
    onClose={onClose}
    width="100%"
  >
    <CachedImage style={styles.icon} url={ResourceURL.CHECK_ICON_URL} />
    <Text accessibilityRole="alert" style={styles.text}>
      {ORDER_SUMMARY_TEXTS.SENT_FOR_REVIEW}
    </Text>
  </Popup>
);

const styles = StyleSheet.create({
  backdrop: { backgroundColor: Colors.TRANSPARENT_BLUE_BACKGROUND_HIGH },
  screen: { alignItems: 'center', backgroundColor: 'transparent', justifyContent: 'center' },
  icon: { height: 75, width: 75 },
  text: { ...typographyStyles.whiteTitleX, marginTop: 16, textAlign: 'center' },
});
