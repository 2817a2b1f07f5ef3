import { memo, useState } from 'react';
import { type StyleProp, StyleSheet, TextInput, type TextStyle, TouchableOpacity, View } from 'react-native';
import { Colors } from '@/components/theme/colors';
import { BackArrowIcon } from '@/components/theme/icons';
import { elevate } from '@/components/theme/layout';
import { typographyStyles } from '@/components/theme/typography';

export interface DebouncedSearchBarProps {
  /** Gets the whole text at once after every change. */
  performSearch: (text: string) => void;
  placeHolderText?: string;
  /** Without it there is no dismiss button. */
  onDismiss?: () => void;
  isDarkMode?: boolean;
  autofocus?: boolean;
  hideShadow?: boolean;
  inputStyle?: StyleProp<TextStyle>;
  testID?: string;
}

export const DebouncedSearchBar = memo(function DebouncedSearchBar({
  performSearch,
  placeHolderText,
  onDismiss,
  isDarkMode = false,
  autofocus,
  hideShadow = false,
  inputStyle,
  testID = 'debouncedSearchInputTextVal',
}: DebouncedSearchBarProps) {
  const [text, setText] = useState('');
  const look = isDarkMode ? styles.dark : styles.light;
  return (
    <View style={[styles.bar, look, !hideShadow && styles.raised]}>
      {onDismiss && (
        <TouchableOpacity
          accessibilityLabel="Close search"
          accessibilityRole="button"
          onPress={onDismiss}
          style={styles.dismiss}
          testID="debouncedSearchInputDismissBtn"
        >
          <BackArrowIcon color={isDarkMode ? Colors.WHITE : Colors.DarkBlue} height={20} width={20} />
        </TouchableOpacity>
      )}
      <TextInput
        accessibilityLabel={placeHolderText || 'Search'}
        accessibilityRole="search"
        autoCapitalize="none"
        autoCorrect={false}
        autoFocus={autofocus}
        onChangeText={(changed) => {
          setText(changed);
          performSearch(changed);
        }}
        placeholder={placeHolderText}
        placeholderTextColor={Colors.INPUT_PLACEHOLDER_TEXT_COLOR}
        style={[styles.input, look, !onDismiss && styles.alone, inputStyle]}
        testID={testID}
        underlineColorAndroid="transparent"
        value={text}
      />
    </View>
  );
});

const styles = StyleSheet.create({
  bar: { alignItems: 'center', borderRadius: 4, flexDirection: 'row', minHeight: 48 },
  raised: elevate(4),
  light: { backgroundColor: Colors.WHITE, color: Colors.INPUT_TEXT_COLOR },
  dark: { backgroundColor: Colors.DarkBlue, color: Colors.WHITE },
  dismiss: { alignItems: 'center', height: 48, justifyContent: 'center', width: 48 },
  input: {
    ...typographyStyles.largeTextMedium,
    alignSelf: 'stretch',
    borderRadius: 4,
    flex: 1,
    minWidth: 0,
    // A handheld draws no ring around the field that has the focus.
    outlineStyle: 'solid',
    outlineWidth: 0,
    paddingRight: 16,
    paddingVertical: 0,
  },
  alone: { paddingLeft: 16 },
});
