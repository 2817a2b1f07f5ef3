import { View } from 'react-native';
import { Colors } from '@/components/theme/colors';
import { CurrentStepIcon } from '@/components/theme/icons';
import type { ArgStory, StoryDescriptor } from '@/stories/types';
import { Stepper, type StepperProps } from './Stepper';

/** The titles are white: steps stand on dark screens. */
const DarkStepper = (props: StepperProps) => (
  <View style={{ backgroundColor: Colors.DarkBlue, padding: 10 }}>
    <Stepper {...props} />
  </View>
);

export default { title: 'Stepper', component: DarkStepper } satisfies StoryDescriptor;

const items = ['Step 1', 'Step 2', 'Step 3'];

export const Default = () => <DarkStepper activeStep={1} items={items} />;

export const Custom: ArgStory<typeof Stepper> = {
  args: { items, activeStep: 1, showActiveStepIcon: true, ActiveStepIcon: CurrentStepIcon },
};
