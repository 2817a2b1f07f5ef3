export { ChooseVariant, ChooseVariant as default } from './ChooseVariant';
