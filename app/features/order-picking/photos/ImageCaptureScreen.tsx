import { Text, View } from 'react-native';
import { BottomConfirmationPrompt } from '@/components/reusable/BottomConfirmationPrompt';
import { BottomSheet } from '@/components/reusable/BottomSheet';
import { BusyOverlay } from '@/components/reusable/BusyOverlay';
import { ActionType, HeaderBarCustom2 } from '@/components/reusable/HeaderBarCustom2';
import { ImagePreviewList } from '@/components/reusable/ImagePreviewList';
import { InwardingErrorPopup } from '@/components/reusable/InwardingErrorPopup';
import { ReusableButton } from '@/components/reusable/ReusableButton';
import { StaticCarousel } from '@/components/reusable/StaticCarousel';
import { TEST_IDS } from '@/components/reusable/testIds';
import { CameraIcon } from '@/components/theme/icons';
import { AlertMark, WarningMarkRound } from '@/components/theme/illustrations';
import { BUTTON_TEXTS } from '@/core/texts/texts';
import { getFormattedTime } from '@/core/utils/dateUtils';
import { getFileAddress } from '@/platform/fileForm';
import { getImagesUri } from '../photoRules';
import { getAttachedTitle, getOrderHeaderTitle } from '../pickingItemRules';
import { IMAGE_CAPTURE_TEXTS } from '../texts';
import { bottomPromptConfig, EBottomPromptTypes, IMAGE_CAPTURE_TEST_IDS } from './constants';
import { styles } from './ImageCaptureScreen.styles';
import { PhotoIllustration } from './PhotoIllustration';
import { useImageCaptureController } from './useImageCaptureController';

/** Takes the photos of an order's picked items that the store asks for before the pickup is confirmed. */
export function ImageCaptureScreen() {
  const capture = useImageCaptureController();
  const { orderJobId, imageList, showBottomPrompt, togglePrompt } = capture;
  const hasPhotos = imageList.length > 0;
  return (
    <View style={styles.screen}>
      <HeaderBarCustom2
        action1Type={ActionType.BACK}
        action2CustomUI={<Text style={styles.reportIssue}>{IMAGE_CAPTURE_TEXTS.REPORT_ISSUE}</Text>}
        action2Type={ActionType.CHILDREN}
        attachedTitleText={getAttachedTitle(orderJobId)}
        attachedTitleTextStyle={styles.attachedTitle}
        onAction1={togglePrompt}
        onAction2={capture.handleReportIssue}
        subTitle={getFormattedTime(capture.orderJobCreateTime)}
        title={getOrderHeaderTitle(orderJobId)}
        titleStyle={styles.title}
      />
      {hasPhotos ? (
        <ImagePreviewList
          containerStyles={styles.photos}
          handleAddPhotoCTA={capture.handleAddPhoto}
          handleRemovePhoto={capture.removePhoto}
          images={getImagesUri(imageList).map(getFileAddress)}
          showAddPhotoOption={capture.isTotalImageSizeValid}
        />
      ) : (
        <View style={styles.placeholder} testID={IMAGE_CAPTURE_TEST_IDS.CAPTURE_PHOTO_PLACEHOLDER}>
          <StaticCarousel
            svgImage={
              <View testID={TEST_IDS.STATIC_CAROUSEL.STATIC_CAROUSEL_IMAGE}>
                <PhotoIllustration />
              </View>
            }
            title={IMAGE_CAPTURE_TEXTS.CLICK_A_PHOTO}
          />
        </View>
      )}
      <ReusableButton
        customStyles={styles.button}
        leftLabelIcon={hasPhotos ? undefined : <CameraIcon color="white" />}
        onPress={hasPhotos ? capture.handleImagesSubmit : capture.openNativeCamera}
        testId={IMAGE_CAPTURE_TEST_IDS.CAPTURE_PHOTO}
        title={hasPhotos ? IMAGE_CAPTURE_TEXTS.SUBMIT_PHOTOS : IMAGE_CAPTURE_TEXTS.CAPTURE_PHOTO}
      />
      {showBottomPrompt && (
        <BottomPrompt onClose={togglePrompt} onConfirmBack={capture.confirmGoback} type={showBottomPrompt} />
      )}
      <InwardingErrorPopup
        ctaText={IMAGE_CAPTURE_TEXTS.TRY_AGAIN}
        errorMessage={capture.imageUploadError}
        noOfLines={4}
        onClose={capture.resetImageUploadError}
        show={capture.imageUploadError !== ''}
        titleStyle={styles.errorTitle}
      />
      {capture.isLoading && <BusyOverlay style={styles.loader} />}
    </View>
  );
}

interface BottomPromptProps {
  type: EBottomPromptTypes;
  onClose: () => void;
  onConfirmBack: () => void;
}

function BottomPrompt({ type, onClose, onConfirmBack }: BottomPromptProps) {
  if (type === EBottomPromptTypes.CONFIRM_BACK) {
    return (
      <BottomConfirmationPrompt
        containerStyles={styles.confirmBack}
        goBackButtonTitle={BUTTON_TEXTS.CANCEL}
        onClose={onClose}
        onConfirm={onConfirmBack}
        showCapacity={false}
        submitButtonTitle={BUTTON_TEXTS.YES_SURE}
      >
        <Text style={styles.question}>{IMAGE_CAPTURE_TEXTS.IMAGE_LOST_TEXT}</Text>
      </BottomConfirmationPrompt>
    );
  }
  const { title, description } = bottomPromptConfig[type];
  const Icon = type === EBottomPromptTypes.REPORT_ISSUE ? AlertMark : WarningMarkRound;
  return (
    <BottomSheet containerStyles={styles.sheet} hideDagger onClose={onClose} onExpand>
      <Icon height={40} width={40} />
      <Text accessibilityRole="header" style={styles.sheetTitle}>
        {title}
      </Text>
      <Text style={styles.sheetText}>{description}</Text>
    </BottomSheet>
  );
}
