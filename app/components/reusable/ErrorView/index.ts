export { ErrorView, ErrorView as default } from './ErrorView';
