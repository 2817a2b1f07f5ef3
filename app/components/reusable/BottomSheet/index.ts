export { BottomSheet, BottomSheet as default } from './BottomSheet';
