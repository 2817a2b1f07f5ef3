import { StyleSheet, Text, View } from 'react-native';
import { ToggleSwitch } from '@/components/reusable/ToggleSwitch';
import { COLOR_TOKENS, Colors } from '@/components/theme/colors';
import { FontSizeDLS } from '@/components/theme/fonts';
import { bodyFont } from '@/components/theme/typography';
import { PICKER_MENU_TEXTS } from './sidebarTexts';

const TEST_IDS = {
  MAIN: 'toggle-switch-main',
  SWITCH: 'toggle-switch-switch',
  TEXT: 'toggle-switch-text',
};

interface Props {
  /** The store is open. */
  enabled: boolean;
  onChange: (enabled: boolean) => void;
  enabledPlaceHolder?: string;
  disabledPlaceHolder?: string;
}

export function StoreToggle({
  enabled,
  onChange,
  enabledPlaceHolder = PICKER_MENU_TEXTS.OPEN,
  disabledPlaceHolder = PICKER_MENU_TEXTS.CLOSE,
}: Props) {
  const toggle = () => onChange(!enabled);
  const label = enabled ? enabledPlaceHolder : disabledPlaceHolder;
  return (
    <View testID={TEST_IDS.MAIN}>
      <ToggleSwitch
        accessibilityLabel={label}
        moveToPosition={enabled ? 55 : 4}
        testId={TEST_IDS.SWITCH}
        thumbStyles={[styles.thumb, enabled && styles.thumbOfOpen]}
        toggleSwitch={toggle}
        trackStyles={[styles.track, enabled && styles.trackOfOpen]}
      />
      <Text
        onPress={toggle}
        style={[styles.label, enabled ? styles.open : styles.closed]}
        testID={TEST_IDS.TEXT}
      >
        {label}
      </Text>
    </View>
  );
}

const { SLATE_ALPHA_75 } = COLOR_TOKENS.DISABLED;
const { POSITIVE } = COLOR_TOKENS.COMMS;

const styles = StyleSheet.create({
  track: { borderRadius: 15, height: 30, width: 84 },
  trackOfOpen: { backgroundColor: Colors.WHITE },
  thumb: { backgroundColor: SLATE_ALPHA_75, borderRadius: 12, height: 24, width: 24 },
  thumbOfOpen: { backgroundColor: POSITIVE },
  label: { ...bodyFont(FontSizeDLS.BODY_B2.SIZE), lineHeight: 18, position: 'absolute', top: 6 },
  open: { color: POSITIVE, left: 8 },
  closed: { color: SLATE_ALPHA_75, left: 30 },
});
