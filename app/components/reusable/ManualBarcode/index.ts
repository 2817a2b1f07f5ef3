export { ManualBarcode } from './ManualBarcode';
