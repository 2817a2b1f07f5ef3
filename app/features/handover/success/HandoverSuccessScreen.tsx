import { StyleSheet, Text, View } from 'react-native';
import { CachedImage } from '@/components/reusable/CachedImage';
import { Colors } from '@/components/theme/colors';
import { Fonts } from '@/components/theme/fonts';
import { Defaults, ObjectNames, ScreenNamesForInstrumentation } from '@/core/logging/analyticsVocabulary';
import { createScreenEvents } from '@/core/logging/screenEvents';
import { useNavigationWrapper, useRouteWrapper } from '@/core/navigation/navigationService';
import { useScreenTimeout } from '@/core/navigation/screenFocus';
import { ScreenNames } from '@/core/navigation/screenNames';
import { getCdnImageURL, ResourceURL } from '@/core/texts/resources';
import { TEXTS } from '@/core/texts/texts';
import { useRunOnce } from '@/core/utils/timerHooks';
import { shortOrderNumber } from '../handoverRules';

const SHOWN_MS = 1000;
const { BAGS_LABEL, ORDER } = TEXTS.HANDOVER_FLOW;
const { logImpression } = createScreenEvents(
  ScreenNamesForInstrumentation.HANDLER_SUCCESS_SCREEN,
  Defaults.CONTEXT,
);

/** Shows for a moment that a handover is done, then the handler can begin the next one. */
export function HandoverSuccessScreen() {
  const { orderId, noOfBags } = useRouteWrapper<typeof ScreenNames.HANDOVER_SUCCESS_SCREEN>().params;
  const navigation = useNavigationWrapper();

  useRunOnce(() => logImpression(ObjectNames.SELECT_TASK_TYPE));

  // Resets the handler's navigator only, since the screens of another one may lie below it.
  useScreenTimeout(
    () => navigation.reset({ index: 0, routes: [{ name: ScreenNames.HANDLER_HOME_SCREEN }] }),
    SHOWN_MS,
  );

  return (
    <View style={styles.page}>
      <CachedImage
        resizeMode="cover"
        style={styles.picture}
        url={getCdnImageURL(ResourceURL.HANDOVER_SUCCESS)}
      />
      <View style={styles.card}>
        <Text style={styles.text}>
          {ORDER}
          <Text style={styles.value}>{`#${orderId ? shortOrderNumber(orderId) : '-'}`}</Text>
        </Text>
        <Text style={styles.text}>
          {BAGS_LABEL} <Text style={styles.value}>{`x${noOfBags || '-'}`}</Text>
        </Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { backgroundColor: Colors.PURPLE_PALETTE.SUCCESS_BG_PURPLE, flex: 1, justifyContent: 'center' },
  picture: { height: 180, marginBottom: 40, marginHorizontal: 20 },
  card: {
    borderColor: Colors.WHITE,
    borderRadius: 20,
    borderWidth: 1,
    flexDirection: 'row',
    justifyContent: 'space-between',
    marginHorizontal: 20,
    padding: 20,
  },
  text: { color: Colors.WHITE, fontFamily: Fonts.Regular, fontSize: Fonts.Size.X },
  value: { fontFamily: Fonts.Bold },
});
