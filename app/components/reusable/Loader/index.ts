export { Loader, Loader as default } from './Loader';
