export { ProgressBarTimer, type ProgressBarTimerProps, type TimerHandle } from './ProgressBarTimer';
