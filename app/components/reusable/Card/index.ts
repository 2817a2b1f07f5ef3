export { Card, Card as default } from './Card';
