export { LocationList, LocationList as default, type LocationListEntry } from './LocationList';
