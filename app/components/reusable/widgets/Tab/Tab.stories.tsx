import { openAlert } from '@/stories/alert';
import { storiesOf } from '@/stories/registry';
import type { ArgStory, StoryDescriptor } from '@/stories/types';
import { Tab } from './Tab';

storiesOf('Tab').add('Default', () => (
  <Tab disabled={false} onTabClick={() => openAlert('Tab clicked')} subtitle="Subtitle" title="Tab Title" />
));

export default { title: 'Tab', component: Tab } satisfies StoryDescriptor;

export const Custom: ArgStory<typeof Tab> = {
  args: {
    title: 'Custom Title',
    subtitle: 'Custom Subtitle',
    disabled: false,
    titleStyle: { color: 'red' },
    subtitleStyle: { color: 'blue' },
    containerStyle: { backgroundColor: 'white' },
  },
};
