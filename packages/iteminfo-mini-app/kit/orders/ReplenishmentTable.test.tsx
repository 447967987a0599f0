/*
 * Renders the table with null, an empty array and undefined around one real order, and expects
 * that order's status to show, so rendering must not throw on the others.
 */
import { screen } from '@testing-library/react-native';
import { renderMiniApp } from '@velmora/ui-components/testing';
import { ReplenishmentTable } from './ReplenishmentTable';

test('empty entries among the orders are passed over', async () => {
  const order = ['Date: 03/01\nBy: System', '6', 'Planned', '03/04', ''] as const;
  const tableHead = ['Ordered', 'Qty', 'Status', 'ETA', ' '];
  const table = { tableHead, tableData: [null, order, [], undefined] as const };
  await renderMiniApp(() => <ReplenishmentTable tableData={table} />);

  expect(screen.getByText('Planned')).toBeVisible();
});
