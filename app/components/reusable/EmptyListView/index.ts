export { EmptyListView, EmptyListView as default } from './EmptyListView';
