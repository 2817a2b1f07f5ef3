import { useState } from 'react';
import { Text, View } from 'react-native';
import { storiesOf } from '@/stories/registry';
import { SAMPLE_IMAGE_ID } from '@/stories/samples';
import { PinchableImage } from './PinchableImage';

function PinchToZoomStory() {
  const [isVisible, setVisible] = useState(false);
  return (
    <View>
      <PinchableImage
        imageUrl={SAMPLE_IMAGE_ID}
        onClose={() => setVisible(false)}
        title="Sample Image"
        visible={isVisible}
      />
      <Text accessibilityRole="button" onPress={() => setVisible(true)}>
        Open Zoom Modal
      </Text>
    </View>
  );
}

storiesOf('PinchToZoom').add('Default', () => <PinchToZoomStory />);
