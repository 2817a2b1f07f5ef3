import { Text } from 'react-native';
import { CachedImage } from '@/components/reusable/CachedImage';
import { ReusableButton } from '@/components/reusable/ReusableButton';
import { Colors } from '@/components/theme/colors';
import { getCdnImageURL, ResourceURL } from '@/core/texts/resources';
import { PICKING_TEST_IDS } from '@/orders/testIds';
import { PICKING_TEXTS } from '@/orders/texts';
import { LinearGradient } from '@/platform/LinearGradient';
import { styles } from './impressions.styles';

const TEST_IDS = PICKING_TEST_IDS.LOGIN_HOURS_COMPLETE_IMPRESSION;
const [GREAT_JOB, LOGIN_HOURS, TODAY] = PICKING_TEXTS.LOGIN_HOURS_COMPLETED_GREET_MSG;

export const LoginHoursCompleteImpression = ({ onClose }: { onClose: () => void }) => (
  <LinearGradient
    colors={[Colors.BLACK, Colors.DarkBlue]}
    end={{ x: 0, y: 0.8 }}
    start={{ x: 0, y: 0 }}
    style={styles.cover}
    testID={TEST_IDS.MAIN}
  >
    <Text style={styles.title}>{PICKING_TEXTS.WOHOOO}</Text>
    <CachedImage
      resizeMode="contain"
      style={styles.picture}
      url={getCdnImageURL(ResourceURL.PICKER_DAILY_HOURS_COMPLETION)}
    />
    <Text style={styles.message}>
      {GREAT_JOB}
      <Text style={styles.heavy}>{LOGIN_HOURS}</Text>
      {TODAY}
    </Text>
    <ReusableButton
      backgroundColor={Colors.BRAND_SUCCESS}
      customStyles={styles.keepMoving}
      onPress={onClose}
      testId={TEST_IDS.CLOSE}
      title={PICKING_TEXTS.KEEP_MOVING}
    />
  </LinearGradient>
);
