import { type GlobalState, useDispatch, useSelector } from '@velmora/global-store';
import { FontIcon } from '@velmora/ui-components';
import { IconPress } from '../components/IconPress';
import { Status } from '../shared/enums';
import { getTestProps } from '../shared/testProps';
import { PunchSelectors } from '../state/punch';
import { TimeSelectors } from '../state/time';
import { useTexts } from '../texts';
import { colors } from '../theme';
import { reloadToday } from '../todaysPunches/reloadToday';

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
