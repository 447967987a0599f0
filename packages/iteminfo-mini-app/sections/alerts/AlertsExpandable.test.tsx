/*
 * Renders the alert rows inside the mini app and checks that the links follow the network type
 * while the titles stay.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { playNetwork, renderMiniApp } from '@velmora/ui-components/testing';
import { AlertsExpandable } from './AlertsExpandable';

/**
 * The second entry has no text, so a row without its optional part is drawn too.
 */
const accordionList = [
  { accordionItemTitle: 'Supply Out', accordionItemText: 'Estimated availability is 03/04/2027' },
  { accordionItemTitle: 'Discontinued out' },
];

test('each alert has its link on the store network only', async () => {
  const onClickUrl = jest.fn();
  const Host = () => (
    <AlertsExpandable accordionList={accordionList} urlText="Resolve" onClickUrl={onClickUrl} />
  );
  await renderMiniApp(Host, { networkType: 'Internal' });
  expect(screen.getAllByText('Resolve')).toHaveLength(2);
  fireEvent.press(screen.getAllByText('Resolve')[0] as never);
  expect(onClickUrl).toHaveBeenCalledTimes(1);

  // The rows stay mounted here, so the links have to go by a change in the store alone.
  act(() => playNetwork({ networkType: 'External' }));
  expect(screen.queryByText('Resolve')).toBeNull();
  expect(screen.getByText('Discontinued out')).toBeOnTheScreen();
});
