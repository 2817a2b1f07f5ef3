import { Text } from 'react-native';
import { ReusableButton } from '@/components/reusable/ReusableButton';
import { Colors } from '@/components/theme/colors';
import { replaceWithParam } from '@/core/utils/stringUtils';
import { PICKING_TEST_IDS } from '@/orders/testIds';
import { PICKING_TEXTS } from '@/orders/texts';
import { LinearGradient } from '@/platform/LinearGradient';
import { TrophyIcon } from '../components/icons';
import { styles } from './impressions.styles';

const TEST_IDS = PICKING_TEST_IDS.ORDER_PROGRAM_UNLOCKED_IMPRESSION;
const { START, END } = Colors.IMPRESSION_PURPLE;

interface Props {
  name: string;
  /** What the order programme pays. */
  value: string;
  onClose: () => void;
}

export const OrderProgramUnlockedImpression = ({ name, value, onClose }: Props) => (
  <LinearGradient
    colors={[START, END]}
    end={{ x: 0, y: 0.8 }}
    start={{ x: 0, y: 0 }}
    style={styles.cover}
    testID={TEST_IDS.MAIN}
  >
    <Text style={styles.title}>{PICKING_TEXTS.ORDER_PROGRAM_UNLOCKED}</Text>
    <TrophyIcon style={styles.trophy} />
    <Text style={styles.value}>{value}</Text>
    <Text style={styles.message}>
      {name + replaceWithParam(PICKING_TEXTS.YOU_WILL_GET_ASSURED_INCENTIVE, value)}
    </Text>
    <ReusableButton
      customStyles={styles.yaay}
      onPress={onClose}
      testId={TEST_IDS.CLOSE}
      title={PICKING_TEXTS.YAAY}
    />
  </LinearGradient>
);
