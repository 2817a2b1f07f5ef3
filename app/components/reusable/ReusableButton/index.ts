export {
  ButtonSize,
  ButtonType,
  greyedOut,
  ReusableButton,
  ReusableButton as default,
} from './ReusableButton';
