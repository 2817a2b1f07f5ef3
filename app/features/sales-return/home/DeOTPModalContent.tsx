import { StyleSheet, Text, View } from 'react-native';
import { COLOR_TOKENS, Colors } from '@/components/theme/colors';
import { Fonts } from '@/components/theme/fonts';
import { typographyStyles } from '@/components/theme/typography';
import { format } from '@/core/utils/stringUtils';
import { TEXTS } from '../texts';
import type { DeHandshakeJob } from '../types';

interface DeOTPModalContentProps {
  deId: string;
  deHandhakeJobs: DeHandshakeJob[];
  /** The job that is shown. */
  activeIndex: number;
  isError: boolean;
  errorMsg: string;
}

/** The OTP of one return of a delivery executive, or why there is none. */
export function DeOTPModalContent({
  deId,
  deHandhakeJobs,
  activeIndex,
  isError,
  errorMsg,
}: DeOTPModalContentProps) {
  const job = deHandhakeJobs[activeIndex];
  const { isOtpAvailable, otp, missingOtpReason } = job?.attributes ?? {};
  if (isError || !isOtpAvailable) {
    return <Text style={styles.reason}>{missingOtpReason || errorMsg || TEXTS.SOMETHING_WENT_WRONG}</Text>;
  }
  return (
    <>
      <View style={styles.box}>
        <Text style={styles.otp}>{otp || TEXTS.HYPHEN_SEPARATOR}</Text>
      </View>
      <Text style={styles.line}>{format(TEXTS.DE_ORDER_ID, job?.jobId)}</Text>
      <Text style={styles.line}>{format(TEXTS.DE_ID_TEXT, deId)}</Text>
    </>
  );
}

const styles = StyleSheet.create({
  reason: {
    ...typographyStyles.size20TextExtraBold,
    color: Colors.DarkBlue,
    lineHeight: 26,
    marginTop: 16,
    textAlign: 'center',
  },
  box: {
    backgroundColor: COLOR_TOKENS.PRIMARY.GREEN_4,
    borderColor: COLOR_TOKENS.PRIMARY.GREEN_1,
    borderRadius: 12,
    borderWidth: 1,
    marginVertical: 16,
    paddingHorizontal: 32,
    paddingVertical: 12,
  },
  otp: {
    color: COLOR_TOKENS.PRIMARY.GREEN_1,
    fontFamily: Fonts.ExtraBold,
    fontSize: Fonts.Size.SIZE_32,
    letterSpacing: 8,
    // Centres the code, since `letterSpacing` also adds space after the last digit.
    paddingLeft: 8,
    textAlign: 'center',
  },
  line: {
    ...typographyStyles.smallTextBold,
    color: Colors.TEXT_GREY,
    letterSpacing: 0.5,
    lineHeight: 20,
    textAlign: 'center',
  },
});
