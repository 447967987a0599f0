import { useDispatch, useSelector } from '@velmora/global-store';
import { navigate } from '@velmora/shared-navigation';
import { Shortcut, type ShortcutProps } from '../components/Shortcut';
import { ClockAppActions, ClockAppSelectors } from '../state/clockApp';
import { getIsTimeClockOffered } from '../state/selectors';
import { useTexts } from '../texts';

/** The shortcut on the Me tab: opens the time clock, or says why it cannot be used. Then it calls `onPress`. */
export function TimeClockIconWidget({ testID = 'onTimeClock', style, onPress }: ShortcutProps) {
  const t = useTexts();
  const dispatch = useDispatch();
  const { enabled, errMessage } = useSelector(ClockAppSelectors.getClockingStatus);
  if (!useSelector(getIsTimeClockOffered)) return null;

  function open() {
    if (enabled) navigate('timeClockTabs');
    else
      dispatch(
        ClockAppActions.showModalMessage({
          headerText: 'clocking.unknown.sorry',
          bodyText1: errMessage ?? '',
        }),
      );
    onPress?.();
  }

  return (
    <Shortcut
      image="timeClock"
      label={t('clocking.title.widgetIcon')}
      testID={testID}
      style={style}
      onPress={open}
    />
  );
}
