export { InwardingErrorPopup, InwardingErrorPopup as default } from './InwardingErrorPopup';
