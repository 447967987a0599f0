import { useSelector } from '@velmora/global-store';
import { SALARIED_EMPLOYEE } from '../constants';
import { GlobalSelectors } from '../state/globalSelectors';

/** Figures are work, so an undetermined status counts as clocked out here, unlike in the shell. */
export const useClockInStatus = () =>
  useSelector(
    state =>
      GlobalSelectors.getEmployeeType(state) === SALARIED_EMPLOYEE ||
      GlobalSelectors.getClockStatus(state) === '1',
  );
