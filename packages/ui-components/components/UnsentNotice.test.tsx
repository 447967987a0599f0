import { act, fireEvent, screen } from '@testing-library/react-native';
import { deliver } from '@velmora/global-store/outbox';
import { CoveredContext } from '@velmora/xnr-shared-components/CoveredContext';
import { useState } from 'react';
import { Text } from 'react-native';
import { renderMiniApp } from '../testing/renderMiniApp';
import { UnsentNotice } from './UnsentNotice';

const fail = (name: string) =>
  act(() =>
    deliver({ about: name, name, send: () => Promise.reject(new Error('refused')), tell: () => 'not saved' }),
  );

test('what did not arrive stays until it has been read', async () => {
  await renderMiniApp(() => null);

  await fail('your punch');
  await fail('Oat Cereal');
  expect(screen.getByText('Your punch: not saved')).toBeVisible();

  fireEvent.press(screen.getByText('Got it'));
  expect(screen.queryByTestId('unsentNotice')).toBeNull();

  await fail('Milk');
  expect(screen.queryByText(/not saved/)).toHaveTextContent('Milk: not saved');
});

test('it waits for the end of the PIN prompt', async () => {
  let enterPin = () => {};
  function Locked() {
    const [isLocked, setLocked] = useState(true);
    enterPin = () => setLocked(false);
    return (
      <CoveredContext value={isLocked}>
        <Text>{isLocked ? 'PIN' : 'home'}</Text>
        <UnsentNotice />
      </CoveredContext>
    );
  }
  await renderMiniApp(Locked);
  await fail('your punch');
  // One is the shell's own, which the test's PIN prompt does not cover.
  expect(screen.getAllByTestId('unsentNotice')).toHaveLength(1);

  act(() => enterPin());

  expect(screen.getAllByTestId('unsentNotice')).toHaveLength(2);
});
