export { StaticCarousel, StaticCarousel as default } from './StaticCarousel';
