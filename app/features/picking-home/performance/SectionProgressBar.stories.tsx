import { View } from 'react-native';
import { COLOR_TOKENS } from '@/components/theme/colors';
import { storiesOf } from '@/stories/registry';
import type { ArgStory, StoryDescriptor } from '@/stories/types';
import { SectionProgressBar } from './SectionProgressBar';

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
