import { useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { BottomSheet } from '@/components/reusable/BottomSheet';
import { CHOOSE_VARIANT_TEXTS } from '@/components/reusable/ChooseVariant/ChooseVariant.texts';
import { ConfirmFooter } from '@/components/reusable/ConfirmFooter';
import { HeldForm } from '@/components/reusable/HeldForm';
import { ItemsList } from '@/components/reusable/ItemList';
import { TEST_IDS } from '@/components/reusable/testIds';
import { COLOR_TOKENS } from '@/components/theme/colors';
import { headerH5Font } from '@/components/theme/typography';
import { EMPTY_STRING } from '@/core/texts/texts';
import { RTVSmallCard } from '../components/RTVSmallCard';
import { BACKDROP_SHADOW_ARRAY } from '../constants';
import { getLocationTextArray } from '../rtvRules';
import { RTV_TEXTS } from '../texts';
import { ActionNames, type RTVVariantLocation } from '../types';

const TEST_ID = TEST_IDS.CHOOSE_VARIANT;
const HEIGHT = 440;
const NONE = -1;

export type OnTaskChosen = (taskId: string, actionName: ActionNames, locationId?: string) => void;

interface ChooseLocationProps {
  height?: number;
  customTitle?: string;
  onClose: () => void;
  locations?: RTVVariantLocation[];
  onSubmit: OnTaskChosen;
  isLoading: boolean;
}

/** Asks at which of its locations the worker has found an item. */
export function ChooseLocation({
  height = HEIGHT,
  customTitle = RTV_TEXTS.JOB_DETAILS_SCREEN.MULTIPLE_LOCATION_TITLE,
  onClose,
  locations = [],
  onSubmit,
  isLoading,
}: ChooseLocationProps) {
  const [chosen, setChosen] = useState(NONE);
  const location = locations[chosen];
  return (
    <BottomSheet
      containerStyles={styles.panel}
      customBackdropColorConfig={BACKDROP_SHADOW_ARRAY}
      hideDagger
      maxHeight={height}
      onClose={onClose}
      onExpand
    >
      <View style={styles.head}>
        <RTVSmallCard locations={locations} />
        <Text accessibilityRole="header" style={styles.title}>
          {customTitle}
        </Text>
      </View>
      <ScrollView
        contentContainerStyle={styles.listContent}
        persistentScrollbar
        style={styles.list}
        testID={TEST_ID.SCROLL}
      >
        <HeldForm isSending={isLoading}>
          <ItemsList onPress={setChosen} selectedIndex={chosen} texts={getLocationTextArray(locations)} />
        </HeldForm>
      </ScrollView>
      <ConfirmFooter
        back={{ onPress: onClose, testId: TEST_ID.GO_BACK, title: CHOOSE_VARIANT_TEXTS.GO_BACK }}
        cannotConfirm={!location || isLoading}
        confirm={{
          isLoading,
          onPress: () =>
            onSubmit(
              location?.tasks[0]?.task_id ?? EMPTY_STRING,
              ActionNames.SELECT_LOCATION,
              location?.location_id,
            ),
          testId: TEST_ID.CONFIRM,
          title: RTV_TEXTS.INPUT_SCREEN.SELECT_LOCATION,
        }}
        style={styles.footer}
      />
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  panel: { borderTopLeftRadius: 24, borderTopRightRadius: 24 },
  head: { gap: 12, padding: 16, paddingBottom: 12 },
  title: headerH5Font(COLOR_TOKENS.TEXTS.HIGHEST_EMPHASIS),
  list: { flexGrow: 0, flexShrink: 1 },
  listContent: { paddingBottom: 8, paddingHorizontal: 16, paddingTop: 4 },
  footer: { paddingBottom: 24, paddingHorizontal: 16, paddingTop: 12 },
});

export { ChooseLocation as RTVChooseLocation };
