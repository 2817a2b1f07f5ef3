import { useEffect } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { CachedImage } from '@/components/reusable/CachedImage';
import { Colors } from '@/components/theme/colors';
import { Fonts } from '@/components/theme/fonts';
import { recordGTMEvent } from '@/core/logging/analyticsEvents';
import {
  EventNames,
  Keys,
  ObjectNames,
  ScreenNamesForInstrumentation,
} from '@/core/logging/analyticsVocabulary';
import { useNavigationWrapper, useRouteWrapper } from '@/core/navigation/navigationService';
import { useScreenTimeout } from '@/core/navigation/screenFocus';
import { ScreenNames } from '@/core/navigation/screenNames';
import { useSelectorWrapper } from '@/core/store/storeHooks';
import { getCdnImageURL, ResourceURL } from '@/core/texts/resources';
import { TEXTS } from '@/core/texts/texts';
import { shortOrderNumber } from '../handoverRules';

const SHOWN_MS = 1000;
const { BAGS_LABEL, ORDER } = TEXTS.HANDOVER_FLOW;

/** Shows for a moment that a handover is done, then the handler can begin the next one. */
export function HandoverSuccessScreen() {
  const { orderId, noOfBags } = useRouteWrapper<typeof ScreenNames.HANDOVER_SUCCESS_SCREEN>().params;
  const navigation = useNavigationWrapper();
  const user = useSelectorWrapper(({ Auth }) => Auth.user);

  useEffect(() => {
    if (!user) return;
    recordGTMEvent(
      {
        [Keys.SCREEN_NAME]: ScreenNamesForInstrumentation.HANDLER_SUCCESS_SCREEN,
        [Keys.OBJECT_NAME]: ObjectNames.SELECT_TASK_TYPE,
        [Keys.EVENT]: EventNames.IMPRESSION,
      },
      user,
    );
  }, [user]);

  // The handler's screens alone: others may lie below them.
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
