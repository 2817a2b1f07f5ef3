export {
  BottomConfirmationPrompt,
  BottomConfirmationPrompt as default,
} from './BottomConfirmationPrompt';
