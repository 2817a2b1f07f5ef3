export { TaskCard, TaskCard as default } from './TaskCard';
