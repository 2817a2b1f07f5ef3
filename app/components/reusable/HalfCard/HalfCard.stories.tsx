import { Text, View } from 'react-native';
import { ButtonSize } from '@/components/reusable/ReusableButton/ReusableButton';
import { openAlert } from '@/stories/alert';
import { storiesOf } from '@/stories/registry';
import type { StoryDescriptor } from '@/stories/types';
import { HalfCard } from './HalfCard';

const firstCta = { title: 'Button 1', onPress: () => openAlert('Button 1 clicked') };
const secondCta = { title: 'Button 2', onPress: () => openAlert('Button 2 clicked') };

storiesOf('HalfCard')
  .add('Default', () => <HalfCard firstCta={firstCta} title="Default HalfCard" />)
  .add('With Subtitle', () => (
    <HalfCard firstCta={firstCta} subTitle="Subtitle Text" title="HalfCard with Subtitle" />
  ))
  .add('With Two Buttons', () => (
    <HalfCard firstCta={firstCta} secondCta={secondCta} title="HalfCard with Two Buttons" />
  ));

export default { title: 'HalfCard', component: HalfCard } satisfies StoryDescriptor;

export const Custom = {
  args: {
    title: 'Title Text',
    subTitle: 'Subtitle Text',
    titleStyle: {},
    subTitleStyle: {},
    firstCta,
    secondCta,
    children: (
      <View style={{ backgroundColor: 'grey', padding: 20 }}>
        <Text>Sample Children</Text>
      </View>
    ),
    buttonSize: ButtonSize.DEFAULT,
    enableShadow: false,
    hideHeader: false,
  },
};
