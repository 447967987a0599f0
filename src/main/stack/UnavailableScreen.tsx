import { navigate } from '@velmora/shared-navigation';
import { ClockOutOverlay } from '@velmora/ui-components';
import { useTexts } from '../../texts';

interface Props {
  /** In a browser, the code of a screen may be out of reach when it is first opened. */
  readonly reason: 'unreachable' | 'broken';
  readonly onLeave?: () => void;
}

export function UnavailableScreen({ reason, onLeave }: Props) {
  const t = useTexts();
  return (
    <ClockOutOverlay
      title={t('unavailable.title')}
      content={t(`unavailable.${reason}`)}
      buttonTitle={t('clockOutGuard.action')}
      onButtonPress={() => {
        navigate('tabs', { screen: 'home' });
        onLeave?.();
      }}
    />
  );
}
