import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { COLOR_TOKENS } from '@/components/theme/colors';
import { DoneIcon } from '@/components/theme/icons';
import { headerH2Font } from '@/components/theme/typography';
import { Popup } from '../Popup';

interface SuccessPopupProps {
  title: string;
  subtitle?: ReactNode;
  isVisible: boolean;
  /** A tap beside the card. */
  onClose?: () => void;
  /** Style of the whole window. */
  containerStyles?: StyleProp<ViewStyle>;
}

/** Tells that something is done. It has no button: the screen that shows the popup hides it again. */
export const SuccessPopup = ({ title, subtitle, isVisible, onClose, containerStyles }: SuccessPopupProps) => (
  <Popup containerStyles={containerStyles} hideCloseCTA isVisible={isVisible} onClose={onClose}>
    <View style={styles.mark}>
      <DoneIcon height={MARK} width={MARK} />
    </View>
    <Text accessibilityRole="header" style={styles.title}>
      {title}
    </Text>
    {subtitle}
  </Popup>
);

const MARK = 80;

const styles = StyleSheet.create({
  mark: { alignSelf: 'center', marginTop: -MARK / 2 },
  title: { ...headerH2Font(COLOR_TOKENS.TEXTS.HIGHEST_EMPHASIS), marginVertical: 12, textAlign: 'center' },
});
