export { InfoPanel, InfoPanel as default } from './InfoPanel';
