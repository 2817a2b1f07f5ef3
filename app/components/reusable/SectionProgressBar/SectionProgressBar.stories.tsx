import { View } from 'react-native';
import { COLOR_TOKENS } from '@/components/theme/colors';
import { SectionProgressBar } from '@/features/picking-home/performance/SectionProgressBar';
import { storiesOf } from '@/stories/registry';
import type { ArgStory, StoryDescriptor } from '@/stories/types';

const args = {
  currentValue: 2300,
  maxValue: 4000,
  pointers: [
    { value: 1000, label: '1000' },
    { value: 2000, label: '2000' },
  ],
};

storiesOf('SectionProgressBar').add('Default', () => (
  <View style={{ paddingTop: 30 }}>
    <SectionProgressBar {...args} />
  </View>
));

export default { title: 'SectionProgressBar', component: SectionProgressBar } satisfies StoryDescriptor;

export const Custom: ArgStory<typeof SectionProgressBar> = {
  args: {
    ...args,
    progressBarColor: COLOR_TOKENS.COMMS.WARNING,
    target: { value: 3000, label: '3000', customElm: <View /> },
  },
};
