export { Tag, Tag as default } from './Tag';
