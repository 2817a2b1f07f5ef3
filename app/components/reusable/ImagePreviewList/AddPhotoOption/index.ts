export { AddPhotoOption, AddPhotoOption as default } from './AddPhotoOption';
