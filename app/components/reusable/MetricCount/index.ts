export { MetricCount, MetricCount as default, type MetricCountProps } from './MetricCount';
