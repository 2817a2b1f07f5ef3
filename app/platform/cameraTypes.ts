import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export type CameraStatus = 'PENDING' | 'READY' | 'NOT_AUTHORIZED';

export interface PhotoOptions {
  /** JPEG quality from 0 to 1. */
  quality: number;
  /** Width in pixels. The height keeps the proportions. */
  width: number;
}

export interface Photo {
  base64?: string;
  uri?: string;
}

export type TakePhoto = (options: PhotoOptions) => Promise<Photo>;

export interface PermissionRationale {
  title: string;
  message: string;
  buttonPositive: string;
  buttonNegative?: string;
  buttonNeutral?: string;
}

export interface CameraViewProps {
  style?: StyleProp<ViewStyle>;
  testID?: string;
  isTorchOn?: boolean;
  /** Shown by the permission dialog. */
  rationale: PermissionRationale;
  /** Gets the texts of the barcodes and QR codes in the picture. */
  onCodes?: (codes: string[]) => void;
  onMountError?: (error: Error) => void;
  /** What lies over the live picture. */
  children?: (camera: { status: CameraStatus; takePhoto: TakePhoto }) => ReactNode;
}
