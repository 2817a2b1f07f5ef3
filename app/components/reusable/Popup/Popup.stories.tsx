import { useState } from 'react';
import { Text, View } from 'react-native';
import { storiesOf } from '@/stories/registry';
import { StoryLink } from '@/stories/StoryLink';
import { Popup } from './Popup';

function PopupStory({ hideCloseCTA, opener }: { hideCloseCTA?: boolean; opener: string }) {
  const [isVisible, setVisible] = useState(false);
  return (
    <View style={{ flex: 1 }}>
      <Popup hideCloseCTA={hideCloseCTA} isVisible={isVisible} onClose={() => setVisible(false)}>
        <View style={{ padding: 20 }}>
          <Text>Popup Content</Text>
        </View>
      </Popup>
      <StoryLink onPress={() => setVisible(true)} text={opener} />
    </View>
  );
}

storiesOf('Popup')
  .add('Default', () => <PopupStory opener="Open Popup" />)
  .add('With Close Button Hidden', () => (
    <PopupStory hideCloseCTA opener="Open Popup With Close Button Hidden" />
  ));
