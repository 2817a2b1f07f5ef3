export { ItemCardBackground, ItemCardBackground as default } from './ItemCardBackground';
