import { ErrorType } from '@/components/reusable/OKAlertModal/OKAlertModal';
import { openAlert } from '@/stories/alert';
import { storiesOf } from '@/stories/registry';
import type { ArgStory, StoryDescriptor } from '@/stories/types';
import { ErrorModal } from './ErrorModal';

const args = {
  show: true,
  errorMessage: 'Error Message Title',
  errorDescription: 'Error Message Description',
  ctaText: 'Okay, got it!',
  errorType: ErrorType.WARNING,
  onClose: () => openAlert('CTA clicked'),
};

storiesOf('ErrorModal').add('Default', () => <ErrorModal {...args} />);

export default { title: 'ErrorModal', component: ErrorModal } satisfies StoryDescriptor;

export const Custom: ArgStory<typeof ErrorModal> = { args };
