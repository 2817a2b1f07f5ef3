export { PinchableImage as default, PinchableImage as PinchToZoom, PinchableImage } from './PinchableImage';
