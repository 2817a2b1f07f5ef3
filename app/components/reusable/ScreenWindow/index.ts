export { ScreenWindow } from './ScreenWindow';
