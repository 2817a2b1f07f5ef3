import { StyleSheet, Text, View } from 'react-native';
import { CachedImage } from '@/components/reusable/CachedImage';
import { Popup } from '@/components/reusable/Popup';
import { Tag } from '@/components/reusable/widgets/Tag';
import { Button } from '@/components/theme/Button';
import { COLOR_TOKENS, Colors } from '@/components/theme/colors';
import { FontFamily, FontSizeDLS } from '@/components/theme/fonts';
import { bodyFont, headerH3Font } from '@/components/theme/typography';

interface ItemOnHoldPopupProps {
  isVisible: boolean;
  popupTitle: string;
  popupCTA: string;
  onSubmit: () => void;
  /** A tap beside the card. */
  onClose: () => void;
  locationId: string;
  itemName: string;
  /** Full address. */
  itemImageUrl: string;
  itemWeight: string;
}

/** Other work holds the item, so that it can't be counted now. */
export const ItemOnHoldPopup = ({
  isVisible,
  popupTitle,
  popupCTA,
  onSubmit,
  onClose,
  locationId,
  itemName,
  itemImageUrl,
  itemWeight,
}: ItemOnHoldPopupProps) => (
  <Popup hideCloseCTA isVisible={isVisible} onClose={onClose}>
    <View style={styles.content}>
      <Text accessibilityRole="header" style={styles.title}>
        {popupTitle}
      </Text>
      <View style={styles.item}>
        {itemImageUrl ? <CachedImage resizeMode="contain" style={styles.picture} url={itemImageUrl} /> : null}
        <View style={styles.texts}>
          {locationId ? (
            <Tag textStyles={styles.locationText} title={locationId} wrapperStyles={styles.location} />
          ) : null}
          <Text numberOfLines={2} style={styles.name}>
            {itemName}
          </Text>
          <Text style={styles.weight}>{itemWeight}</Text>
        </View>
      </View>
      <Button
        defaultColor={Colors.ORANGE_PRIMARY}
        onPress={onSubmit}
        style={styles.button}
        textStyle={styles.buttonText}
        title={popupCTA}
      />
    </View>
  </Popup>
);

const { HIGHEST_EMPHASIS } = COLOR_TOKENS.TEXTS;

const styles = StyleSheet.create({
  content: { alignItems: 'center', gap: 20, paddingVertical: 24 },
  title: { ...headerH3Font(HIGHEST_EMPHASIS, FontFamily.Gilroy.Heavy), maxWidth: 270, textAlign: 'center' },
  item: { alignItems: 'center', alignSelf: 'stretch', flexDirection: 'row', gap: 16, paddingHorizontal: 16 },
  picture: { height: 72, width: 67 },
  texts: { alignItems: 'flex-start', flex: 1, gap: 4 },
  location: { backgroundColor: Colors.BLACK_40, paddingHorizontal: 10 },
  locationText: { fontFamily: FontFamily.Gilroy.Heavy, letterSpacing: 2 },
  name: bodyFont(FontSizeDLS.BODY_B1.SIZE, HIGHEST_EMPHASIS, FontFamily.Gilroy.Bold),
  weight: bodyFont(FontSizeDLS.BODY_B2.SIZE, Colors.GREY_6, FontFamily.Gilroy.Regular),
  button: { borderRadius: 12, height: 48, width: 238 },
  buttonText: bodyFont(FontSizeDLS.BODY_B1.SIZE, Colors.WHITE, FontFamily.Gilroy.Bold),
});
