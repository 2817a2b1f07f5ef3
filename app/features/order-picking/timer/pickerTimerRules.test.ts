import { getWidthPercentage } from '@/components/reusable/ProgressBarTimer/countdownRules';
import { getActionMsg, getBarColor } from './pickerTimerRules';

const GREEN = '#63B14B';
const RED = '#D92626';

it.each([
  // more time left than the whole
  [700, false, GREEN, 'Remaining time for picking all items'],
  [301, false, GREEN, 'Remaining time for picking all items'],
  [300, false, RED, 'Hurry! Pickup time is running out'],
  [300, true, GREEN, 'Well done! Pickup done on time'],
  [1, false, RED, 'Hurry! Pickup time is running out'],
  [0, false, RED, 'Time Over! Complete the item pickup quickly'],
  [0, true, RED, 'Hurry! Start the packaging process'],
])('%i of 600 seconds left, all picked: %s', (secondsLeft, isAllPicked, color, message) => {
  const percentage = getWidthPercentage(secondsLeft, 600);
  expect([getBarColor(percentage, isAllPicked), getActionMsg(percentage, isAllPicked)]).toEqual([
    color,
    message,
  ]);
});
