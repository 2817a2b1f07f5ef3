export { SuccessPopup } from './SuccessPopup';
