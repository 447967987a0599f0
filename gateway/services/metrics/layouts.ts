/*
 * Picks the grid of metric cards for a person. Someone outside a store gets an empty grid,
 * salaried people get the manager's or the coach's, and the rest get one by department. Each
 * branch returns the same three fields, so the client needs no special case.
 */
import { departmentTeamMap, layoutConfigs } from '@velmora/metrics-mini-app/layouts';
import type { Person } from '../../company';

/**
 * Each argument is a row of card names, and each name becomes an object with a component field.
 */
const rowsOf = (...rows: readonly string[][]) => rows.map(row => row.map(component => ({ component })));

const { salariedLayout } = layoutConfigs;

/** Between them, the store manager and the coach see nearly every card. */
const managerLayout = [
  ...salariedLayout,
  ...rowsOf(
    ['customerExperienceCard'],
    ['zoshAndOvertimeCard'],
    ['ntcCard', 'averageResponseTimeCard'],
    ['truckFreightCard'],
  ),
];

/**
 * Keeps just the first salaried row, where the manager's layout keeps them all.
 */
const coachLayout = [
  ...salariedLayout.slice(0, 1),
  ...rowsOf(
    ['salesCard', 'bqmCard'],
    ['fppBakeryCard'],
    ['fppDeliCard', 'readyModularsCard'],
    ['digitalCustomerExperienceCard'],
    ['hxrPicksCard', 'hxrOrdersCard'],
    ['zraCard'],
  ),
];

type Team = keyof typeof departmentTeamMap;

/**
 * A layout, and a team if the cards are limited to its departments. Departments 82 and 86 have
 * their own layout but no team, so they see whole-store figures.
 */
const BY_DEPARTMENT: Readonly<Record<string, readonly [keyof typeof layoutConfigs, Team?]>> = {
  5: ['gmTeamsLayout', 'entertainment'],
  14: ['gmTeamsLayout', 'home'],
  82: ['frontEndLayout'],
  86: ['digitalLayout'],
  92: ['stockingLayout', 'foodAndConsumable'],
  94: ['meatAndProduceLayout', 'meatProduce'],
  98: ['deliAndBakeryLayout', 'deliBakery'],
};

/** Which cards a person gets, and of which departments. Whoever works in no store gets none. */
export function configurationOf({ store, payType, groups, department }: Person) {
  const wholeStore = (layoutObject: unknown) => ({
    layoutObject,
    departmentTeam: null,
    departmentNumbers: [],
  });
  if (store?.kind !== 'store') return wholeStore([]);
  // Pay type is tested before department, so a salaried person in department 82 doesn't get the
  // front-end layout.
  if (payType === 'S') return wholeStore(groups.includes('store-managers') ? managerLayout : coachLayout);

  // An unlisted department falls back to the hourly layout without a team.
  const [layout = 'hourlyLayout', team] = BY_DEPARTMENT[department] ?? [];
  if (!team) return wholeStore(layoutConfigs[layout]);
  return {
    layoutObject: layoutConfigs[layout],
    departmentTeam: team,
    departmentNumbers: departmentTeamMap[team],
  };
}
