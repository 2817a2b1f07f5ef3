import { type StyleProp, StyleSheet, Text, TouchableOpacity, type ViewStyle } from 'react-native';
import { Colors } from '@/components/theme/colors';
import { Fonts } from '@/components/theme/fonts';
import { PlusIcon } from '@/components/theme/icons';
import { IMAGE_PREVIEW_TEST_IDS, IMAGE_PREVIEW_TEXTS } from '../ImagePreviewList.constants';

export interface AddPhotoOptionProps {
  style: StyleProp<ViewStyle>;
  handleAddPhotoCTA?: (isOpen: boolean) => void;
}

export const AddPhotoOption = ({ style, handleAddPhotoCTA }: AddPhotoOptionProps) => (
  <TouchableOpacity
    accessibilityRole="button"
    onPress={() => handleAddPhotoCTA?.(true)}
    style={[styles.tile, style]}
    testID={IMAGE_PREVIEW_TEST_IDS.ITEM_ADD_PHOTO}
  >
    <PlusIcon height={32} style={styles.dimmed} width={32} />
    <Text style={[styles.text, styles.dimmed]}>{IMAGE_PREVIEW_TEXTS.ADD_PHOTO}</Text>
  </TouchableOpacity>
);

const styles = StyleSheet.create({
  tile: {
    alignItems: 'center',
    backgroundColor: Colors.WHITE,
    borderColor: Colors.GREY_9,
    borderRadius: 4,
    borderStyle: 'dashed',
    borderWidth: 1,
    gap: 8,
    justifyContent: 'center',
  },
  dimmed: { opacity: 0.5 },
  text: { color: Colors.DarkBlue, fontFamily: Fonts.Bold, fontSize: Fonts.Size.Large },
});
