import { storiesOf } from '@/stories/registry';
import type { ArgStory, StoryDescriptor } from '@/stories/types';
import { Paginator } from './Paginator';

storiesOf('Paginator').add('Default', () => <Paginator itemsLength={5} selectedIndex={2} />);

export default { title: 'Paginator', component: Paginator } satisfies StoryDescriptor;

export const Custom: ArgStory<typeof Paginator> = { args: { itemsLength: 5, selectedIndex: 0 } };
