import { StyleSheet, View } from 'react-native';
import { ActionType, HeaderBarCustom2 } from '@/components/reusable/HeaderBarCustom2';
import { Button } from '@/components/theme/Button';
import { Colors } from '@/components/theme/colors';
import { typographyStyles } from '@/components/theme/typography';
import { ScreenTitleNames } from '@/core/navigation/screenNames';
import { TEXTS } from '@/core/texts/texts';
import { ItemListWithLocation } from '@/task-service/components/ItemListWithLocation';
import { useStartPutAwayController } from './useStartPutAwayController';

/** What a put-away task holds, bin by bin, before the loader takes it. */
export function StartPutAwayScreen() {
  const { totalUnit, groups, hasOngoingTask, isLoading, start, leave } = useStartPutAwayController();
  return (
    <View style={styles.screen}>
      <HeaderBarCustom2
        action1Type={ActionType.BACK}
        onAction1={leave}
        subTitle={totalUnit}
        title={ScreenTitleNames.START_PUT_AWAY}
      />
      <View style={styles.list}>
        <ItemListWithLocation
          customItemCardSpacing={styles.card}
          scannedItemsByLocationId={groups}
          showCircleWithLocationId
        />
      </View>
      <Button
        defaultColor={Colors.Orange}
        disabled={hasOngoingTask || isLoading}
        isLoading={isLoading}
        onPress={start}
        style={styles.button}
        textStyle={!hasOngoingTask && typographyStyles.uppercase}
        title={TEXTS.START_PUT_AWAY}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: Colors.DarkBlue, flex: 1 },
  list: { flex: 1, paddingHorizontal: 16, paddingTop: 12 },
  card: { paddingHorizontal: 12 },
  button: { borderRadius: 0, minHeight: 58 },
});
