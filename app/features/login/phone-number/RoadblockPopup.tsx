import { useState } from 'react';
import { Text, TouchableOpacity, View } from 'react-native';
import { COLOR_TOKENS } from '@/components/theme/colors';
import { WarningTriangleIcon } from '@/components/theme/icons';
import { useHardwareBackHandler } from '@/core/navigation/useHardwareBackHandler';
import { useTimeout } from '@/core/utils/timerHooks';
import { BUTTON_ENABLE_TIMOUT } from '../constants';
import { LOGIN_TEST_IDS } from '../testIds';
import { TEXTS } from '../texts';
import { styles } from './RoadblockPopup.styles';
import { TrainingAppCode } from './TrainingAppCode';

interface RoadblockPopupProps {
  noOfCoursePending: number;
  onPress: () => void;
}

/** Stops a worker whose compulsory training is unfinished. It stays long enough to be read. */
export function RoadblockPopup({ noOfCoursePending, onPress }: RoadblockPopupProps) {
  const [canLeave, setCanLeave] = useState(false);
  useTimeout(() => setCanLeave(true), BUTTON_ENABLE_TIMOUT);
  useHardwareBackHandler(() => true);

  return (
    <View style={styles.screen} testID={LOGIN_TEST_IDS.ROADBLOCK_POPUP.MAIN}>
      <View style={styles.warning}>
        <WarningTriangleIcon color={COLOR_TOKENS.SECONDARY.RED_1} height={16} width={16} />
        <Text style={styles.warningText}>{TEXTS.LOGIN_IS_TEMP_RESTRICTED}</Text>
      </View>
      <View style={styles.card}>
        <View style={styles.upper}>
          <Text style={styles.title}>{TEXTS.MODULES_PENDING}</Text>
          <Text style={styles.text}>{TEXTS.PLEASE_COMPLETE_MODULES}</Text>
        </View>
        <View style={styles.lower}>
          <TrainingAppCode />
          <Text style={styles.text}>
            {`${TEXTS.SCAN_QR_CODE_TO_LOGIN_MAVLO_APP} `}
            <Text style={styles.app}>{TEXTS.MAVLO_APP}</Text>
          </Text>
        </View>
        <View style={styles.circle}>
          <Text style={styles.count}>{noOfCoursePending}</Text>
        </View>
      </View>
      {canLeave && (
        <TouchableOpacity
          accessibilityRole="button"
          onPress={onPress}
          style={styles.button}
          testID={LOGIN_TEST_IDS.ROADBLOCK_POPUP.CTA}
        >
          <Text style={styles.buttonText}>{TEXTS.GO_BACK_TO_LOGIN_SCREEN}</Text>
        </TouchableOpacity>
      )}
    </View>
  );
}
