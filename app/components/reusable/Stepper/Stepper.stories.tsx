import { View } from 'react-native';
import { Colors } from '@/components/theme/colors';
import { CurrentStepIcon } from '@/components/theme/icons';
import type { ArgStory, StoryDescriptor } from '@/stories/types';
import { Stepper } from './Stepper';

export default { title: 'Stepper', component: Stepper } satisfies StoryDescriptor;

const items = ['Step 1', 'Step 2', 'Step 3'];

export const Default = () => (
  <View style={{ backgroundColor: Colors.DarkBlue, padding: 10 }}>
    <Stepper activeStep={1} items={items} />
  </View>
);

export const Custom: ArgStory<typeof Stepper> = {
  args: { items, activeStep: 1, showActiveStepIcon: true, ActiveStepIcon: CurrentStepIcon },
};
