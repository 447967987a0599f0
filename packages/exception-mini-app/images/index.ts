/*
 * Gathers the packaged pictures in one object, so that components take them by name and can pass
 * them straight to an `Image` as its source.
 */
import BarcodeImage from './barcode.png';
import CutOffImage from './cutOff.png';
import DefaultImage from './defaultImage.png';
import FindOut from './find-out.png';
import NoException from './noException.png';
import NoItem from './noItem.png';
import ScanItem from './scanItem.png';
import ScanShelf from './scanShelf.png';
import VantraImage from './vantraImage.png';
import ZraInfo from './zraInfo.png';

export const ExceptionImages = {
  BarcodeImage,
  CutOffImage,
  DefaultImage,
  FindOut,
  NoException,
  NoItem,
  ScanItem,
  ScanShelf,
  VantraImage,
  ZraInfo,
};
