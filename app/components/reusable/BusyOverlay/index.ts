export { BusyOverlay } from './BusyOverlay';
