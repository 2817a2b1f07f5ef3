import type { ReactNode } from 'react';
import {
  Animated,
  StatusBar,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  TouchableOpacity,
  View,
} from 'react-native';
import { Colors } from '@/components/theme/colors';
import { Fonts } from '@/components/theme/fonts';
import { useStatusBarGround } from '@/components/theme/LightStatusBar';
import { LinearGradient } from '@/platform/LinearGradient';
import { changeTopBarBgColor } from './stressRules';
import { EStressHandlerSeverity, gradientArray, type PodStressData } from './stressTypes';

interface AlertTopBarProps {
  severity: PodStressData['severity'];
  /** Instead of the colour of the severity. */
  backgroundColor?: Animated.AnimatedInterpolation<string>;
  /** The figures. */
  children: ReactNode;
  /** Absent for a manager who cannot work in the role that is needed. */
  onHelp?: () => void;
  helpTitle: string;
  helpTextStyle?: StyleProp<TextStyle>;
  /** Shown when the alert is over. */
  reliefText: string;
  reliefTextStyle?: StyleProp<TextStyle>;
  testIds: { container: string; help: string; relief: string };
}

/** The look of a stress alert above every screen. Its colour reaches up behind the device's status bar. */
export function AlertTopBar({ severity, testIds, ...props }: AlertTopBarProps) {
  const color = changeTopBarBgColor(severity);
  const screenGround = useStatusBarGround();
  const backgroundColor = props.backgroundColor ?? color;
  const isHighOrMedium =
    severity === EStressHandlerSeverity.HIGH || severity === EStressHandlerSeverity.MEDIUM;
  return (
    <View>
      {/* The status bar mounted last counts, so this one is mounted anew after a screen has set its own. */}
      <StatusBar key={screenGround} animated backgroundColor={color} barStyle="light-content" />
      <Animated.View style={[styles.behindStatusBar, { backgroundColor }]} />
      {isHighOrMedium && (
        <Animated.View
          accessibilityRole="alert"
          style={[styles.bar, { backgroundColor }]}
          testID={testIds.container}
        >
          {props.children}
          {props.onHelp && (
            <TouchableOpacity
              accessibilityRole="button"
              hitSlop={8}
              onPress={props.onHelp}
              style={styles.help}
              testID={testIds.help}
            >
              <Text style={[styles.helpText, props.helpTextStyle]}>{props.helpTitle}</Text>
            </TouchableOpacity>
          )}
        </Animated.View>
      )}
      {severity === EStressHandlerSeverity.LOW && (
        <LinearGradient colors={gradientArray} style={styles.relief} testID={testIds.relief}>
          <Text style={[styles.reliefText, props.reliefTextStyle]}>{props.reliefText}</Text>
        </LinearGradient>
      )}
    </View>
  );
}

const STATUS_BAR_SPACE = 100;
/** The same in every state, so that the screens below don't jump. */
const BAR_HEIGHT = 46;

const styles = StyleSheet.create({
  behindStatusBar: {
    height: STATUS_BAR_SPACE,
    left: 0,
    position: 'absolute',
    right: 0,
    top: -STATUS_BAR_SPACE,
  },
  bar: {
    alignItems: 'center',
    flexDirection: 'row',
    gap: 8,
    justifyContent: 'space-between',
    minHeight: BAR_HEIGHT,
    paddingHorizontal: 7,
    paddingVertical: 8,
  },
  help: {
    backgroundColor: Colors.TRANSPARENT_BLUE_BACKGROUND_LOW,
    borderRadius: 5,
    paddingHorizontal: 10,
    paddingVertical: 6,
  },
  helpText: { color: Colors.WHITE, fontFamily: Fonts.SemiBold, fontSize: Fonts.Size.Normal },
  relief: { alignItems: 'center', justifyContent: 'center', minHeight: BAR_HEIGHT, paddingHorizontal: 7 },
  reliefText: { color: Colors.WHITE, fontFamily: Fonts.Bold, fontSize: 15, textAlign: 'center' },
});
