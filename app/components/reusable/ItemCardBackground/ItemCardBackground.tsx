import type { ReactNode } from 'react';
import { ScrollView, type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native';
import { CloseButton } from '@/components/reusable/widgets/CloseButton';
import { Colors } from '@/components/theme/colors';
import { useIsLowWindow } from '@/components/theme/layout';
import { ItemCard } from '../ItemCard';
import type { ItemCardDate } from '../ItemCard/itemCardDate';
import { TEST_IDS } from '../testIds';
import { styles } from './ItemCardBackground.styles';

export interface ItemCardBackgroundProps {
  itemImageUrl?: string;
  itemTitle?: string | null;
  shortDescription?: string;
  itemQty?: unknown;
  itemVariant?: string | null;
  itemMrp?: string | number;
  itemDate?: ItemCardDate;
  customSubTitle?: ReactNode;
  itemTitleStyle?: StyleProp<TextStyle>;
  variantCustomStyle?: StyleProp<TextStyle>;
  children?: ReactNode;
  onClose?: () => void;
  hideClose?: boolean;
  itemCardHeaderStyles?: StyleProp<ViewStyle>;
  scrollStyles?: StyleProp<ViewStyle>;
}

/** The page of a screen that deals with one item: its card, laid over a dark band, and the content below. */
export function ItemCardBackground(props: ItemCardBackgroundProps) {
  const ids = TEST_IDS.ITEM_CARD_BACKGROUND;
  const isLow = useIsLowWindow();
  return (
    <ScrollView
      contentContainerStyle={styles.content}
      keyboardShouldPersistTaps="handled"
      persistentScrollbar
      style={[styles.page, props.scrollStyles]}
      testID={ids.MAIN}
    >
      {!props.hideClose && (
        <CloseButton
          color={Colors.WHITE}
          onPress={props.onClose}
          size={20}
          style={styles.close}
          testID={ids.CLOSE_BTN}
        />
      )}
      <View style={styles.sheet} />
      <View style={[styles.card, isLow && props.hideClose && styles.highCard, props.itemCardHeaderStyles]}>
        <ItemCard
          customSubTitle={props.customSubTitle}
          date={props.itemDate}
          enableShadow
          extraStyles={styles.cardInset}
          imageUrl={props.itemImageUrl}
          mrp={props.itemMrp}
          qty={props.itemQty}
          shortDescription={props.shortDescription}
          title={props.itemTitle}
          titleStyle={props.itemTitleStyle}
          variant={props.itemVariant}
          variantCustomStyle={props.variantCustomStyle}
        />
      </View>
      <View style={styles.body}>{props.children}</View>
    </ScrollView>
  );
}
