/*
 * Groups the items of each department by aisle into numbered categories and works out the modulars
 * of each. The categories are built once, when the module loads, and the lookups by item or
 * planogram search that fixed list. Modulars are worked out anew on each call, from the category's
 * number and the given moment.
 */
import type { Moment } from '@velmora/dates';
import { between, departments, type Item, items, retailWeek } from '../../company';
import { later } from './calendar';

/** By department: what each of its aisles holds. */
const NAMES: Readonly<Record<number, readonly string[]>> = {
  92: ['Cereal and Pasta', 'Spreads and Soup', 'Rice and Baking', 'Breakfast Mixes'],
  95: ['Chips and Cookies', 'Crackers and Soda', 'Water and Coffee', 'Tea'],
  90: ['Milk', 'Juice and Yogurt', 'Cheese and Butter', 'Cream Cheese'],
  91: ['Ice Cream', 'Vegetables and Pizza', 'Frozen Meals', 'Dumplings'],
  13: ['Laundry and Dish', 'Cleaners', 'Cleaning Supplies', 'Air Care'],
  2: ['Hair and Body', 'Skin and Oral Care', 'Grooming', 'Bath'],
  8: ['Dog Food', 'Cat Food', 'Pet Supplies'],
  7: ['Blocks and Balls', 'Games', 'Outdoor Play'],
  5: ['Televisions', 'Audio and Batteries', 'Accessories'],
  14: ['Mugs', 'Small Appliances', 'Kitchen Essentials'],
  11: ['Paint', 'Adhesives', 'Electrical'],
  19: ['Yarn', 'Craft Supplies', 'Sewing'],
};

/**
 * The first place decides, so an item with several places falls into one category. Each item needs
 * at least one place, as this runs while the module loads.
 */
const aisleOf = ({ places: [shelf] }: Item) => `${shelf.zone}${shelf.aisle}`;

/** A category is an aisle's worth of items, set by one modular. */
export const categories = departments.flatMap(department => {
  const range = items.filter(item => item.department === department);
  // Number and name follow the order in which the aisles first appear among the items: the second
  // aisle of department 92 is 922, 'Spreads and Soup'. Reordering the items can renumber the
  // categories.
  return [...new Set(range.map(aisleOf))].map((aisle, index) => ({
    number: department.number * 10 + index + 1,
    name: NAMES[department.number]?.[index] ?? department.name,
    aisle,
    department,
    items: range.filter(item => aisleOf(item) === aisle),
  }));
});

export type Category = (typeof categories)[number];

/**
 * The cast relies on getting an object out of items itself, since includes compares by identity.
 */
export const categoryOf = (item: Item) =>
  categories.find(category => category.items.includes(item)) as Category;

export const findPlanogram = (id: unknown) =>
  categories.find(({ number }) => [`${number}01`, `${number}02`].includes(String(id)));

/** The modular that stands on the shelf, and the one that will replace it. */
export function modularsOf({ number, name }: Category, now: Moment) {
  const week = (ahead: number) => retailWeek(later(now, 7 * ahead));
  // One draw serves both modulars, so the old one ends in the week that the new one is set. A draw
  // of 2 is 'Upcoming', 1 is 'Ready to set', and below 0 is also late.
  const nextIn = between(-1, 4, 'next modular', number);
  const category = { categoryNbr: number, categoryName: name };
  return [
    {
      ...category,
      planogramId: Number(`${number}01`),
      status: 'Current',
      effectiveWeek: week(-between(8, 24, 'modular', number)),
      discontinueWeek: week(nextIn),
    },
    {
      ...category,
      planogramId: Number(`${number}02`),
      status: nextIn > 1 ? 'Upcoming' : 'Ready to set',
      setWeek: week(nextIn),
      late: nextIn < 0,
    },
  ];
}
