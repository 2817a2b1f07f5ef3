export { DebouncedSearchBar, DebouncedSearchBar as default } from './DebouncedSearchBar';
