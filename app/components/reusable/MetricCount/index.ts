export { MetricCount, MetricCount as default } from './MetricCount';
