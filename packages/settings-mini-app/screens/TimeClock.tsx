import { useDispatch, useSelector } from '@velmora/global-store';
import { useState } from 'react';
import { Confirmation } from '../components/Confirmation';
import { Note } from '../components/Note';
import { SwitchRow } from '../components/SwitchRow';
import { withErrorFallback } from '../components/withErrorFallback';
import { getHapticsLoading, getHapticsOn } from '../state/timeclock';
import { useTexts } from '../texts';
import { changeHaptics } from '../workflows/haptics';

function SoundChoice() {
  const t = useTexts();
  const dispatch = useDispatch();
  const on = useSelector(getHapticsOn);
  const loading = useSelector(getHapticsLoading);
  const [changed, setChanged] = useState(false);
  const sound = on ? 'sound-on' : 'sound-off';

  return (
    <>
      <SwitchRow
        title={t(`timeClock.${sound}.title`)}
        value={on}
        busy={loading}
        onChange={async value => setChanged(await dispatch(changeHaptics(value)))}
        testID="time-clock-settings"
        switchTestID="time-clock-haptics-switch"
      />
      <Note>{t(`timeClock.${sound}.desc`)}</Note>
      {changed && (
        <Confirmation key={sound} testID="time-clock-snackbar">
          {t(`timeClock.${sound}.snackbarTitle`)}
        </Confirmation>
      )}
    </>
  );
}

export const TimeClock = withErrorFallback(SoundChoice, {
  event: 'timeclock_haptics_menu_crashed',
  log: 'error while loading time clock screen',
});
