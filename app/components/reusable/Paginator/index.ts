export { Paginator, Paginator as default } from './Paginator';
