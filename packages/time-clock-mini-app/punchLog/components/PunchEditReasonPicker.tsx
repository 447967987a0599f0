/*
 * Lets the user pick a reason from a dropdown and submit the change. The choice is not kept here:
 * it goes to the store as the reason's name and is read back from there on each render, then
 * matched against the current list. Submitting therefore depends on both the stored name and the
 * list, and the button is enabled only while the two agree. The sending itself is left to
 * onSubmit.
 */
import { useDispatch, useSelector } from '@velmora/global-store';
import { Dropdown } from '@velmora/xnr-shared-components';
import { StyleSheet, View } from 'react-native';
import { ButtonRow, LargeButton } from '../../components/LargeButton';
import { LoadFailure } from '../../components/LoadFailure';
import type { PunchEditReason } from '../../services/punchLogFormats';
import { Status } from '../../shared/enums';
import { getTestProps } from '../../shared/testProps';
import { PunchLogActions, PunchLogSelectors } from '../../state/punchLog';
import { useTexts } from '../../texts';
import { metrics } from '../../theme';
import { findPunchEditReasonByName } from '../rules/punchEdits';
import { getEditReasons } from '../workflows/loadReasons';
import { useEditReasons } from './useEditReasons';

interface PunchEditReasonPickerProps {
  /**
   * Picks which of the two loaded lists is offered.
   */
  readonly source?: 'editReasons' | 'rejectReasons';
  /** Offered until the lists have come. */
  readonly punchReasonsSrcFilterData?: readonly PunchEditReason[];
  /**
   * An extra block from the caller. Leaving it out does not enable the button by itself, since a
   * chosen reason is needed too.
   */
  readonly isButtonDisabled?: boolean;
  readonly onSubmit: () => void;
}

/** The choice of a reason, and the button that sends the change with it. */
export function PunchEditReasonPicker({
  source = 'editReasons',
  punchReasonsSrcFilterData = [],
  isButtonDisabled,
  onSubmit,
}: PunchEditReasonPickerProps) {
  const t = useTexts();
  const dispatch = useDispatch();
  // The fallback is used only while the loaded list is null or undefined. A list that loaded empty
  // stays empty, which disables the dropdown.
  const reasons = useEditReasons()?.[source] ?? punchReasonsSrcFilterData;
  const hasFailed = useSelector(PunchLogSelectors.getPunchEditReasonsStatus) === Status.failed;
  // If the list changes and the stored name is no longer found in it, the dropdown goes back to
  // the placeholder and the button is disabled.
  const chosen = findPunchEditReasonByName(
    reasons,
    useSelector(PunchLogSelectors.getAdjustedPunchReason) ?? '',
  );
  // Serves as the dropdown's first entry and as the text that choose compares with, so both must
  // use this same string.
  const placeholder = t('clocking.punchEdit.select');

  // The dropdown reports the text of an entry, not its reason. Picking the placeholder matches no
  // reason and so stores null, which clears the choice without an error. If two reasons share a
  // description, the first in the list is taken.
  function choose(text: string) {
    const reason = reasons.find(({ toffrsn_desc }) => toffrsn_desc === text);
    dispatch(PunchLogActions.setAdjustedPunchReason(reason?.toffrsn_name ?? null));
    // The list may have been replaced while it was open.
    if (!reason && text !== placeholder)
      dispatch(PunchLogActions.punchEditReqFailure('clocking.punchAdjustReasons.invalid'));
  }

  return (
    <View style={styles.column} {...getTestProps('editReasonPicker')}>
      {hasFailed && <LoadFailure onRetry={() => dispatch(getEditReasons())} />}
      <Dropdown
        label={t('clocking.title.reason')}
        values={[placeholder, ...reasons.map(reason => reason.toffrsn_desc)]}
        value={chosen?.toffrsn_desc ?? placeholder}
        disabled={reasons.length === 0}
        onSelect={choose}
        {...getTestProps('reasonPicker')}
      />
      <ButtonRow>
        <LargeButton
          primary
          disabled={isButtonDisabled || !chosen}
          onPress={onSubmit}
          {...getTestProps('submitEditReason')}
        >
          {t('buttons.primaryButtonText')}
        </LargeButton>
      </ButtonRow>
    </View>
  );
}

const styles = StyleSheet.create({
  column: { gap: metrics.margins.large, paddingTop: metrics.margins.base },
});
