import { useState } from 'react';
import { Text, View } from 'react-native';
import { padding } from '@/components/theme/layout';
import { storiesOf } from '@/stories/registry';
import type { StoryDescriptor } from '@/stories/types';
import { FullPageModal } from './FullPageModal';

function FullPageModalStory() {
  const [isVisible, setVisible] = useState(false);
  return (
    <View style={{ flex: 1 }}>
      <Text accessibilityRole="button" onPress={() => setVisible(true)}>
        Open Modal
      </Text>
      <FullPageModal onClose={() => setVisible(false)} showCloseOption visible={isVisible}>
        <View style={padding(20)}>
          <Text>This is the content of the modal.</Text>
        </View>
      </FullPageModal>
    </View>
  );
}

storiesOf('FullPageModal').add('Visible with Close Option', () => <FullPageModalStory />);

export default { title: 'FullPageModal', component: FullPageModal } satisfies StoryDescriptor;
