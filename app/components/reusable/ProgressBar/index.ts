export { ProgressBar, ProgressBar as default } from './ProgressBar';
