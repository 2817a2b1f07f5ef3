export { Carousel, Carousel as default } from './Carousel';
