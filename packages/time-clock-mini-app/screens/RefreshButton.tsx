import { type GlobalState, useDispatch, useSelector } from '@velmora/global-store';
import { FontIcon } from '@velmora/ui-components';
import { reloadToday } from '../clocking/workflows/reloadToday';
import { IconPress } from '../components/IconPress';
import { Status } from '../frame/enums';
import { PunchSelectors } from '../punches/state/punch';
import { TimeSelectors } from '../serverTime/state/time';
import { getTestProps } from '../shared/testProps';
import { useTexts } from '../texts';
import { colors } from '../theme';

const getIsReloading = (state: GlobalState) =>
  TimeSelectors.getKorvaniTimeStatus(state) === Status.loading ||
  PunchSelectors.getPunchApiStatus(state) === Status.loading;

export function RefreshButton() {
  const t = useTexts();
  const dispatch = useDispatch();
  const isReloading = useSelector(getIsReloading);
  return (
    <IconPress
      label={t('buttons.refresh')}
      onPress={() => isReloading || dispatch(reloadToday())}
      {...getTestProps('RefreshButton')}
    >
      <FontIcon name="refresh" size={24} color={colors.white} />
    </IconPress>
  );
}
