export { BarcodeEnterModal, BarcodeEnterModal as default } from './BarcodeEnterModal';
