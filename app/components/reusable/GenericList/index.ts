export { GenericList, GenericList as default } from './GenericList';
