import { useState } from 'react';
import { Pressable, Text, TextInput, View } from 'react-native';
import { useFocusReturn } from '@/components/reusable/BottomSheet/useFocusReturn';
import { Button } from '@/components/theme/Button';
import { Colors } from '@/components/theme/colors';
import { BUTTON_TEXTS, TEXTS } from '@/core/texts/texts';
import { styles } from './BarcodeEnterModal.styles';

export interface BarcodeEnterModalProps {
  isVisible: boolean;
  title?: string;
  onClose: () => void;
  onSubmit: (text: string) => void;
}

/** A dialog with one text field. The typed text stays while the dialog is hidden. */
export function BarcodeEnterModal({ isVisible, title, onClose, onSubmit }: BarcodeEnterModalProps) {
  const [text, setText] = useState('');
  const focusProps = useFocusReturn(isVisible);
  if (!isVisible) return null;
  const heading = title || TEXTS.ENTER_BARCODE;
  return (
    <Pressable accessible={false} onPress={onClose} style={styles.layer}>
      <View {...focusProps} style={styles.card}>
        <Text style={styles.title}>{`${heading}: `}</Text>
        {/* Keeps a tap on the field from reaching the layer, which would close the dialog. */}
        <Pressable accessible={false}>
          <TextInput
            accessibilityLabel={heading}
            autoCapitalize="none"
            autoCorrect={false}
            onChangeText={setText}
            placeholder=""
            style={styles.input}
            testID="BarcodeEnterModalInput"
            value={text}
          />
        </Pressable>
        <View style={styles.buttons}>
          <Button
            defaultColor={Colors.LIGHT_GREY_TEXT}
            onPress={onClose}
            style={styles.button}
            testId="BarcodeEnterModalCloseBtn"
            title={BUTTON_TEXTS.GO_BACK}
          />
          <Button
            defaultColor={Colors.Orange}
            onPress={() => onSubmit(text)}
            style={styles.button}
            testId="BarcodeEnterModalSubmitBtn"
            title={BUTTON_TEXTS.SUBMIT}
          />
        </View>
      </View>
    </Pressable>
  );
}
