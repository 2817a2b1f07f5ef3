export { ItemDetailsCard, type ItemDetailsCardProps } from './ItemDetailsCard';
