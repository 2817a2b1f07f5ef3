import { Text, View } from 'react-native';
import { elevate } from '@/components/theme/layout';
import { storiesOf } from '@/stories/registry';
import type { ArgStory, StoryDescriptor } from '@/stories/types';
import { Card } from './Card';

storiesOf('Card').add('Default', () => (
  <Card style={elevate(6)}>
    <View style={{ padding: 50 }}>
      <Text>Sample Card with shadow</Text>
    </View>
  </Card>
));

export default { title: 'Card', component: Card } satisfies StoryDescriptor;

export const Custom: ArgStory<typeof Card> = {
  args: {
    children: (
      <View style={{ padding: 50 }}>
        <Text>Sample Children</Text>
      </View>
    ),
  },
};
