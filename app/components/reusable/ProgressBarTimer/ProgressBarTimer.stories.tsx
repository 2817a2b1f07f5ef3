import { Text } from 'react-native';
import { storiesOf } from '@/stories/registry';
import { ProgressBarTimer } from './ProgressBarTimer';

storiesOf('ProgressBarTimer').add('Default', () => (
  <ProgressBarTimer
    barColor={() => '#00FF00'}
    height={20}
    maxValue={100}
    remainingTimeInSec={50}
    renderInnerComponent={(percentage, secondsLeft) => (
      <Text>{`Progress: ${percentage}%, CountDown: ${secondsLeft}`}</Text>
    )}
  />
));
