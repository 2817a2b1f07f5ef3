export { DotsMenu } from './DotsMenu';
