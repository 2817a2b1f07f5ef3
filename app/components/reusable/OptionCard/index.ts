export { ITheme, OptionCard, OptionCard as default } from './OptionCard';
