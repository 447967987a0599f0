import { getClockConfig } from '../serverTime/workflows/clockConfig';
import { getKorvaniTimeThenStartTimer } from '../serverTime/workflows/serverClock';
import { forAssociate } from '../shared/associate';
import { getCurrentDayPunches } from './loadPunches';

/** In this order: the punches are those of the day that the time and its zone give. */
export const reloadToday = () =>
  forAssociate(async dispatch => {
    await dispatch(getClockConfig());
    await dispatch(getKorvaniTimeThenStartTimer());
    await dispatch(getCurrentDayPunches());
  });
