export { HalfCard, HalfCard as GenericHalfCard, HalfCard as default } from './HalfCard';
