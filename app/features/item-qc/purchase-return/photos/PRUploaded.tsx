import { StyleSheet } from 'react-native';
import { ImagePreviewList } from '@/components/reusable/ImagePreviewList';
import { PRButton } from '../components/PRButton';
import { PRCamera } from '../components/PRCamera';
import { PRPage } from '../components/PRPage';
import { PR_UPLOAD_TEXTS } from '../prUploadTexts';
import { UsePRUploadedController } from './UsePRUploadedController';

/** The photos of a signed purchase return: more can be added before they are reported. */
export function PRUploaded() {
  const photos = UsePRUploadedController();
  if (photos.photoStep.openCameraView) return <PRCamera step={photos.photoStep} />;
  return (
    <PRPage
      footer={
        <PRButton
          isLoading={photos.isPRUploadStatusBeingReported}
          onPress={photos.handleFinishUploadAction}
          title={PR_UPLOAD_TEXTS.FINISH_PR_UPLOAD}
        />
      }
      onBack={photos.handleGoBack}
    >
      <ImagePreviewList
        containerStyles={styles.photos}
        handleAddPhotoCTA={photos.handleAddPhotoCTAClick}
        images={photos.PRUploadedImages}
        showAddPhotoOption={photos.shouldAllowMorePhotosToClick}
      />
    </PRPage>
  );
}

const styles = StyleSheet.create({ photos: { flex: 1, paddingLeft: 21, paddingTop: 12 } });
