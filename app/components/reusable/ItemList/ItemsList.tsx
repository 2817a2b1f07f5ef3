import { Text, TouchableOpacity, View } from 'react-native';
import { itemsListStyles as styles } from '@/components/reusable/ChooseVariant/ChooseVariant.styles';
import { RadioMark } from '@/components/reusable/RadioMark';
import { COLOR_TOKENS } from '@/components/theme/colors';

export interface ItemsListProps {
  texts?: readonly string[];
  selectedIndex?: number;
  onPress?: (index: number) => void;
}

/** Texts of which one is picked. */
export const ItemsList = ({ texts = [], selectedIndex, onPress }: ItemsListProps) => (
  <View accessibilityRole="radiogroup" style={styles.list}>
    {texts.map((text, index) => {
      const isChosen = index === selectedIndex;
      return (
        <TouchableOpacity
          accessibilityLabel={text}
          accessibilityRole="radio"
          accessibilityState={{ checked: isChosen }}
          key={index}
          onPress={() => onPress?.(index)}
          style={styles.row}
        >
          <Text style={styles.text}>{text}</Text>
          <RadioMark
            color={COLOR_TOKENS.PRIMARY.ORANGE_1}
            isSelected={isChosen}
            restColor={COLOR_TOKENS.SECONDARY.GREY_15}
          />
        </TouchableOpacity>
      );
    })}
  </View>
);
