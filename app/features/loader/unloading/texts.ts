export const UNLOADING_TEXTS = {
  UNLOADING: 'Unloading',
  SCAN_LPN_HEADER: 'Scan LPN to Get Floor Number',
  SCAN_LPN_SUBHEADER: 'Press the Scan Button on the device to scan LPN barcode',
  UNKNOWN_SCAN: 'Unknown Scan',
  FLOOR: 'Floor: ',
};
