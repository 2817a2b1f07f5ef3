import { Text } from 'react-native';
import { Colors } from '@/components/theme/colors';
import type { ArgStory, StoryDescriptor } from '@/stories/types';
import { LocationList } from './LocationList';

export default { title: 'LocationList', component: LocationList } satisfies StoryDescriptor;

const args = {
  list: ['A-5-X', 'B-2-C', 'C-4-U'].map((locationId, index) => ({
    locationId,
    children: (
      <Text style={{ color: Colors.ORANGE_PALETTE.ACCENT_BUTTON }}>
        {`Some content for Location ${index + 1}`}
      </Text>
    ),
  })),
  locationTitleStyles: { color: 'black' },
};

type Story = ArgStory<typeof LocationList>;

export const Default: Story = { args };

export const With_Selected_Item: Story = { args: { ...args, selectedItemIndex: 0 } };

export const Custom: Story = {
  args: {
    ...args,
    selectedItemIndex: 0,
    color: 'green',
    lineColor: 'blue',
    selectedItemBorderColor: 'red',
  },
};
