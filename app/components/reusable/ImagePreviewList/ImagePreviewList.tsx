import { ScrollView, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { AddPhotoOption } from './AddPhotoOption';
import { IMAGE_PREVIEW_TEST_IDS } from './ImagePreviewList.constants';
import { ImageView } from './ImageView';

export interface ImagePreviewListProps {
  images?: readonly string[];
  /** Called with true by the add tile. */
  handleAddPhotoCTA?: (isOpen: boolean) => void;
  /** With it every photo has a remove button. */
  handleRemovePhoto?: (index: number) => void;
  showAddPhotoOption?: boolean;
  tileWidth?: number;
  tileHeight?: number;
  containerStyles?: StyleProp<ViewStyle>;
}

/** Photos as a grid of tiles. Without photos nothing is shown, not even the add tile. */
export const ImagePreviewList = ({
  images = [],
  handleAddPhotoCTA,
  handleRemovePhoto,
  showAddPhotoOption = false,
  tileWidth = 154,
  tileHeight = 154,
  containerStyles,
}: ImagePreviewListProps) => {
  const tile = [styles.tile, { aspectRatio: tileWidth / tileHeight, width: tileWidth }];
  return (
    <View style={containerStyles} testID={IMAGE_PREVIEW_TEST_IDS.IMAGE_PREVIEW_LIST}>
      <ScrollView contentContainerStyle={styles.tiles}>
        {images.map((uri, place) => (
          <ImageView
            key={place}
            onRemove={handleRemovePhoto && (() => handleRemovePhoto(place))}
            style={tile}
            uri={uri}
          />
        ))}
        {images.length > 0 && showAddPhotoOption && (
          <AddPhotoOption handleAddPhotoCTA={handleAddPhotoCTA} style={tile} />
        )}
      </ScrollView>
    </View>
  );
};

const styles = StyleSheet.create({
  tiles: {
    // Without this Android would make a tile only as high as what it shows.
    alignItems: 'flex-start',
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: 10,
    paddingBottom: 10,
    paddingTop: 8,
  },
  // Two stand beside each other on a narrow display, too.
  tile: { maxWidth: '47%' },
});
