import { Fragment, type ReactNode } from 'react';
import { View } from 'react-native';
import { Rule } from '../../components/Card';
import { PunchRow } from '../../components/PunchRow';
import type { Adjustment } from '../../services/punchLogFormats';
import { MEAL_END_OPTIONAL_PUNCH, MEAL_START_OPTIONAL_PUNCH } from '../../shared/defaultPunches';
import { type PunchRecord, PunchType } from '../../shared/punchCodes';
import { AdjustedPunchRow } from './AdjustedPunchRow';

export interface PunchListProps {
  /** The punches of one shift: the clock in first, the clock out last. */
  readonly punches: readonly PunchRecord[];
  /** Asks for the time of a punch. With the type of a meal punch, that may be a new one. */
  readonly onPick: (index: number, punchType?: PunchType) => void;
}

/** One shift of a day that someone else adjusted. */
export interface ManagerEditShift extends Adjustment {
  readonly shiftStartEndTime?: string | null;
  readonly shifts: readonly PunchRecord[];
}

interface PunchListFrameProps {
  readonly punches: readonly PunchRecord[];
  /** Given when another meal is on offer. */
  readonly onAddMeal?: PunchListProps['onPick'];
  readonly renderRow: (punch: PunchRecord, index: number) => ReactNode;
}

/** The rows of a shift. Before the clock out stand those that add a meal. */
export function PunchList({ punches, onAddMeal, renderRow }: PunchListFrameProps) {
  const last = punches.length - 1;
  const isMealOver = punches.at(-2)?.punchType === PunchType.MealEnd;
  const offer = (punch: PunchRecord, isDisabled: boolean) => (
    <>
      <PunchRow
        isEditable
        punch={punch}
        isDisabled={isDisabled}
        onActionPress={() => onAddMeal?.(last, punch.punchType)}
      />
      <Rule />
    </>
  );
  return (
    <View>
      {punches.map((punch, index) => (
        <Fragment key={index}>
          {index > 0 && <Rule />}
          {onAddMeal && index === last && isMealOver && offer(MEAL_START_OPTIONAL_PUNCH, false)}
          {onAddMeal && index === last && offer(MEAL_END_OPTIONAL_PUNCH, isMealOver)}
          {renderRow(punch, index)}
        </Fragment>
      ))}
    </View>
  );
}

/** A new shift is filled from its clock in on, and a meal from its start. */
export function AddPunchLogSummaryList({ punches, onPick }: PunchListProps) {
  const hasMeal = punches.some(punch => punch.punchType === PunchType.MealEnd && punch.punchTime);
  const mustWait = (index: number) =>
    index > 0 && (!punches[0]?.punchTime || (index < punches.length - 1 && !punches[index - 1]?.punchTime));
  return (
    <PunchList
      punches={punches}
      onAddMeal={hasMeal ? onPick : undefined}
      renderRow={(punch, index) => (
        <PunchRow
          isEditable
          punch={punch}
          source={punch.source}
          isDisabled={mustWait(index)}
          // With its type, a meal time that is being corrected would count as that of a further meal.
          onActionPress={() => onPick(index, punch.punchTime ? undefined : punch.punchType)}
        />
      )}
    />
  );
}

const offersMeal = (punches: readonly PunchRecord[]) => punches.length > 2 && !!punches.at(-2)?.punchTime;

export const EditPunchLogSummaryList = ({
  punches,
  onPick,
  isEditable,
}: PunchListProps & { readonly isEditable?: boolean }) => (
  <PunchList
    punches={punches}
    onAddMeal={offersMeal(punches) ? onPick : undefined}
    renderRow={(punch, index) => (
      <PunchRow
        showNoPunchActivity
        punch={punch}
        source={punch.source}
        isEditable={isEditable}
        onActionPress={() => onPick(index)}
      />
    )}
  />
);

export const ReviewPunchAdjustmentDetails = ({
  punches,
  onPick,
  adjustment,
}: PunchListProps & { readonly adjustment: Adjustment | null }) => (
  <PunchList
    punches={punches}
    onAddMeal={offersMeal(punches) ? onPick : undefined}
    renderRow={(punch, index) =>
      punch.isEdit ? (
        <AdjustedPunchRow
          punch={punch}
          adjustment={adjustment}
          onEdit={punch.isEditable ? () => onPick(index) : undefined}
        />
      ) : (
        <PunchRow
          showNoPunchActivity
          punch={punch}
          source={punch.source}
          isEditable={punch.isEditable}
          onActionPress={() => onPick(index)}
        />
      )
    }
  />
);
