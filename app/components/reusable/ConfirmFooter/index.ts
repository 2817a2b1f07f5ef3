export { ConfirmFooter } from './ConfirmFooter';
