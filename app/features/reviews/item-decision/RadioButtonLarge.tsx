import { Text, TouchableOpacity, View } from 'react-native';
import { RadioMark } from '@/components/reusable/RadioMark';
import { Colors } from '@/components/theme/colors';
import { styles } from './itemDecision.styles';

interface Props {
  option1: string;
  option2: string;
  selectedOption: string;
  onSelect: (option: string) => void;
}

/** A choice between two, large enough for a glove. */
export const RadioButtonLarge = ({ option1, option2, selectedOption, onSelect }: Props) => (
  <View accessibilityRole="radiogroup" style={styles.options}>
    {[option1, option2].map((option, index) => {
      const isChosen = option === selectedOption;
      return (
        <TouchableOpacity
          accessibilityRole="radio"
          aria-checked={isChosen}
          key={option}
          onPress={() => onSelect(option)}
          style={[styles.option, isChosen && styles.chosen]}
          testID={`radio_button_option_${index + 1}_test_id`}
        >
          <RadioMark color={Colors.Orange} isSelected={isChosen} restColor={Colors.WHITE} />
          <Text style={[styles.optionText, isChosen && styles.chosenText]}>{option}</Text>
        </TouchableOpacity>
      );
    })}
  </View>
);
