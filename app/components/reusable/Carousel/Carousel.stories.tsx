import { Text } from 'react-native';
import { ResourceURL } from '@/core/texts/resources';
import { HANDOVER_SLOT_TEXTS } from '@/features/order-completion/texts';
import { storiesOf } from '@/stories/registry';
import type { ArgStory, StoryDescriptor } from '@/stories/types';
import { Carousel } from './Carousel';

const caption = (step: string, text: string) => () => (
  <Text>
    <Text>{`${step}: `}</Text>
    {text}
  </Text>
);

const slideImages = [
  {
    imageUrl: ResourceURL.HANDOVER_SLOT_ONBOARDING_STEP_1_IMAGE,
    textElm: caption(HANDOVER_SLOT_TEXTS.SCAN, HANDOVER_SLOT_TEXTS.STEP_1_TEXT),
  },
  {
    imageUrl: ResourceURL.HANDOVER_SLOT_ONBOARDING_STEP_2_IMAGE,
    textElm: caption(HANDOVER_SLOT_TEXTS.PLACE, HANDOVER_SLOT_TEXTS.STEP_2_TEXT),
  },
  {
    imageUrl: ResourceURL.HANDOVER_SLOT_ONBOARDING_STEP_3_IMAGE,
    textElm: caption(HANDOVER_SLOT_TEXTS.MARK, HANDOVER_SLOT_TEXTS.STEP_3_TEXT),
  },
];

storiesOf('Carousel').add('Default', () => <Carousel slideImages={slideImages} />);

export default { title: 'Carousel', component: Carousel } satisfies StoryDescriptor;

export const Custom: ArgStory<typeof Carousel> = { args: { slideImages } };
