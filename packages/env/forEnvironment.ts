import { environment } from '@velmora/platform/settings';

type Table<Row> = Readonly<Record<'dev' | 'stage' | 'prod', Row>> & Readonly<Partial<Record<string, Row>>>;

/** The row of a table for an environment. Without a row of their own, "beta" is production and the rest staging. */
export function forEnvironment<Row>(table: Table<Row>, name: string = environment): Row {
  return table[name] ?? (name === 'beta' ? table.prod : table.stage);
}

/** Whether the build talks to the real company. "beta" does, so every guard of production holds there too. */
export const isProduction = (name: string = environment) => name === 'prod' || name === 'beta';
