export { InsightViewCard, InsightViewCard as default } from './InsightViewCard';
