import { type StyleProp, StyleSheet, Text, TouchableOpacity, View, type ViewStyle } from 'react-native';
import { Colors } from '@/components/theme/colors';
import { Fonts } from '@/components/theme/fonts';
import { SYMBOL_TEXTS } from '@/core/texts/texts';
import { Image } from '@/platform/Image';
import { IMAGE_PREVIEW_TEST_IDS } from '../ImagePreviewList.constants';

export interface ImageViewProps {
  uri: string;
  style: StyleProp<ViewStyle>;
  /** With it the photo has a remove button. */
  onRemove?: () => void;
}

export const ImageView = ({ uri, style, onRemove }: ImageViewProps) => (
  <View style={style} testID={IMAGE_PREVIEW_TEST_IDS.ITEM_IMAGE}>
    <View style={styles.frame}>
      <Image contentFit="cover" source={uri} style={styles.photo} />
    </View>
    {onRemove && (
      <TouchableOpacity
        accessibilityLabel="Remove photo"
        accessibilityRole="button"
        onPress={onRemove}
        style={styles.remove}
        testID={IMAGE_PREVIEW_TEST_IDS.REMVE_PHOTO}
      >
        <View style={styles.removeDisc}>
          <Text style={styles.removeText}>{SYMBOL_TEXTS.SMALL_CROSS}</Text>
        </View>
      </TouchableOpacity>
    )}
  </View>
);

const styles = StyleSheet.create({
  frame: {
    backgroundColor: Colors.GREY_F5,
    borderColor: Colors.GREY_9,
    borderRadius: 4,
    borderStyle: 'dashed',
    borderWidth: 1,
    flex: 1,
    overflow: 'hidden',
  },
  photo: { flex: 1 },
  // The button looks small; a gloved thumb gets more room.
  remove: { padding: 8, paddingBottom: 16, paddingLeft: 16, position: 'absolute', right: -8, top: -8 },
  removeDisc: {
    alignItems: 'center',
    backgroundColor: Colors.Orange,
    borderRadius: 12,
    height: 24,
    justifyContent: 'center',
    width: 24,
  },
  removeText: { color: Colors.WHITE, fontFamily: Fonts.Bold, fontSize: Fonts.Size.Normal, lineHeight: 18 },
});
