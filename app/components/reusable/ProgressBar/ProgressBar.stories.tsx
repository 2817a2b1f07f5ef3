import { View } from 'react-native';
import { COLOR_TOKENS } from '@/components/theme/colors';
import { storiesOf } from '@/stories/registry';
import type { ArgStory, StoryDescriptor } from '@/stories/types';
import { ProgressBar } from './ProgressBar';

const day = {
  currentValue: 6,
  maxValue: 12,
  pointers: [
    { value: 0, label: 'Start' },
    { value: 4, label: '4 hrs' },
    { value: 8, label: '8 hrs' },
    { value: 12, label: '12 hrs' },
  ],
};

storiesOf('ProgressBar').add('Default', () => (
  <View style={{ paddingTop: 30 }}>
    <ProgressBar {...day} />
  </View>
));

export default { title: 'ProgressBar', component: ProgressBar } satisfies StoryDescriptor;

export const Custom: ArgStory<typeof ProgressBar> = {
  args: { ...day, progressBarColor: COLOR_TOKENS.COMMS.WARNING },
};
