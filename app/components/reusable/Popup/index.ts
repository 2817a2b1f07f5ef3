export { Popup, Popup as default } from './Popup';
