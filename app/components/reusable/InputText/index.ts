export { InputText, InputText as default } from './InputText';
