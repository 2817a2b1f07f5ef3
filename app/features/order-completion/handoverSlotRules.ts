import { type Bags, getProcessedItems } from '@/orders/packaging/packagingRules';
import type { PackagingBag } from '@/orders/packaging/types';

/** Digits of the code that confirms a typed pigeon hole. */
export const PIGEON_HOLE_OTP_MAX_LENGTH = 4;
export const PIGEON_HOLE_MAX_LENGTH = 3;
/** 0 to 999 without leading zeros. */
export const PIGEON_HOLE_VALIDATION_REGEX = /^(?:0|[1-9][0-9]{0,2})$/;

export const validatePiegonHole = (code: string): boolean => PIGEON_HOLE_VALIDATION_REGEX.test(code);

/** An incomplete code is not wrong yet. */
export const canShowInvalidPigeonHoleOtpError = (shownCode: string, typedCode: string): boolean =>
  typedCode.length === PIGEON_HOLE_OTP_MAX_LENGTH && typedCode !== shownCode;

export interface MarkOrderForDeliveryBody {
  pigeonHoleNumber: string;
  /** Only with smart packaging; empty when no bag was packed. */
  pickedPackagingDetails?: PackagingBag[];
}

export const getMarkOrderForDeliveryBody = (
  pigeonHoleNumber: string,
  smartPackagingEnabled: boolean,
  packagingRecommendations?: readonly PackagingBag[] | null,
): MarkOrderForDeliveryBody => ({
  pigeonHoleNumber,
  ...(smartPackagingEnabled && {
    pickedPackagingDetails: getProcessedPackagingBags(packagingRecommendations),
  }),
});

/** The bags to name when the order is marked ready for delivery. */
export const getProcessedPackagingBags = (bags: Bags) => getProcessedItems(bags, false);
