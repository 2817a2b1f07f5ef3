import { openAlert } from '@/stories/alert';
import type { ArgStory, StoryDescriptor } from '@/stories/types';
import { Checkbox } from './Checkbox';

export default { title: 'Checkbox', component: Checkbox } satisfies StoryDescriptor;

type Story = ArgStory<typeof Checkbox>;

export const Default = () => <Checkbox checkBoxText="Example Checkbox" />;

export const CheckedByDefault: Story = {
  args: { checkBoxText: 'Checked by Default', isDefaultChecked: true },
};

export const WithWrapperStyle: Story = {
  args: { checkBoxText: 'Wrapper Style', wrapperStyle: { marginHorizontal: 20, marginVertical: 10 } },
};

export const WithUncheckedViewStyle: Story = {
  args: {
    checkBoxText: 'Unchecked View Style',
    uncheckedViewStyle: { borderColor: 'red', borderRadius: 5, borderWidth: 2 },
  },
};

export const WithCustomTextStyle: Story = {
  args: {
    checkBoxText: 'Custom Text Style',
    checkBoxTextStyle: { color: 'green', fontSize: 16, marginLeft: 10 },
  },
};

export const WithCheckboxStateCallback: Story = {
  args: {
    checkBoxText: 'Callback Example',
    getCheckboxState: (isChecked) => openAlert(`Checkbox is checked: ${isChecked}`),
  },
};
