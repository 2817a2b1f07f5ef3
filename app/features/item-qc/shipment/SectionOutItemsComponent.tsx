import { useState } from 'react';
import { Animated, ScrollView, StyleSheet, Text, View } from 'react-native';
import { useProgress } from '@/components/reusable/animations';
import { ItemDetailsCard } from '@/components/reusable/ItemDetailsCard';
import { Button } from '@/components/theme/Button';
import { Colors } from '@/components/theme/colors';
import { TickIcon, UndoIcon, WarningTriangleIcon } from '@/components/theme/icons';
import { useIsLowWindow } from '@/components/theme/layout';
import { typographyStyles } from '@/components/theme/typography';
import { useHardwareBackHandler } from '@/core/navigation/useHardwareBackHandler';
import { getCompressedCdnImageURL } from '@/core/texts/resources';
import { SECTION_OUT_ITEMS_SCREEN_TEXTS as TEXTS } from '@/core/texts/texts';
import { getFormattedSkuId } from '@/core/utils/skuUtils';
import type { RedOrangeGreenSummary } from '../qcTypes';
import { ThreeLinerWithLImgCard } from './ThreeLinerWithLImgCard';

const FADE_IN_MS = 200;

export const PageType = {
  NONE: '',
  RETURN_ITEM: 'RETURN ITEM',
  REVIEW_ITEM: 'REVIEW ITEM',
  PLACE_ITEM: 'PLACE ITEM',
} as const;
export type PageType = (typeof PageType)[keyof typeof PageType];

const GREEN_PAGE = {
  type: PageType.PLACE_ITEM,
  list: 'placeItems',
  instruction: TEXTS.instructionActionTxtOnSuccess,
  Icon: TickIcon,
  color: Colors.GREEN_10,
  rowColor: Colors.WHITE,
  button: TEXTS.submitForReview,
} as const;

const PAGES = [
  {
    type: PageType.RETURN_ITEM,
    list: 'returnItems',
    instruction: TEXTS.instructionActionTxtOnError,
    Icon: UndoIcon,
    color: Colors.RED,
    rowColor: Colors.VERY_PALE_RED,
    button: TEXTS.next,
  },
  {
    type: PageType.REVIEW_ITEM,
    list: 'reviewItems',
    instruction: TEXTS.instructionActionTxtOnReview,
    Icon: WarningTriangleIcon,
    color: Colors.Orange,
    rowColor: Colors.VERY_LIGHT_ORANGE,
    button: TEXTS.submitForReview,
  },
  GREEN_PAGE,
] as const;

interface SectionOutItemsProps extends RedOrangeGreenSummary {
  isLoading?: boolean;
  onSubmit?: () => void;
  /** Back to the form. */
  onClose?: () => void;
}

/** Tells, page by page, where the counted units go. The last page submits them. */
export function SectionOutItemsComponent({
  header,
  isLoading = false,
  onSubmit,
  onClose,
  ...lists
}: SectionOutItemsProps) {
  const [chosen, setChosen] = useState<PageType>(PageType.NONE);
  const isLow = useIsLowWindow();
  const opacity = useProgress(true, { upInMs: FADE_IN_MS });
  useHardwareBackHandler(() => {
    onClose?.();
    return true;
  });

  const pages = PAGES.filter(({ list }) => lists[list].length > 0);
  const position = Math.max(
    pages.findIndex(({ type }) => type === chosen),
    0,
  );
  const { type, list, instruction, Icon, color, rowColor, button } = pages[position] ?? GREEN_PAGE;
  const next = pages[position + 1];
  return (
    <View style={styles.screen}>
      <Animated.View style={[styles.screen, { opacity }]}>
        <ScrollView contentContainerStyle={[styles.content, isLow && styles.highContent]} key={type}>
          <Text accessibilityRole="header" style={styles.title}>
            {TEXTS.ITEM_QC_DONE}
          </Text>
          <Text style={styles.subTitle}>{TEXTS.START_MOVING_UNITS_IN_THE_COLORED_AREAS}</Text>
          <ItemDetailsCard
            description={getFormattedSkuId(header.skuId)}
            freebieTag={header.isFreebieItem}
            hideMRP
            id="0"
            imgUrl={[header.imgUrl]}
            style={styles.card}
            title={header.name}
            weight={header.variant}
            wrapper={styles.cardTexts}
          />
          <View style={[styles.section, { borderColor: color }]}>
            <View style={[styles.band, { backgroundColor: color }]}>
              <Icon color={Colors.WHITE} height={32} width={32} />
              <Text style={styles.instruction}>{instruction}</Text>
            </View>
            {lists[list].map(({ mrpType, manufacturingDate, quantity, imgUrl }, row) => (
              <ThreeLinerWithLImgCard
                imgSource={imgUrl ? getCompressedCdnImageURL(imgUrl) : undefined}
                key={row}
                line1={`${mrpType} ${manufacturingDate}`}
                line3={quantity}
                style={{ backgroundColor: rowColor }}
                testId={`ThreeLinerWithImgCard ${row}`}
              />
            ))}
          </View>
        </ScrollView>
        <Button
          defaultColor={Colors.Orange}
          disabled={isLoading}
          disabledColor={Colors.Orange}
          isLoading={isLoading}
          onPress={next ? () => setChosen(next.type) : onSubmit}
          style={styles.button}
          title={button}
        />
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: Colors.DarkBlue, flex: 1 },
  content: { paddingHorizontal: 16, paddingTop: 32 },
  // For a low display, so that the units of the first row can be seen without scrolling.
  highContent: { paddingTop: 8 },
  title: { ...typographyStyles.size24TextBold, color: Colors.WHITE, textAlign: 'center' },
  subTitle: { ...typographyStyles.whiteTextNormal, marginBottom: 20, marginTop: 6, textAlign: 'center' },
  card: { paddingHorizontal: 12 },
  cardTexts: { height: 80 },
  section: { borderRadius: 12, borderStyle: 'dashed', borderWidth: 2, gap: 8, padding: 8 },
  band: { alignItems: 'center', borderRadius: 8, flexDirection: 'row', gap: 16, padding: 16 },
  instruction: { ...typographyStyles.boldWhiteTitle, flex: 1 },
  button: { margin: 16 },
});
