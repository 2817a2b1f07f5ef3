import { Animated, Text, View } from 'react-native';
import { TEST_IDS } from '@/components/reusable/testIds';
import { isLengthyArray } from '@/core/utils/valueChecks';
import { styles } from './InputField.styles';
import { useMove } from './useMove';

export interface CustomInputDescription {
  messages: string[];
  text_color?: string;
  background?: string;
}

interface InputFieldDescriptionProps {
  inputDescription?: string;
  customInputDescription?: CustomInputDescription;
  forceShowInputDescription?: boolean;
  isFocused: boolean;
  /** Whether the field has the focus or holds text. */
  isRaised: boolean;
}

export function InputFieldDescription({
  inputDescription,
  customInputDescription,
  forceShowInputDescription = false,
  isFocused,
  isRaised,
}: InputFieldDescriptionProps) {
  const position = useMove(isRaised);
  const messages = inputDescription ? [inputDescription] : customInputDescription?.messages;
  if (!isLengthyArray(messages) || !(isFocused || forceShowInputDescription)) return null;

  const { text_color: color, background } = (!inputDescription && customInputDescription) || {};
  const translateY = position.interpolate({ inputRange: [0, 1], outputRange: [-30, 0] });
  return (
    <Animated.View
      style={[
        styles.description,
        background ? { backgroundColor: background } : null,
        !forceShowInputDescription && { transform: [{ translateY }] },
      ]}
      testID={TEST_IDS.INPUT_FIELD.DESCRIPTION}
    >
      {messages.map((message, index) => (
        <View key={index} style={styles.message}>
          {messages.length > 1 && <View style={[styles.bullet, color ? { backgroundColor: color } : null]} />}
          <Text style={[styles.descriptionText, color ? { color } : null]}>{message}</Text>
        </View>
      ))}
    </Animated.View>
  );
}
