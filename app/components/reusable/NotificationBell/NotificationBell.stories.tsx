import { storiesOf } from '@/stories/registry';
import type { ArgStory, StoryDescriptor } from '@/stories/types';
import { ENotificationBellTheme, NotificationBell } from './NotificationBell';

storiesOf('NotificationBell')
  .add('Default', () => <NotificationBell notificationCount={23} />)
  .add('Light Theme', () => <NotificationBell notificationCount={23} theme={ENotificationBellTheme.LIGHT} />);

export default { title: 'NotificationBell', component: NotificationBell } satisfies StoryDescriptor;

export const Default: ArgStory<typeof NotificationBell> = {
  args: { notificationCount: 23, theme: ENotificationBellTheme.DARK },
};

export const Custom: ArgStory<typeof NotificationBell> = {
  args: { notificationCount: 6, theme: ENotificationBellTheme.DARK },
};
