import { forCurrentUser } from '@velmora/global-store';
import { loadMissingLinkedUser } from '../employee/loadLinkedUser';
import { getClockConfig } from '../serverTime/workflows/clockConfig';
import { getKorvaniTimeThenStartTimer } from '../serverTime/workflows/serverClock';
import { getCurrentDayPunches } from './loadPunches';

/** In this order: the punches are those of the day that the time and its zone give. */
export const reloadToday = () =>
  forCurrentUser(async dispatch => {
    void dispatch(loadMissingLinkedUser());
    await dispatch(getClockConfig());
    await dispatch(getKorvaniTimeThenStartTimer());
    await dispatch(getCurrentDayPunches());
  });
