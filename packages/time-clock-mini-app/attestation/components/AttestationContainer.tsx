/*
 * Draws a day as a header that opens and closes, and chooses where its punches come from. A day
 * that was not edited is drawn from the shifts it already holds; an edited one from rows given by
 * the caller or, without these, from a detail request. The part that makes the request is mounted
 * only while the day is open. Whether the day is confirmed is not kept here: the box reports a
 * press to the caller, and the new value comes back with the day.
 */
import { useDispatch } from '@velmora/global-store';
import { useAsync } from '@velmora/ui-components/useAsync';
import { Body, CheckboxItem, Spinner, Subheader2, Touchable } from '@velmora/xnr-shared-components';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { LoadFailure } from '../../components/LoadFailure';
import { Picture } from '../../components/Picture';
import { PunchRow } from '../../components/PunchRow';
import { useDayText } from '../../components/useDayText';
import { AdjustedPunchRow } from '../../punchLog/components/AdjustedPunchRow';
import { type ManagerEditShift, PunchList } from '../../punchLog/components/punchLists';
import { getAssociatePunchDetails } from '../../punchLog/workflows/loadDay';
import type { Adjustment } from '../../services/punchLogFormats';
import type { PunchRecord } from '../../shared/punchCodes';
import { flattenShiftPunches, type Shifts } from '../../shared/shifts';
import { getTestProps } from '../../shared/testProps';
import { SHORT_MONTH_DAY } from '../../shared/timeFormats';
import type { PunchLogDay } from '../../state/punchLog';
import { useTexts } from '../../texts';
import { colors, metrics } from '../../theme';

interface AttestationCardProps {
  /** The punches of one shift. */
  readonly shifts: readonly PunchRecord[];
  readonly isAttested: boolean;
  /**
   * Without it even an edited punch is drawn as a plain row.
   */
  readonly adjustment?: Adjustment;
}

/**
 * Chooses the row for each punch by itself, so a card can mix adjusted and plain rows. The
 * confirmed state only colours the check of the plain ones.
 */
const AttestationCard = ({ shifts, isAttested, adjustment }: AttestationCardProps) => (
  <PunchList
    punches={shifts}
    renderRow={punch =>
      punch.isEdit && adjustment ? (
        <AdjustedPunchRow punch={punch} adjustment={adjustment} />
      ) : (
        <PunchRow
          showNoPunchActivity
          punch={punch}
          checkColor={isAttested ? colors.greatText : colors.Gray160}
        />
      )
    }
  />
);

/**
 * Gives each shift a card of its own and hands the same adjustment to all of them.
 */
const renderCards = (shifts: Shifts, isAttested: boolean, adjustment?: Adjustment) =>
  shifts.map((shift, index) => (
    <AttestationCard
      key={index}
      shifts={flattenShiftPunches(shift)}
      isAttested={isAttested}
      adjustment={adjustment}
    />
  ));

/** Who adjusted a day, and why, is not in the summary. */
function AdjustedDay({ day }: { readonly day: PunchLogDay }) {
  const dispatch = useDispatch();
  const { fetching, result: detail, reload } = useAsync(() => dispatch(getAssociatePunchDetails(day.date)));
  // This test comes first, because a missing detail means a failure only when the request has
  // ended.
  if (fetching) return <Spinner style={styles.spinner} {...getTestProps('ReviewPunchAdjustmentsLoading')} />;
  if (!detail) return <LoadFailure onRetry={reload} />;
  // The detail serves twice, as the source of the shifts and as the adjustment of their rows. The
  // confirmed state is taken from the day instead, since that one follows a box changed on the
  // sheet but not yet sent.
  return renderCards(detail.shifts ?? [], !!day.isAttested, detail);
}

interface AttestationContainerProps {
  readonly shiftData: PunchLogDay;
  /**
   * Only colours the date, so the failure can be seen while the day is closed.
   */
  readonly hasFailed: boolean;
  /**
   * Receives the wanted state. The box changes when the caller passes a day with that state.
   */
  readonly onCheckBoxClicked: (isAttested: boolean) => void;
  /**
   * Read for the first render only; a later change neither opens nor closes the day.
   */
  readonly isViewExpanded?: boolean;
  /** Shown in place of what the service tells of an adjusted day. */
  readonly managerEditPunchesInit?: readonly ManagerEditShift[];
}

/** One day of the week: its date, and behind that its punches and the box that confirms them. */
export function AttestationContainer({
  shiftData: day,
  hasFailed,
  onCheckBoxClicked,
  isViewExpanded = false,
  managerEditPunchesInit,
}: AttestationContainerProps) {
  const t = useTexts();
  const dayText = useDayText();
  const [isExpanded, setIsExpanded] = useState(isViewExpanded);
  const { isAttested, shifts } = day;

  // The order matters: a day without shifts shows the empty text even when it is edited, and so
  // asks for no detail. Rows given by the caller win over the request even when the list is empty,
  // since only null or undefined falls through to it.
  function renderPunches() {
    if (!shifts?.length) return <Body style={styles.none}>{t('clocking.punchLog.noPunchActivity')}</Body>;
    if (!day.isEdited) return renderCards(shifts, !!isAttested);
    return (
      managerEditPunchesInit?.map((shift, index) => (
        <AttestationCard key={index} shifts={shift.shifts} isAttested={!!isAttested} adjustment={shift} />
      )) ?? <AdjustedDay day={day} />
    );
  }

  // When isAttested is null the header still opens and its arrow turns, but neither the box nor
  // the punches appear.
  return (
    <View style={styles.day}>
      <Touchable
        aria-expanded={isExpanded}
        style={styles.header}
        onPress={() => setIsExpanded(!isExpanded)}
        {...getTestProps('expandButton')}
      >
        <Subheader2 style={[styles.date, hasFailed && styles.failed]} {...getTestProps('dateHeadline')}>
          {dayText(day.date, SHORT_MONTH_DAY)}
        </Subheader2>
        <Picture name={isExpanded ? 'chevronUp' : 'chevronDown'} {...getTestProps('expandButtonImage')} />
      </Touchable>
      {isExpanded && isAttested !== null && (
        <>
          <CheckboxItem
            label={t('clocking.punchAttestation.confirmPunches')}
            value={isAttested}
            onChange={onCheckBoxClicked}
            {...getTestProps('checkboxItem')}
          />
          {renderPunches()}
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  day: { borderBottomWidth: metrics.horizontalLineHeight, borderBottomColor: colors.Gray10 },
  header: { flexDirection: 'row', alignItems: 'center', minHeight: metrics.touchTarget },
  date: { flex: 1, color: colors.Gray160 },
  failed: { color: colors.punchLogEditTint },
  none: { paddingBottom: metrics.margins.medium, color: colors.subHeaderText },
  spinner: { alignSelf: 'center', marginVertical: metrics.margins.large },
});
