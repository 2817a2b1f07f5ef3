export { ToggleSwitch, ToggleSwitch as default } from './ToggleSwitch';
