export { ETimerType, Timer } from './Timer';
