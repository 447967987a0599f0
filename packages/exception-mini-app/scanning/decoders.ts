import { numberOf } from '@velmora/platform/http';
import type { ExceptionItem } from '../state/types';

const DEPARTMENT_WITHOUT_LABELS = 19;

/** Where shelves have no labels, an item's own code stands in for one. */
export const hasShelfLabel = ({ departmentNumber }: ExceptionItem) =>
  numberOf(departmentNumber) !== DEPARTMENT_WITHOUT_LABELS;

const UPC_E_NAMES = ['UPC-E', 'LABEL-TYPE-UPCE0', 'UPCE', 'UPC E'];

export const isShelfLabel = (value: string) => value.startsWith('40');

/** The service knows a UPC-E without its number system and its check digit. */
export const upcDecoder = (type: string, value: string) =>
  UPC_E_NAMES.includes(type) && value.length === 8 ? value.slice(1, 7) : value;

/** The item number on a shelf label. */
export const shelfLabelDecoder = (value: string) => (isShelfLabel(value) ? value.slice(2, -1) : value);

/** The same for labels of any length up to 12, some of which fill the number up with zeros. */
export function shelfLabelDecode(value: string | number) {
  const label = String(value);
  if (label.length > 12 || !isShelfLabel(label)) return label;
  if (label.startsWith('00', 2)) return label.slice(4);
  if (label[2] !== '0') return label.slice(2, -1);
  return label.length === 12 ? `${label.slice(2, -1)}0` : label;
}
