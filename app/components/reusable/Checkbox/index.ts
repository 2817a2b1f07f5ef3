export { Checkbox, Checkbox as default } from './Checkbox';
