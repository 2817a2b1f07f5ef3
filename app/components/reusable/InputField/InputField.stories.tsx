import { useState } from 'react';
import { storiesOf } from '@/stories/registry';
import type { ArgStory, StoryDescriptor } from '@/stories/types';
import { InputField } from './InputField';

const doNothing = () => {};

const common = {
  inputDescription: 'Input Description',
  keyboardType: 'default' as const,
  onFocus: doNothing,
  onBlur: doNothing,
};

const coloured = {
  ...common,
  inputColor: '#333333',
  blurInputColor: '#999999',
  labelColor: '#666666',
  labelActiveColor: '#FFA500',
  textInputMaxLength: 100,
  onChange: doNothing,
  onClear: doNothing,
};

function InputFieldStory() {
  const [text, setText] = useState('');
  return (
    <InputField
      {...common}
      label="Your Label"
      onChange={setText}
      onClear={() => setText('')}
      showFocus={false}
      value={text}
    />
  );
}

storiesOf('InputField')
  .add('Default', () => <InputFieldStory />)
  .add('Disabled', () => <InputField {...coloured} disabled label="Disabled Label" value="Disabled Input" />);

export default { title: 'InputField', component: InputField } satisfies StoryDescriptor;

export const Custom: ArgStory<typeof InputField> = {
  args: { ...coloured, value: 'Input', label: 'Label', showFocus: false, disabled: false },
};
