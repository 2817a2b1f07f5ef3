export { ItemCard, ItemCard as default } from './ItemCard';
