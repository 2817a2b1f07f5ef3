export { ErrorModal, ErrorModal as default } from './ErrorModal';
