import { useState } from 'react';
import { openAlert } from '@/stories/alert';
import { storiesOf } from '@/stories/registry';
import type { ArgStory, StoryDescriptor } from '@/stories/types';
import { HalfCardWithInput } from './HalfCardWithInput';

const args = {
  show: true,
  title: 'Enter Information',
  subTitle: 'Optional subtitle',
  inputLabel: 'Input Label',
  buttonCtaText: 'Submit',
  disableCta: false,
  isLoading: false,
  forceShowInputDescription: false,
  keyboardType: 'default' as const,
  onClose: () => openAlert('Close clicked'),
  onSubmit: () => openAlert('Submit clicked'),
};

function HalfCardWithInputStory() {
  const [text, setText] = useState('');
  return <HalfCardWithInput {...args} onChange={setText} onClear={() => setText('')} value={text} />;
}

storiesOf('HalfCardWithInput').add('Default', () => <HalfCardWithInputStory />);

export default { title: 'HalfCardWithInput', component: HalfCardWithInput } satisfies StoryDescriptor;

export const Custom: ArgStory<typeof HalfCardWithInput> = {
  args: { ...args, value: '222', forceShowInputDescription: true, inputDesc: 'Description' },
};
