export { ENotificationBellTheme, NotificationBell, NotificationBell as default } from './NotificationBell';
