import { RackMgmtPageType as RackFlow } from '@/task-service/racks/rackLocationTypes';

const COMMON = {
  scanLocationQr: 'Scan Location QR',
  pressTheScanButton: 'Press The Scan Button On The Device',
  pressToScanNewLocation: 'Press the Scan Button on the device to scan New Location QR Code',
  mappedItemLocation: 'Mapped Item Location',
  newLocation: 'New Location',
  locationScanned: 'Location Scanned',
  locationIdentified: 'Location Identified',
  confirmNewLocation: 'CONFIRM NEW LOCATION',
};

export interface ScanPurpose {
  instructionTitle: string;
  instructionDescription: string;
  pageTitle: string;
  panelTitle: string;
  cardTitle: string;
  confirmButton: string;
  /** The item is shown above the instructions. */
  showsItem?: boolean;
  /** The location is shown with its inventory. */
  showsInventory?: boolean;
}

const PURPOSES: { readonly [pageType: string]: ScanPurpose | undefined } = {
  [RackFlow.RACK_MANAGEMENT_ADD_LOCATION]: {
    instructionTitle: COMMON.scanLocationQr,
    instructionDescription: 'Press the Scan Button On The Device',
    pageTitle: 'Scan New Location',
    panelTitle: COMMON.newLocation,
    cardTitle: COMMON.locationScanned,
    confirmButton: COMMON.confirmNewLocation,
  },
  [RackFlow.RACK_MANAGEMENT_SCAN_REMOVE_LOCATION]: {
    instructionTitle: COMMON.scanLocationQr,
    instructionDescription: COMMON.pressTheScanButton,
    pageTitle: 'Scan To Remove Location',
    panelTitle: COMMON.mappedItemLocation,
    cardTitle: COMMON.locationIdentified,
    confirmButton: 'REMOVE LOCATION',
    showsInventory: true,
  },
  [RackFlow.RACK_MANAGEMENT_SCAN_MOVE_INVENTORY]: {
    instructionTitle: COMMON.scanLocationQr,
    instructionDescription: COMMON.pressTheScanButton,
    pageTitle: 'Scan Location To Move Inventory',
    panelTitle: 'Scan Location To Move Inventory',
    cardTitle: COMMON.locationIdentified,
    confirmButton: 'MOVE INVENTORY',
    showsInventory: true,
  },
  [RackFlow.SCAN_CONFIRM_LOCATION_AND_ADD]: {
    instructionTitle: 'Scan to Map New Location',
    instructionDescription: COMMON.pressToScanNewLocation,
    pageTitle: 'Scan A New Location',
    panelTitle: COMMON.newLocation,
    cardTitle: COMMON.locationScanned,
    confirmButton: COMMON.confirmNewLocation,
    showsItem: true,
  },
  [RackFlow.SCAN_CONFIRM_LOCATION_AND_MOVE]: {
    instructionTitle: 'Scan The Selected Location To Confirm',
    instructionDescription: COMMON.pressToScanNewLocation,
    pageTitle: 'Scan Location To Confirm',
    panelTitle: COMMON.mappedItemLocation,
    cardTitle: COMMON.locationIdentified,
    confirmButton: 'CONFIRM LOCATION',
    showsItem: true,
    showsInventory: true,
  },
};

const NO_PURPOSE: ScanPurpose = {
  instructionTitle: '',
  instructionDescription: '',
  pageTitle: '',
  panelTitle: '',
  cardTitle: '',
  confirmButton: '',
};

export const isScanPurpose = (pageType: RackFlow) => PURPOSES[pageType] !== undefined;

/** Whether the location's units must be moved away before it can be removed. */
export const needsMoveFirst = (pageType: RackFlow, nextFlow?: string) =>
  pageType === RackFlow.RACK_MANAGEMENT_SCAN_REMOVE_LOCATION &&
  nextFlow === RackFlow.RACK_MANAGEMENT_SCAN_MOVE_INVENTORY;

export function initCommonVerbiages(pageType: RackFlow, nextFlow?: string): ScanPurpose {
  const purpose = PURPOSES[pageType] ?? NO_PURPOSE;
  if (!needsMoveFirst(pageType, nextFlow)) return purpose;
  return { ...purpose, confirmButton: 'MOVE INVENTORY TO REMOVE LOCATION' };
}
