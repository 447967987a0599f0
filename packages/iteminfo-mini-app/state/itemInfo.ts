/*
 * Keeps an item as texts that can be shown without further formatting. A success merges the three
 * parts of the answer into one set of fields and formats them, with a fallback text for what is
 * missing, while the pricing part also yields the margin figures. A request puts back the initial
 * state, so the values of the previous item are gone before the new answer comes.
 */
import { type ActionOf, defineAction } from '@velmora/global-store';
import { numberOf, textOf } from '@velmora/platform/http';
import { TEXTS } from '../constants/texts';
import type { Id, ItemFields, ItemRecord } from '../services/wireFormats';
import { isObjectEmpty, plainValue } from '../utils/values';
import { actionTypes } from './actionTypes';
import { failed, LOADED, LOADING, type Lookup, withError, withSearch } from './lookup';

const { NONE } = TEXTS;

export const ItemInfoTypes = actionTypes(
  'GET_ITEM_INFO_REQUEST',
  'GET_ITEM_INFO_SUCCESS',
  'GET_ITEM_INFO_FAILURE',
  'RESET_ITEM_INFO',
);

export const ItemInfoActions = {
  fetchItemInfoRequest: defineAction(ItemInfoTypes.GET_ITEM_INFO_REQUEST, withSearch),
  fetchItemInfoSuccess: defineAction(ItemInfoTypes.GET_ITEM_INFO_SUCCESS, (itemInfoResponse: ItemRecord) => ({
    itemInfoResponse,
  })),
  fetchItemInfoFailure: defineAction(ItemInfoTypes.GET_ITEM_INFO_FAILURE, withError),
  resetItemInfo: defineAction(ItemInfoTypes.RESET_ITEM_INFO),
};

/** An item with its values ready to show. */
export interface ItemInfo {
  readonly itemDescription: string;
  readonly price: string;
  readonly gtin: Id;
  readonly gtin14: Id;
  readonly primeGtinWithoutCheckDigit: string;
  readonly itemNumber: Id;
  readonly departmentNumber?: Id;
  readonly dept: string;
  readonly size: string;
  readonly color: string;
  /**
   * In lower case, and kept even when the service sent the text of `NONE`; the price and the pack
   * text leave it out in that case.
   */
  readonly retailUOM?: string;
  readonly casePack: string;
  readonly primaryProductImageURL?: string;
}

export type ProfitMargin = Readonly<
  Partial<Record<'retail' | 'margin' | 'grossProfit' | 'wasPrice', string>>
>;

export interface ItemInfoState extends ItemInfo, Lookup {
  readonly profitMargin: ProfitMargin;
  /**
   * Set when a good answer came without pricing. It is separate from `error`, which tells of a
   * failed lookup.
   */
  readonly profitMarginError: boolean;
}

function toItemInfo(fields: ItemFields): ItemInfo {
  const retailUOM = textOf(fields.retailUOM)?.toLowerCase();
  // The raw value is compared, because `retailUOM` is already in lower case and would no longer
  // match `NONE`.
  const unit = fields.retailUOM === NONE ? undefined : retailUOM;
  const sellPrice = numberOf(fields.sellPrice);
  const casePack = numberOf(fields.casePack);
  const departmentNumber = plainValue(fields.departmentNumber);
  const department = textOf(fields.departmentDescription);
  // A price of 3.5 with the unit "EA" gives "$3.50/ea", and a pack of 12 gives "12 ea". Zero is
  // falsy, so a price or pack of 0 shows as `NONE`, just as one without a unit does. The
  // department needs both its number and its description: 92 alone shows as `NONE`.
  return {
    itemDescription: textOf(fields.itemDescription) ?? NONE,
    price: sellPrice && unit ? `$${sellPrice.toFixed(2)}/${unit}` : NONE,
    gtin: plainValue(fields.gtin) ?? NONE,
    gtin14: plainValue(fields.gtin14) ?? '',
    primeGtinWithoutCheckDigit: textOf(fields.primeGtinWithoutCheckDigit) ?? NONE,
    itemNumber: plainValue(fields.itemNumber) ?? NONE,
    departmentNumber,
    dept: departmentNumber && department ? `${departmentNumber} ${department}`.trim() : NONE,
    size: textOf(fields.size) ?? NONE,
    color: textOf(fields.color) ?? NONE,
    retailUOM,
    casePack: casePack && unit ? `${casePack} ${unit}` : NONE,
    primaryProductImageURL: textOf(fields.primaryProductImageURL),
  };
}

/**
 * Puts the value between its signs as it came, without rounding: a `wasPrice` of 4.5 shows as
 * "$4.5", where the item's own price would read "$4.50".
 */
const figure = (value: unknown, before: string, after = '') =>
  textOf(value) === undefined ? TEXTS.SEPARATOR_DOUBLE_DASH : `${before}${value}${after}`;

const toProfitMargin = (pricing: ItemFields): ProfitMargin => ({
  retail: figure(pricing.sellPrice, '$'),
  margin: figure(pricing.margin, '', '%'),
  grossProfit: figure(pricing.grossProfit, '$'),
  wasPrice: figure(pricing.wasPrice, '$'),
});

/**
 * Built by the same mapping as a real answer, so texts such as the description and the price start
 * out as `NONE`.
 */
const initialItemInfo: ItemInfoState = {
  ...toItemInfo({ primeGtinWithoutCheckDigit: '', departmentNumber: '', retailUOM: '' }),
  ...LOADING,
  profitMargin: {},
  profitMarginError: false,
};

export function itemInfoReducer(
  state = initialItemInfo,
  action: ActionOf<typeof ItemInfoActions>,
): ItemInfoState {
  switch (action.type) {
    case ItemInfoTypes.RESET_ITEM_INFO:
    case ItemInfoTypes.GET_ITEM_INFO_REQUEST:
      return initialItemInfo;
    case ItemInfoTypes.GET_ITEM_INFO_SUCCESS: {
      const { basicInfo, pricing, inventory } = action.itemInfoResponse;
      // Where two parts carry a field of the same name, the later spread wins: inventory over
      // pricing over basic data. A part that is absent spreads to nothing, so an answer without
      // pricing still succeeds, with dashes for its margin figures.
      return {
        ...LOADED,
        ...toItemInfo({ ...basicInfo, ...pricing, ...inventory }),
        profitMargin: toProfitMargin(pricing ?? {}),
        profitMarginError: isObjectEmpty(pricing ?? {}),
      };
    }
    case ItemInfoTypes.GET_ITEM_INFO_FAILURE:
      return failed(state, action.error);
    default:
      return state;
  }
}
