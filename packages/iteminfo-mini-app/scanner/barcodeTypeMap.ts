/** From the scanner's name of a symbology to the label that the item services expect. */
export const barcodeTypeMap: Readonly<Record<string, string | undefined>> = {
  'Code 39': 'LABEL-TYPE-CODE39',
  'Code 128': 'LABEL-TYPE-CODE128',
  'UPC E': 'LABEL-TYPE-UPCE0',
  'EAN 13': 'LABEL-TYPE-EAN13',
  'UPC A': 'LABEL-TYPE-UPCA',
  'EAN 8': 'LABEL-TYPE-EAN8',
  d: 'Datamatrix',
  DataBar: 'GS1-DATABAR',
  L: 'PDF417',
  'QR Code': 'QR Code',
  USER_INPUT: 'USER_INPUT',
};
