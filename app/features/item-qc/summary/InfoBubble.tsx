import { StyleSheet, Text, TouchableOpacity, View } from 'react-native';
import { Colors } from '@/components/theme/colors';
import { InfoIcon } from '@/components/theme/icons';
import { typographyStyles } from '@/components/theme/typography';

const WIDTH = 150;
const ICON = 16;
const REACH = 10;

interface InfoBubbleProps {
  /** For screen readers. */
  label: string;
  text: string;
  isOpen: boolean;
  onPress: () => void;
}

/** An info icon, and above it what it has to say. */
export const InfoBubble = ({ label, text, isOpen, onPress }: InfoBubbleProps) => (
  <View style={styles.place}>
    <TouchableOpacity
      accessibilityLabel={label}
      accessibilityRole="button"
      onPress={onPress}
      style={styles.icon}
    >
      <InfoIcon color={Colors.LIGHT_GREY_TEXT} height={ICON} width={ICON} />
    </TouchableOpacity>
    {isOpen && (
      <View accessibilityLiveRegion="polite" style={styles.bubble}>
        <Text style={styles.text}>{text}</Text>
        <View style={styles.tip} />
      </View>
    )}
  </View>
);

const styles = StyleSheet.create({
  place: { marginHorizontal: -4, marginVertical: -REACH, zIndex: 1 },
  icon: { padding: REACH },
  bubble: {
    alignItems: 'center',
    bottom: ICON + REACH,
    left: REACH + (ICON - WIDTH) / 2,
    pointerEvents: 'none',
    position: 'absolute',
    width: WIDTH,
  },
  text: {
    ...typographyStyles.smallTextMedium,
    backgroundColor: Colors.DarkBlue,
    borderRadius: 6,
    color: Colors.WHITE,
    paddingHorizontal: 10,
    paddingVertical: 6,
    textAlign: 'center',
  },
  tip: { backgroundColor: Colors.DarkBlue, height: 8, top: -4, transform: [{ rotate: '45deg' }], width: 8 },
});
