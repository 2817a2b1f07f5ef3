export { ActionType, HeaderBarCustom2, HeaderBarCustom2 as default } from './HeaderBarCustom2';
