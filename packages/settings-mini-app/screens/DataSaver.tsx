/*
 * Lets the user turn the data saver on or off and confirms the change with a snackbar. The store
 * holds the setting: a flip dispatches the workflow, and the new value comes back through the
 * selector and picks the icon, title, note and confirmation together. The only local state records
 * that the user has changed something during this visit.
 */
import { useDispatch, useSelector } from '@velmora/global-store';
import { useState } from 'react';
import { Confirmation } from '../components/Confirmation';
import { Note } from '../components/Note';
import { SwitchRow } from '../components/SwitchRow';
import { getCellularSaverOptValue } from '../state/cellularData';
import { useTexts } from '../texts';
import { changeDataSaver } from '../workflows/dataSaver';

/**
 * The title names the present state and the note tells how to leave it, which is why the "on" set
 * holds the "turn off" text. `as const` keeps the text keys as literal types instead of plain
 * strings.
 */
const SAVER_ON = {
  icon: 'cellular-off',
  title: 'dataSaverOn',
  note: 'turnOffDataSaver',
  confirmation: 'saverOnSnackbarMsg',
} as const;
const SAVER_OFF = {
  icon: 'cellular-on',
  title: 'dataSaverOff',
  note: 'turnOnDataSaver',
  confirmation: 'saverOffSnackbarMsg',
} as const;

export function DataSaver() {
  const t = useTexts();
  const dispatch = useDispatch();
  const on = useSelector(getCellularSaverOptValue);
  // Starts false so that opening the screen shows no snackbar. It stays true after the first
  // change, because Confirmation hides by itself.
  const [changed, setChanged] = useState(false);
  // Follows the stored value and not the requested one, so the four parts cannot contradict each
  // other or the switch.
  const { icon, title, note, confirmation } = on ? SAVER_ON : SAVER_OFF;

  function change(value: boolean) {
    dispatch(changeDataSaver(value));
    setChanged(true);
  }

  // The confirmation's text key doubles as its React key. Going from on to off changes it from
  // saverOnSnackbarMsg to saverOffSnackbarMsg, so the old snackbar is unmounted and a new one
  // slides in with a full three seconds. Without it, a second change would only alter the text, or
  // show nothing once the first had gone.
  return (
    <>
      <SwitchRow
        title={t(title)}
        icon={icon}
        value={on}
        onChange={change}
        testID="data-saver"
        switchTestID="data-saver-switch"
      />
      <Note testID="data-saver-title">{t(note)}</Note>
      {changed && (
        <Confirmation key={confirmation} testID="data-saver-snackbar">
          {t(confirmation)}
        </Confirmation>
      )}
    </>
  );
}
