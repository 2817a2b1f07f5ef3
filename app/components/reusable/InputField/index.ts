export { InputField, InputField as default } from './InputField';
