/*
 * These tests render Layout with small factories and read the result through test IDs of the form
 * kind-row-column. They pin down three outcomes for a cell: drawn, left as an empty share of its
 * row, or dropped without a trace.
 */
import { render, screen } from '@testing-library/react-native';
import { Platform, Text } from 'react-native';
import { Layout } from './Layout';

const tile = ({ text }: { text: string }) => <Text>{text}</Text>;

afterEach(() => jest.restoreAllMocks());

test('cells find their factory in any letter case and share the row by their widths', () => {
  const row = [
    { component: 'ssrAccept', width: 2, metaData: { text: 'Swap' } },
    { component: 'NOTE', width: 0, metaData: { text: 'Note' } },
  ];
  // The empty first row still counts, so the cells below are in row 1. A width of 0 falls back to
  // a share of 1.
  render(<Layout layout={[[], row]} SSRaccept={tile} note={tile} />);

  expect(screen.getByTestId('ssrAccept-1-0')).toHaveTextContent('Swap');
  expect(screen.getByTestId('ssrAccept-1-0')).toHaveStyle({ flex: 2 });
  expect(screen.getByTestId('NOTE-1-1')).toHaveStyle({ flex: 1 });
});

test('an unknown kind takes no room, while a cell for another system keeps its share empty', () => {
  const onRefresh = jest.fn();
  // A string under "broken" has an entry but cannot be called, so its cell stays empty. The last
  // four find no entry: "constructor" is merely inherited, and onRefresh is taken out before the
  // factories are gathered.
  const row = [
    {
      component: 'note',
      platform: Platform.OS === 'ios' ? 'android' : 'ios',
      metaData: { text: 'Elsewhere' },
    },
    { component: 'broken' },
    ...['video', 'constructor', 'onRefresh', undefined].map(component => ({ component })),
  ];
  render(<Layout layout={[row]} note={tile} broken="no function" onRefresh={onRefresh} />);

  expect(screen.getAllByTestId(/-0-\d$/).map(cell => [cell.props.testID, cell.children])).toEqual([
    ['note-0-0', []],
    ['broken-0-1', []],
  ]);
  expect(onRefresh).not.toHaveBeenCalled();
});

// The cell has no metaData, so tile destructures undefined and throws. React logs the caught
// error, hence the muted console.
test('a factory that throws costs the layout, not the screen', () => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  render(
    <>
      <Text>Inbox</Text>
      <Layout layout={[[{ component: 'note' }]]} note={tile} />
    </>,
  );

  expect(screen.getByText('error in rendering layout component')).toBeVisible();
  expect(screen.getByText('Inbox')).toBeVisible();
});
