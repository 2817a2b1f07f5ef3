export { TaskSplashScreen } from './TaskSplashScreen';
