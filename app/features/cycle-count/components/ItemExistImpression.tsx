import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { CachedImage } from '@/components/reusable/CachedImage';
import { FullPageModal } from '@/components/reusable/FullPageModal';
import { Loader } from '@/components/reusable/Loader';
import { Button } from '@/components/theme/Button';
import { COLOR_TOKENS, Colors } from '@/components/theme/colors';
import { FontFamily, FontSizeDLS } from '@/components/theme/fonts';
import { WarningMarkRound } from '@/components/theme/illustrations';
import { bodyFont, headerH1Font, headerH3Font } from '@/components/theme/typography';
import { CYCLE_COUNT_TEXTS } from '../texts';

interface ItemExistImpressionProps {
  locationId: string;
  /** Full address. */
  itemImageUrl: string;
  itemName: string;
  itemWeight: string;
  /** If false, the worker is asked whether the item is really not there. */
  isItemIdentified: boolean;
  onSubmit: () => void;
  onClose: () => void;
  showLoader: boolean;
  showCloseOption?: boolean;
}

/** One item at one location, over the whole screen. It can't be hidden: draw it only while it is needed. */
export const ItemExistImpression = ({
  locationId,
  itemImageUrl,
  itemName,
  itemWeight,
  isItemIdentified,
  onSubmit,
  onClose,
  showLoader,
  showCloseOption = true,
}: ItemExistImpressionProps) => {
  const submit = (title: string, width: '100%' | '48%') => (
    <Button
      defaultColor={Colors.ORANGE_PRIMARY}
      disabled={showLoader}
      onPress={onSubmit}
      style={[styles.button, { width }]}
      textStyle={styles.buttonText}
      title={title}
    />
  );
  return (
    <FullPageModal onClose={onClose} showCloseOption={showCloseOption} visible>
      <ScrollView contentContainerStyle={styles.content}>
        <Text style={styles.caption}>{CYCLE_COUNT_TEXTS.LOCATION}</Text>
        <Text style={styles.location}>{locationId}</Text>
        {!isItemIdentified && <WarningMarkRound height={44} width={44} />}
        <Text accessibilityRole="header" style={styles.title}>
          {isItemIdentified ? CYCLE_COUNT_TEXTS.ITEM_IDENTIFIED : CYCLE_COUNT_TEXTS.ITEM_NOT_FOUND}
        </Text>
        {itemImageUrl ? <CachedImage resizeMode="contain" style={styles.picture} url={itemImageUrl} /> : null}
        <Text style={styles.name}>{itemName}</Text>
        <Text style={styles.weight}>{itemWeight}</Text>
      </ScrollView>
      <View style={styles.buttons}>
        {isItemIdentified ? (
          submit(CYCLE_COUNT_TEXTS.START_COUNTING, '100%')
        ) : (
          <>
            <Button
              defaultColor={Colors.WHITE}
              onPress={onClose}
              style={[styles.button, styles.cancel]}
              textStyle={[styles.buttonText, styles.cancelText]}
              title={CYCLE_COUNT_TEXTS.CANCEL}
            />
            {submit(CYCLE_COUNT_TEXTS.CONFIRM, '48%')}
          </>
        )}
      </View>
      {showLoader && (
        <View style={styles.loader}>
          <Loader containerStyle={styles.loaderGround} />
        </View>
      )}
    </FullPageModal>
  );
};

const { HIGHEST_EMPHASIS } = COLOR_TOKENS.TEXTS;

const styles = StyleSheet.create({
  content: {
    alignItems: 'center',
    flexGrow: 1,
    gap: 12,
    paddingBottom: 24,
    paddingHorizontal: 16,
    paddingTop: 56,
  },
  caption: bodyFont(FontSizeDLS.BODY_B2.SIZE, Colors.GREY_6, FontFamily.Gilroy.Regular),
  location: {
    ...headerH1Font(HIGHEST_EMPHASIS),
    fontFamily: FontFamily.Gilroy.Heavy,
    fontSize: 40,
    letterSpacing: 4,
    lineHeight: 48,
    marginBottom: 12,
    textAlign: 'center',
  },
  title: { ...headerH3Font(HIGHEST_EMPHASIS, FontFamily.Gilroy.Heavy), textAlign: 'center' },
  // Shrinks on a low display, to leave room for the item's name.
  picture: { flexBasis: 64, flexGrow: 1, maxHeight: 190, width: 220 },
  name: {
    ...bodyFont(FontSizeDLS.BODY_B1.SIZE, HIGHEST_EMPHASIS, FontFamily.Gilroy.Bold),
    maxWidth: 244,
    textAlign: 'center',
  },
  weight: bodyFont(FontSizeDLS.BODY_B2.SIZE, Colors.GREY_6, FontFamily.Gilroy.Regular),
  buttons: { flexDirection: 'row', justifyContent: 'space-between', marginBottom: 24, marginHorizontal: 16 },
  button: { borderRadius: 12, height: 52 },
  buttonText: bodyFont(FontSizeDLS.BODY_B1.SIZE, Colors.WHITE, FontFamily.Gilroy.Bold),
  cancel: { borderColor: Colors.ORANGE_PRIMARY, borderWidth: 1, width: '48%' },
  cancelText: { color: Colors.ORANGE_PRIMARY },
  loader: { ...StyleSheet.absoluteFill, opacity: 0.9, zIndex: 2 },
  loaderGround: { flex: 1 },
});
