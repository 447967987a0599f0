import { getTorStatus, getTorTypesList } from './lookupTables';

test.each([
  [
    'statuses',
    getTorStatus,
    48,
    { '@id': 'zqltv:18486', zqltvDataName: 'PENDING ', zqltvDataDesc: 'EN_SUSPENS' },
  ],
  ['types', getTorTypesList, 276, { zql: 'zql:2', zqltvData: 'tofftyp:10215', zqltvDataDesc: 'Deuil' }],
])("the table of %s has the service's rows, each under a name of its own", (_, getTable, count, row) => {
  const rows = getTable()['@graph'] ?? [];
  expect(new Set(rows.map(node => node['@id'])).size).toBe(count);
  expect(rows).toContainEqual(expect.objectContaining(row));
});
