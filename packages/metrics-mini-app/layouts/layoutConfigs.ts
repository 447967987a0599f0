/*
 * Holds the built-in card layouts and the department numbers of each team, as plain data. A layout
 * is a list of rows, and each row a list of cells that name a component. Department 67 stands
 * under both hardlines and home, and 7 under both entertainment and seasonal, so a number does not
 * always lead to a single team.
 */
import type { GridLayout } from '@velmora/ui-components/grid';

export interface HeadlineData {
  /** The key of a text. */
  readonly title?: string;
}

export type MetricsLayout = GridLayout<HeadlineData>;

/**
 * Puts a row with just the headline before the given rows. For example, layout('store',
 * ['salesCard', 'vantraCard']) gives two rows: the headline with the title 'sectionTitle.store',
 * then the two cards side by side. The hourly layout below is not built this way: it is an empty
 * list and so has no headline either.
 */
const layout = (title: string, ...rows: readonly string[][]): MetricsLayout => [
  [{ component: 'headline', metaData: { title: `sectionTitle.${title}` } }],
  ...rows.map(row => row.map(component => ({ component }))),
];

/** The service chooses a person's layout. Of these the app itself only falls back to the last two. */
export const layoutConfigs = {
  stockingLayout: layout('stockingMetrics', ['preSubCard', 'ftpCard'], ['zraCard'], ['truckFreightCard']),
  meatAndProduceLayout: layout('meatAndProduceMetrics', ['salesCard', 'bqmCard'], ['truckFreightCard']),
  deliAndBakeryLayout: layout(
    'deliAndBakeryMetrics',
    ['salesCard', 'bqmCard'],
    ['fppBakeryCard'],
    ['fppDeliCard'],
    ['truckFreightCard'],
  ),
  digitalLayout: layout(
    'digitalMetrics',
    ['preSubCard', 'ftpCard'],
    ['digitalCustomerExperienceCard'],
    ['hxrPicksCard', 'hxrOrdersCard'],
  ),
  frontEndLayout: layout(
    'frontEndMetrics',
    ['posSalesCard', 'averageResponseTimeCard'],
    ['customerExperienceCard'],
  ),
  foodAndConsumablesLayout: layout(
    'foodAndConsumablesMetrics',
    ['preSubCard', 'vantraCard'],
    ['customerExperienceCard'],
  ),
  gmTeamsLayout: layout(
    'gmTeamMetrics',
    ['salesCard', 'readyModularsCard'],
    ['vantraCard'],
    ['truckFreightCard'],
  ),
  hourlyLayout: [] as MetricsLayout,
  salariedLayout: layout(
    'store',
    ['salesCard', 'vantraCard'],
    ['preSubCard', 'ftpCard'],
    ['actualToDemandCard'],
  ),
};

/** The departments of each team. A user's own come from the service. */
export const departmentTeamMap = {
  meatProduce: [93, 94],
  deliBakery: [80, 98],
  hardlines: [3, 9, 10, 11, 12, 37, 42, 19, 67],
  home: [67, 71, 74, 14, 20, 21, 15, 17, 22, 77],
  apparel: [23, 24, 25, 26, 27, 28, 29, 30, 31, 32, 33, 34, 35, 36, 47],
  entertainment: [5, 6, 7, 72, 85, 87],
  foodAndConsumable: [2, 4, 8, 13, 40, 46, 49, 1, 79, 81, 82, 90, 91, 92, 95, 96, 97],
  seasonal: [18, 16, 56, 7],
};
