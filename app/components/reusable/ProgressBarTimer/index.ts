export { ProgressBarTimer, type TimerHandle } from './ProgressBarTimer';
