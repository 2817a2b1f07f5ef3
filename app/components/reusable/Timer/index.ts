export { ETimerType, Timer, type TimerProps } from './Timer';
