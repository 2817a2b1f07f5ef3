export { CircularProgressBar, CircularProgressBar as default } from './CircularProgressBar';
