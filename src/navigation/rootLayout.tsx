import type { NavigationState } from '@react-navigation/native';
import { type ReactNode, useState } from 'react';
import { Platform } from 'react-native';

interface Props {
  readonly state: Pick<NavigationState, 'routes'>;
  readonly descriptors: Readonly<Record<string, { render(): ReactNode }>>;
  readonly children: ReactNode;
}

/**
 * Alone, the sign-in screen needs none of the stack's cards, headers and measuring. They come with the first other
 * screen and then stay, because the sign-in screen starts afresh when it moves into a card.
 */
function CardsWhenNeeded({ state: { routes }, descriptors, children: cards }: Props) {
  const [hadCards, setHadCards] = useState(false);
  const loneSignIn = routes.length === 1 ? routes.find(({ name }) => name === 'login') : undefined;
  if (!loneSignIn && !hadCards) setHadCards(true);
  return loneSignIn && !hadCards ? descriptors[loneSignIn.key]?.render() : cards;
}

/** Phones have the cards from the start: their first transition is animated, and needs a card to leave. */
export const rootLayout =
  Platform.OS === 'web' ? (props: Props) => <CardsWhenNeeded {...props} /> : undefined;
