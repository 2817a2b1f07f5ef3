import { StyleSheet, Text, TouchableOpacity, View } from 'react-native';
import { RadioMark } from '@/components/reusable/RadioMark';
import { COLOR_TOKENS, Colors } from '@/components/theme/colors';
import { elevate } from '@/components/theme/layout';
import { fontButton } from '@/components/theme/typography';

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

const styles = StyleSheet.create({
  list: { backgroundColor: Colors.WHITE, gap: 20 },
  row: {
    ...elevate(2),
    alignItems: 'center',
    backgroundColor: Colors.WHITE,
    borderColor: COLOR_TOKENS.DISABLED.SLATE_15,
    borderRadius: 12,
    borderWidth: 0.5,
    flexDirection: 'row',
    justifyContent: 'space-between',
    minHeight: 56,
    paddingHorizontal: 16,
    paddingVertical: 14,
  },
  text: { ...fontButton(COLOR_TOKENS.TEXTS.HIGHEST_EMPHASIS), flexShrink: 1, marginRight: 16 },
});
