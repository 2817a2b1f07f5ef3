export { QuantityInput, QuantityInput as default } from './QuantityInput';
