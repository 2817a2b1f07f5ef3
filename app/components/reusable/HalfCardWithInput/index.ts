export { HalfCardWithInput, HalfCardWithInput as default } from './HalfCardWithInput';
