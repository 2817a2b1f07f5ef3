export { ErrorType, OKAlertModal, OKAlertModal as default } from './OKAlertModal';
