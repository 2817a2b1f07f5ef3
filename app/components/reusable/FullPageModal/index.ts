export { FullPageModal, FullPageModal as default } from './FullPageModal';
