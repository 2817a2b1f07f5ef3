import * as Print from 'expo-print';

/** Prints the PDF document at the address through the device's print dialog. */
export const printPdf = (url: string) => Print.printAsync({ uri: url });
