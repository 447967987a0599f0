/*
 * Wraps the button in a spotlight that falls due once the button has been at rest for a second.
 * Losing that rest stops the timer and hides the spotlight. Closing takes two steps: `isDue` falls
 * first, which hides it, and once the modal has gone the store is told, so that `wasDisplayed`
 * keeps it away from then on.
 */
import { useDispatch, useSelector } from '@velmora/global-store';
import { Spotlight } from '@velmora/ui-components/spotlight';
import { type ReactNode, useEffect, useState } from 'react';
import { OnboardingActions, OnboardingSelectors } from '../state/onboarding';
import { useTexts } from '../texts';

/** The button has slid back by then. */
const DELAY_MS = 1000;

/** Explains the button once, when it has come to rest after a talk. */
export function FabSpotlight({
  isAtRest,
  children,
}: {
  readonly isAtRest: boolean;
  readonly children: ReactNode;
}) {
  const t = useTexts();
  const dispatch = useDispatch();
  const wasDisplayed = useSelector(OnboardingSelectors.getFabSpotlightHasBeenDisplayed);
  const [isDue, setDue] = useState(false);

  // Closing changes neither dependency, so the timer does not start again before the store has
  // noted the display.
  useEffect(() => {
    if (!isAtRest || wasDisplayed) return;
    const timer = setTimeout(() => setDue(true), DELAY_MS);
    return () => clearTimeout(timer);
  }, [isAtRest, wasDisplayed]);

  return (
    <Spotlight
      visible={isDue && isAtRest && !wasDisplayed}
      message={t('notification.spotlight')}
      placement="top-left"
      pointerConfig={{ buttonText: t('dndSwitch.button') }}
      onClose={() => setDue(false)}
      onModalHide={() => dispatch(OnboardingActions.setFabSpotlightDisplayedStorage())}
    >
      {children}
    </Spotlight>
  );
}
