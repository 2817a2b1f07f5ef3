import { type StyleProp, Text, TouchableOpacity, View, type ViewStyle } from 'react-native';
import { CachedImage } from '@/components/reusable/CachedImage/CachedImage';
import { Colors } from '@/components/theme/colors';
import { ChevronIcon } from '@/components/theme/icons';
import { ItemPlaceholder } from '@/components/theme/illustrations';
import { getCompressedCdnImageURL } from '@/core/texts/resources';
import { styles } from './ExpandableItemCard.styles';

export interface ItemDetailsCardCollapsedProps {
  id?: string;
  imgUrl?: readonly string[] | null;
  title?: string;
  description?: string;
  weight?: string | null;
  applyBorder?: boolean;
  style?: StyleProp<ViewStyle>;
  /** Overrides the style of the text column. */
  wrapper?: StyleProp<ViewStyle>;
  itemDetailsExpanded?: boolean;
  onItemDetailBtnPress?: () => void;
}

export function ItemDetailsCardCollapsed({
  imgUrl,
  title,
  description,
  weight,
  applyBorder = false,
  style,
  wrapper,
  itemDetailsExpanded = false,
  onItemDetailBtnPress,
}: ItemDetailsCardCollapsedProps) {
  const image = imgUrl?.[0];
  return (
    <View style={[styles.collapsed, applyBorder && styles.bordered, style]}>
      <View style={styles.imageBox}>
        {image ? (
          <CachedImage style={styles.image} url={getCompressedCdnImageURL(image)} />
        ) : (
          <View style={[styles.image, styles.placeholder]}>
            <ItemPlaceholder />
          </View>
        )}
      </View>
      <View style={[styles.texts, wrapper]}>
        <Text numberOfLines={1} style={styles.title} testID="tstItemDetailsCollapsedTitle">
          {title}
        </Text>
        <Text numberOfLines={2} style={styles.description} testID="tstItemDetailsCollapsedDescription">
          {description}
        </Text>
        <Text numberOfLines={1} style={styles.weight} testID="tstItemDetailsCollapsedWeight">
          {weight}
        </Text>
      </View>
      {!itemDetailsExpanded && onItemDetailBtnPress && (
        <TouchableOpacity
          accessibilityRole="button"
          accessibilityState={{ expanded: false }}
          onPress={onItemDetailBtnPress}
          style={styles.expand}
          testID="tstItemDetailsCollapsedOnPress"
        >
          <Text style={styles.expandText}>{'Item Details '}</Text>
          <ChevronIcon color={Colors.RM_ORANGE} height={14} style={styles.downArrow} width={14} />
        </TouchableOpacity>
      )}
    </View>
  );
}
