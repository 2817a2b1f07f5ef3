export { Stepper, Stepper as default } from './Stepper';
