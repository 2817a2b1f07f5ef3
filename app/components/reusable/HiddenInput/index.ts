export { HiddenInput, HiddenInputWithoutDebounce } from './HiddenInput';
