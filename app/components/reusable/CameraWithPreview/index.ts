export { CameraWithPreview, CameraWithPreview as default } from './CameraWithPreview';
