export { RecyclerFlatList, RecyclerFlatList as default } from './RecyclerFlatList';
