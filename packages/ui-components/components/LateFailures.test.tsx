/*
 * Sends failures through `tellLateFailure` with no `LateFailures` on screen, so that they end up
 * on the card, and reads the card's route parameters.
 */
import { act } from '@testing-library/react-native';
import { goBack } from '@velmora/shared-navigation';
import { View } from 'react-native';
import { renderMiniApp } from '../testing/renderMiniApp';
import { tellLateFailure } from './LateFailures';

test('a card tells all that has not been read, and nothing twice', async () => {
  const { currentRoute } = await renderMiniApp(View, { routes: { 'Core.AlertModal': View } });
  const tell = (name: string) => act(async () => tellLateFailure(name, 'Not saved.'));

  await tell('Oat Cereal');
  await tell('Granola');
  expect(currentRoute()?.params).toEqual({
    title: 'Oat Cereal',
    message: 'Not saved.\n\nGranola: Not saved.',
  });

  // Closing the card marks both failures as read, so the next card starts with Milk alone.
  await act(async () => goBack());
  await tell('Milk');
  expect(currentRoute()?.params).toEqual({ title: 'Milk', message: 'Not saved.' });
});
