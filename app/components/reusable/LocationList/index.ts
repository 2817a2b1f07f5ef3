export {
  LocationList,
  LocationList as default,
  type LocationListEntry,
  LocationListItem,
  type LocationLook,
  LocationTimeline,
} from './LocationList';
