import { useState } from 'react';
import { View } from 'react-native';
import { openAlert } from '@/stories/alert';
import { storiesOf } from '@/stories/registry';
import { StoryLink } from '@/stories/StoryLink';
import { CameraWithPreview } from './CameraWithPreview';

storiesOf('CameraWithPreview').add('Default', () => {
  const [isOpen, setOpen] = useState(false);
  return (
    <View style={{ flex: 1 }}>
      {isOpen ? (
        <CameraWithPreview
          handleImageClicked={() => openAlert('Image Captured')}
          setOpenCameraView={setOpen}
          showLoadingState={false}
        />
      ) : (
        <StoryLink onPress={() => setOpen(true)} text="Open Camera View" />
      )}
    </View>
  );
});
