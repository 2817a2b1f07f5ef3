import { View } from 'react-native';
import { storiesOf } from '@/stories/registry';
import { CircularProgressBar } from './CircularProgressBar';

storiesOf('CircularProgressBar').add('Default', () => (
  <View style={{ flexDirection: 'row', gap: 5 }}>
    {[0, 25, 50, 75, 100].map((percentage) => (
      <CircularProgressBar key={percentage} progressPercentage={percentage} />
    ))}
  </View>
));
