/*
 * Lists the kinds of time off as radio buttons and keeps the choice in the store. A new choice
 * sets the type and then empties the reason, so that no reason outlives the type it belongs to.
 */
import { useDispatch, useSelector } from '@velmora/global-store';
import { RadioItem } from '@velmora/xnr-shared-components';
import { View } from 'react-native';
import { getTestProps } from '../../shared/testProps';
import { TorAppActions, TorAppSelectors } from '../../state/timeOffRequest';
import { useTexts } from '../../texts';
import { TIME_OFF_KINDS } from '../records/kinds';
import { HeadlineRow } from './HeadlineRow';

export function TimeOffType() {
  const t = useTexts();
  const dispatch = useDispatch();
  const selected = useSelector(TorAppSelectors.getSelectedType);
  const title = t('tor.torSubmissionScreen.timeOffType');

  function choose(tcode: string) {
    // Without this, pressing the type that is already chosen would wipe out the reason picked for
    // it.
    if (tcode === selected) return;
    dispatch(TorAppActions.setSelectedType(tcode));
    // Each type has reasons of its own.
    dispatch(TorAppActions.setSelectedReason(''));
  }

  return (
    <>
      <HeadlineRow title={title} />
      <View role="radiogroup" aria-label={title}>
        {TIME_OFF_KINDS.map(({ name, tcode }, index) => (
          <RadioItem
            key={tcode}
            label={t(`tor.torSubmissionScreen.types.${name}`)}
            value={tcode === selected}
            onChange={() => choose(tcode)}
            {...getTestProps('TorType', index)}
          />
        ))}
      </View>
    </>
  );
}
