import { Text, View } from 'react-native';
import { Button } from '@/components/theme/Button';
import { Colors } from '@/components/theme/colors';
import { format } from '@/core/utils/stringUtils';
import { ORDER_SUMMARY_TEST_IDS as TEST_IDS } from '../../testIds';
import { ORDER_SUMMARY_TEXTS } from '../../texts';
import type { DialogActions } from '../types';
import { styles } from './dialogs.styles';

const { HANDOVER_PREISHABLE_ITEMS, PLACED_IN_HOLE } = ORDER_SUMMARY_TEXTS;

interface ShowPigeonHoleProps extends Pick<DialogActions, 'onPlaceOrderInPigeonHole'> {
  pigeonHoleNumber?: string;
}

/** Says where to place an order that is ready for delivery. */
export const ShowPigeonHole = ({ pigeonHoleNumber, onPlaceOrderInPigeonHole }: ShowPigeonHoleProps) => (
  <View style={[styles.dialog, styles.centred]} testID={TEST_IDS.SHOW_PIGEON_HOLE}>
    <Text style={styles.instruction}>{HANDOVER_PREISHABLE_ITEMS}</Text>
    <Text style={styles.badge}>{pigeonHoleNumber}</Text>
    <Button
      defaultColor={Colors.Orange}
      onPress={onPlaceOrderInPigeonHole}
      style={styles.wide}
      title={format(PLACED_IN_HOLE, pigeonHoleNumber)}
    />
  </View>
);
