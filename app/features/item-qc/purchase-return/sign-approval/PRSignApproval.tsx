import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { CachedImage } from '@/components/reusable/CachedImage';
import { OptionCard } from '@/components/reusable/OptionCard';
import { Colors } from '@/components/theme/colors';
import { typographyStyles } from '@/components/theme/typography';
import { getCdnImageURL } from '@/core/texts/resources';
import { PRButton } from '../components/PRButton';
import { PRCamera } from '../components/PRCamera';
import { PRPage } from '../components/PRPage';
import { PR_OPTION_CARD, PR_UPLOAD_TEXTS, SIGNATURE_IMG_URL_PATH } from '../prUploadTexts';
import { UsePRSignApprovalController } from './UsePRSignApprovalController';

/** Asks whether the printed purchase return was signed, and takes its first photo. */
export function PRSignApproval() {
  const signing = UsePRSignApprovalController();
  if (signing.photoStep.openCameraView) return <PRCamera step={signing.photoStep} />;
  return (
    <PRPage
      footer={
        <PRButton
          isGreyedOut={!signing.isAnswered}
          onPress={signing.handleTakePhotoCTAClick}
          title={PR_UPLOAD_TEXTS.TAKE_PHOTO_OF_PR}
        />
      }
      onBack={signing.handleGoBack}
    >
      <ScrollView contentContainerStyle={styles.page}>
        <CachedImage
          resizeMode="contain"
          style={styles.picture}
          url={getCdnImageURL(SIGNATURE_IMG_URL_PATH)}
        />
        <Text style={styles.title}>{PR_UPLOAD_TEXTS.PR_SIGN_TITLE}</Text>
        <Text style={styles.instruction}>{PR_UPLOAD_TEXTS.PR_SIGN_SUBTITLE_1}</Text>
        <Text style={styles.instruction}>{PR_UPLOAD_TEXTS.PR_SIGN_SUBTITLE_2}</Text>
        <View style={styles.answers}>
          {PR_OPTION_CARD.map((answer, index) => (
            <OptionCard
              id={`${answer}-${index}`}
              isSelected={index === signing.selectedPRSignStateIndex}
              key={answer}
              onSelected={() => signing.handlePRSignSelectionState(index)}
              optionTxt={answer}
            />
          ))}
        </View>
      </ScrollView>
    </PRPage>
  );
}

const styles = StyleSheet.create({
  page: { flexGrow: 1, justifyContent: 'center', paddingHorizontal: 16 },
  // The picture shrinks on a low display, so that the answers have room.
  picture: { alignSelf: 'center', flex: 1, maxHeight: 192, width: 195 },
  title: { ...typographyStyles.size24TextBold, color: Colors.WHITE, marginBottom: 10, marginTop: 8 },
  instruction: { ...typographyStyles.largeTextMedium, color: Colors.WHITE_PALETTE.WHITE_80, lineHeight: 26 },
  answers: { marginTop: 20 },
});
