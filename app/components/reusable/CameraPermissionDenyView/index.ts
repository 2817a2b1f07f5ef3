export { CameraPermissionDenyView } from './CameraPermissionDenyView';
