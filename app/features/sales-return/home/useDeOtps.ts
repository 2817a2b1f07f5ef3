import { useState } from 'react';
import { ScreenNamesForInstrumentation } from '@/core/logging/analyticsVocabulary';
import { recordNREvent } from '@/core/logging/monitorEvents';
import { useRequest } from '@/core/requests/useRequest';
import { ObjectNames } from '../analytics';
import { createReturnEvents } from '../salesReturnEvents';
import { TEXTS } from '../texts';
import type { DeHandshakeJob } from '../types';
import { useSalesReturnModel } from '../useSalesReturnModel';

interface OtpState {
  deId: string;
  deActiveJobs: DeHandshakeJob[];
  /** The job whose OTP is shown. */
  currentOrderIndexShown: number;
  isError: boolean;
  errorMsg: string;
}

const NOTHING_SHOWN: OtpState = {
  deId: '',
  deActiveJobs: [],
  currentOrderIndexShown: 0,
  isError: false,
  errorMsg: '',
};

/** Asks for the return OTPs of a delivery executive and steps through them. */
export function useDeOtps() {
  const { generateOTP, storeId, mobile } = useSalesReturnModel();
  const [otpState, setOtpState] = useState(NOTHING_SHOWN);
  const { deId, deActiveJobs, currentOrderIndexShown: index, isError, errorMsg } = otpState;
  const shownJob = deActiveJobs[index];

  const { run: generateOTPHandler, isLoading } = useRequest((live, typedId: string) =>
    generateOTP(
      typedId,
      live(({ data }) => {
        setOtpState({ ...NOTHING_SHOWN, deId: typedId, deActiveJobs: data?.jobs ?? [] });
        const value = { storeId, mobile, deId: typedId };
        createReturnEvents(typedId).logClick(ObjectNames.DE_HANDSHAKE_GENERATE_OTP_SUCCESS, value);
      }),
      live((message) => {
        const error = message || TEXTS.SOMETHING_WENT_WRONG;
        setOtpState({ ...NOTHING_SHOWN, deId: typedId, isError: true, errorMsg: error });
        const { DE_HANDSHAKE_GENERATE_OTP_FAILURE: name } = ObjectNames;
        createReturnEvents(typedId).logClick(name, { storeId, mobile, error, deId: typedId });
        recordNREvent({
          eventName: name,
          screenName: ScreenNamesForInstrumentation.NEW_SALES_RETURN_SCREEN,
          data: JSON.stringify({ deId: typedId, apiErrorMsg: message }),
        });
      }),
    ),
  );

  const moveNextOrder = () => {
    const isLast = isError || index >= deActiveJobs.length - 1;
    setOtpState(isLast ? NOTHING_SHOWN : { ...otpState, currentOrderIndexShown: index + 1 });
    const details = isError ? { error: errorMsg } : { deId, orderJobId: shownJob?.jobId || '-' };
    createReturnEvents(deId).logClick(ObjectNames.DE_HANDSHAKE_OTP_ACKNOWLEDGED, {
      storeId,
      mobile,
      ...details,
    });
  };

  return {
    otpState,
    isLoading,
    isOtpShown: isError || shownJob !== undefined,
    isCurrentJobOtpAvailable: shownJob?.attributes?.isOtpAvailable ?? false,
    generateOTPHandler,
    moveNextOrder,
  };
}
