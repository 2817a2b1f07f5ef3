export { CameraModule, CameraModule as default } from './CameraModule';
