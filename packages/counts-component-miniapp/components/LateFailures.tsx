import { useIsFocused } from '@react-navigation/native';
import { useDispatch, useSelector } from '@velmora/global-store';
import { Snackbar } from '@velmora/xnr-shared-components';
import { useEffect } from 'react';
import { LateFailuresActions } from '../state/lateFailures';
import { getCounts } from '../state/slice';
import { useTexts } from '../texts';
import { registerScreen } from '../workflows/tellLateFailure';

/** They stay until they are read: a sheet may cover them, and people look at the shelf while they scan. */
export function LateFailures() {
  const t = useTexts();
  const dispatch = useDispatch();
  const isFocused = useIsFocused();
  const failures = useSelector(state => getCounts(state).lateFailures);

  useEffect(() => (isFocused ? registerScreen() : undefined), [isFocused]);

  if (!isFocused) return null;
  return failures.map(failure => (
    <Snackbar
      key={failure}
      button={{
        caption: t('common.gotIt'),
        onPress: () => dispatch(LateFailuresActions.lateFailureRead(failure)),
      }}
    >
      {failure}
    </Snackbar>
  ));
}
