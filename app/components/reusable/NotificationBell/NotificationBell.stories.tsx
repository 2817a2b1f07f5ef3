import { View } from 'react-native';
import { Colors } from '@/components/theme/colors';
import { storiesOf } from '@/stories/registry';
import type { ArgStory, StoryDescriptor } from '@/stories/types';
import { ENotificationBellTheme, NotificationBell } from './NotificationBell';

const dark = { backgroundColor: Colors.DarkBlue, padding: 20 };

storiesOf('NotificationBell')
  .add('Default', () => (
    <View style={dark}>
      <NotificationBell notificationCount={23} />
    </View>
  ))
  .add('Light Theme', () => (
    <View style={dark}>
      <NotificationBell notificationCount={23} theme={ENotificationBellTheme.LIGHT} />
    </View>
  ));

export default { title: 'NotificationBell', component: NotificationBell } satisfies StoryDescriptor;

export const Default: ArgStory<typeof NotificationBell> = {
  args: { notificationCount: 23, theme: ENotificationBellTheme.DARK, extraStyle: { margin: 10 } },
};

export const Custom: ArgStory<typeof NotificationBell> = {
  args: { notificationCount: 6, theme: ENotificationBellTheme.DARK, extraStyle: { margin: 10 } },
};
