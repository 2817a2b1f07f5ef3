import { Text, View } from 'react-native';
import { batchDate, SAMPLE_IMAGE_ID } from '@/stories/samples';
import type { ArgStory, StoryDescriptor } from '@/stories/types';
import { ItemCardBackground } from './ItemCardBackground';

export default { title: 'ItemCardBackground', component: ItemCardBackground } satisfies StoryDescriptor;

const item = {
  itemImageUrl: SAMPLE_IMAGE_ID,
  itemTitle: 'Sample Item Title',
  shortDescription: 'Sample Item Description',
  itemQty: 5,
  itemVariant: '100 ml',
  itemMrp: '499',
  itemDate: batchDate('2023-10-30'),
};

export const Default: ArgStory<typeof ItemCardBackground> = {
  args: { ...item, onClose: () => {}, children: <View style={{ paddingTop: 40 }} /> },
};

export const Custom: ArgStory<typeof ItemCardBackground> = {
  args: {
    ...item,
    hideClose: false,
    itemCardHeaderStyles: { backgroundColor: 'lightblue' },
    children: (
      <View style={{ paddingTop: 40 }}>
        <Text>Sample Text</Text>
      </View>
    ),
  },
};
