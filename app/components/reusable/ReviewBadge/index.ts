export { ReviewBadge } from './ReviewBadge';
