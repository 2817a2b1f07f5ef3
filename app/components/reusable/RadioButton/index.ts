export { RadioButton, RadioButton as default } from './RadioButton';
