export { JobCard } from './JobCard';
