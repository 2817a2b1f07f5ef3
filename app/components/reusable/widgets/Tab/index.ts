export { Tab, Tab as default } from './Tab';
