export { DateInput, DateInput as default } from './DateInput';
