import { useState } from 'react';
import { Text, View } from 'react-native';
import { openAlert } from '@/stories/alert';
import { storiesOf } from '@/stories/registry';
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
        <Text accessibilityRole="button" onPress={() => setOpen(true)}>
          Open Camera View
        </Text>
      )}
    </View>
  );
});
