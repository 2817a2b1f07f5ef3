export { ItemsList, ItemsList as default } from './ItemsList';
