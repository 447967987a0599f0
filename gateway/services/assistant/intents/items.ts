/*
 * Answers questions about items and modulars, and the scan of a code. A modular question looks for
 * a named category, then for a department or an item; an item question goes from a code in the
 * text to a choice among several items, then to a plain search. That search accepts any text and
 * gives up when it finds nothing, so its intent must stay last.
 */
import { findItem, type Item } from '../../../company';
import { type Asking, departmentIn, type Intent, type Message, mentions, offer, say } from '../asking';
import { itemLocation, search, searchTermIn, titleOf } from '../catalogue';
import { type Category, categories, categoryOf, modularsOf } from '../categories';

function showItems(found: readonly Item[], term: string, asking: Asking) {
  // The chip carries one code, so it appears only when a single item was found.
  const [only] = found.length === 1 ? found : [];
  const modular = only && {
    type: 'MOD_CHIP',
    text: 'View modular',
    data: { upc: only.upc, scanType: 'UPC A' },
  };
  return [itemLocation(found, term, asking), offer(...(modular ? [modular] : []))];
}

const categoryModulars = (category: Category, { now }: Asking): Message => ({
  type: 'CATEGORY_MOD_SUMMARY',
  categoryNbr: category.number,
  categoryName: category.name,
  deptNumber: category.department.number,
  statusList: modularsOf(category, now),
});

/** An item's own code, or the label of an aisle. */
export function answerScan(code: string, wantsModular: boolean, asking: Asking) {
  const item = findItem(code);
  // The closing hyphen keeps aisle A1 from taking the labels of aisle A12.
  const inAisle = categories.find(({ aisle }) => code.startsWith(`LOC-${aisle}-`));
  const category = item && wantsModular ? categoryOf(item) : inAisle;
  if (category) return [categoryModulars(category, asking)];
  return item
    ? showItems([item], item.name, asking)
    : [say(`I couldn't find anything with the code ${code}.`)];
}

function answerModulars(asking: Asking) {
  const { text, now } = asking;
  const department = departmentIn(text);
  // The word 'modular' is not among the fillers, so it has to go first, or search would want it in
  // the item's name.
  const [item] = search(searchTermIn(text.replace(/\bmod(ular)?s?\b/, '').trim()));
  const named = categories.find(({ name }) => mentions(text, name));
  // A named category wins, then a department, then an item. Since search also reads department
  // names, 'dairy modulars' could find an item, and the department must keep it from deciding.
  const category = named ?? (item && !department ? categoryOf(item) : undefined);
  if (category) return [categoryModulars(category, asking)];
  if (!department) return [say('Which department or category?'), offer('Dairy modulars', 'Cereal modular')];

  const all = categories.filter(one => one.department === department).flatMap(one => modularsOf(one, now));
  // Each status is listed even when its count is 0.
  const statusList = ['Current', 'Ready to set', 'Upcoming'].map(status => {
    const modulars = all.filter(modular => modular.status === status);
    return { status, count: modulars.length, modulars };
  });
  return [{ type: 'DEPT_MOD_SUMMARY', deptName: department.name, deptNumber: department.number, statusList }];
}

export const modularIntent: Intent = {
  name: 'modulars',
  pattern: /\bmod(ular)?s?\b/,
  answer: answerModulars,
};

export const itemIntents: readonly Intent[] = [
  {
    name: 'item_by_code',
    pattern: /\b\d{8,14}\b/,
    answer: asking => answerScan(/\d{8,14}/.exec(asking.text)?.[0] ?? '', false, asking),
  },
  {
    name: 'item_choice',
    pattern: /\b(price|how much|how many)\b/,
    // Only two or more items make a choice. With fewer, undefined lets item_location search again
    // with the same words.
    answer({ text }) {
      const found = search(searchTermIn(text)).slice(0, 6);
      const isBrief = text.includes('how many');
      const choices = found.map(item => ({
        primaryText: titleOf(item),
        secondaryText: isBrief ? undefined : `Item #${item.itemNumber}`,
        actionPhrase: `Look up item ${item.itemNumber}`,
      }));
      return found.length > 1
        ? [
            say('Which one do you mean?'),
            { type: isBrief ? 'MATCHING_SINGLE_ROW_LIST' : 'MATCHING_ITEM_LIST', items: choices },
          ]
        : undefined;
    },
  },
  {
    name: 'item_location',
    pattern: /./,
    answer(asking) {
      const term = searchTermIn(asking.text);
      const found = search(term);
      return found.length > 0 ? showItems(found, term, asking) : undefined;
    },
  },
];
