export { SHUFFLE_KEYBOARD_HEIGHT, ShuffleKeyboard, ShuffleKeyboard as default } from './ShuffleKeyboard';
