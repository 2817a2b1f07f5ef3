export { AwaitedData, AwaitedData as default } from './AwaitedData';
