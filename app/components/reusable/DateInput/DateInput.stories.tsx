import { useState } from 'react';
import { getFormattedExpDate } from '@/core/utils/dateUtils';
import { storiesOf } from '@/stories/registry';
import type { ArgStory, StoryDescriptor } from '@/stories/types';
import { DateInput } from './DateInput';

const LABEL = 'Select a Date';
const loadedAt = new Date();

function EnabledDateInput() {
  const [date, setDate] = useState(() => new Date());
  const [isOpen, setOpen] = useState(false);
  return (
    <DateInput
      date={date}
      label={LABEL}
      onDateChange={(_event, chosen) => {
        setOpen(false);
        if (chosen) setDate(chosen);
      }}
      onPress={() => setOpen(true)}
      show={isOpen}
      value={getFormattedExpDate(date)}
    />
  );
}

storiesOf('DateInput')
  .add('Enabled', () => <EnabledDateInput />)
  .add('Disabled', () => (
    <DateInput
      blurInputColor="#666666"
      date={new Date()}
      disabled
      label={LABEL}
      labelColor="#999999"
      value={getFormattedExpDate(new Date())}
    />
  ));

export default { title: 'DateInput', component: DateInput } satisfies StoryDescriptor;

export const Custom: ArgStory<typeof DateInput> = {
  args: {
    label: LABEL,
    date: loadedAt,
    value: getFormattedExpDate(loadedAt),
    show: false,
    disabled: false,
    blurInputColor: 'red',
    labelColor: 'red',
    onPress: () => {},
  },
};
