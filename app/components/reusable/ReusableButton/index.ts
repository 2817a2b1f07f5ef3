export { ButtonSize, ButtonType, ReusableButton, ReusableButton as default } from './ReusableButton';
