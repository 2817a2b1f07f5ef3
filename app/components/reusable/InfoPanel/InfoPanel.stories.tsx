import { View } from 'react-native';
import { InfoIcon } from '@/components/theme/icons';
import { storiesOf } from '@/stories/registry';
import type { ArgStory, StoryDescriptor } from '@/stories/types';
import { InfoPanel } from './InfoPanel';

storiesOf('InfoPanel').add('default', () => (
  <View style={{ padding: 20 }}>
    <InfoPanel description="This is a default info panel" InfoIcon={InfoIcon} />
  </View>
));

export default { title: 'InfoPanel', component: InfoPanel } satisfies StoryDescriptor;

export const Custom: ArgStory<typeof InfoPanel> = {
  args: {
    InfoIcon,
    description: 'Custom styles applied',
    iconSize: 24,
    customWrapperStyle: { backgroundColor: '#f0f0f0', padding: 30 },
    customTextStyle: { color: 'blue', fontSize: 16 },
    customIconStyle: { marginRight: 16 },
  },
};
