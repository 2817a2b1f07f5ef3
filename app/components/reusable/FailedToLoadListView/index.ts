export { FailedToLoadListView, FailedToLoadListView as default } from './FailedToLoadListView';
