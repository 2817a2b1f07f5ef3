export { RadioMark, RadioMark as default } from './RadioMark';
