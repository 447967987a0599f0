import { navigate } from '@velmora/shared-navigation';
import { ClockOutOverlay } from '@velmora/ui-components';
import { useTexts } from '../../texts';

/** In a browser, the code of a screen may be out of reach when it is first opened. */
export function UnavailableScreen() {
  const t = useTexts();
  return (
    <ClockOutOverlay
      title={t('unavailable.title')}
      content={t('unavailable.content')}
      buttonTitle={t('clockOutGuard.action')}
      onButtonPress={() => navigate('tabs', { screen: 'home' })}
    />
  );
}
