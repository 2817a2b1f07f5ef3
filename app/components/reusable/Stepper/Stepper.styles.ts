import { StyleSheet } from 'react-native';
import { Colors } from '@/components/theme/colors';
import { Fonts } from '@/components/theme/fonts';

export const STEPPER_TEST_IDS = {
  STEP_ITEM: 'stepItemTest',
  STEP_CHECK: 'stepCheck',
  STEP_COMPLETED: 'stepCompletedTest',
  STEP_ACTIVE: 'stepActive',
  STEP_TITLE: 'stepTitleTest',
};

const GAP = 25;
const line = { height: 2, overflow: 'hidden', position: 'absolute', top: 9 } as const;

export const styles = StyleSheet.create({
  scroll: { flexGrow: 0 },
  row: { flexGrow: 1, gap: GAP, justifyContent: 'center', paddingHorizontal: GAP },
  step: { alignItems: 'center', minWidth: 72 },
  lineBefore: { ...line, left: -GAP / 2, right: '50%' },
  lineAfter: { ...line, left: '50%', right: -GAP / 2, transform: [{ scaleX: -1 }] },
  circle: {
    alignItems: 'center',
    backgroundColor: Colors.DarkBlue,
    borderColor: Colors.GREY_9,
    borderRadius: 10,
    borderWidth: 2,
    height: 20,
    justifyContent: 'center',
    width: 20,
  },
  reachedCircle: { borderColor: Colors.WHITE },
  currentIcon: { left: -2, position: 'absolute', top: -2 },
  title: {
    color: Colors.WHITE,
    fontFamily: Fonts.Medium,
    fontSize: Fonts.Size.Large,
    marginTop: 8,
    opacity: 0.6,
    textAlign: 'center',
  },
  reachedTitle: { opacity: 1 },
  currentTitle: { color: Colors.YELLOW, opacity: 1 },
});
