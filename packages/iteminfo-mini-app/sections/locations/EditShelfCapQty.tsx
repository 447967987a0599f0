/*
 * Lets a user change the shelf capacity of each position at one location and posts only the rows
 * whose number differs from the server's. The rows are built from the location's mods, live in
 * local state and take in the outcomes that the store receives after a post. The store also
 * decides what the sheet shows: a spinner, an error with one button, or the form. Full success
 * calls the parent back, and unmounting resets the shared shelf-cap state.
 */
import { useDispatch, useSelector } from '@velmora/global-store';
import { FontIcon } from '@velmora/ui-components';
import { MessageError, PrimaryButton, Spinner } from '@velmora/xnr-shared-components';
import { useEffect, useEffectEvent, useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { shelfCapFailedText, TEXTS } from '../../constants/texts';
import { BottomSheet, bold, Colors, KeyboardSpace, ListSeparator, QuantityInput, regular } from '../../kit';
import { TelemetryConstants, telemetryService } from '../../services/telemetryService';
import type { SalesFloorLocation, ShelfCapOutcome } from '../../services/wireFormats';
import {
  itemInfoSelector,
  iteminfoShelfCapDataSelector,
  iteminfoShelfCapEditAllSuccess,
  iteminfoShelfCapErrorSelector,
  iteminfoShelfCapFailedPositions,
  iteminfoShelfCapIsLoadingSelector,
  iteminfoShelfCapModalTitleSelector,
} from '../../state/selectors';
import { ShelfCapActions } from '../../state/shelfCap';
import { userSelector } from '../../state/shellSelectors';
import { positionText } from './positionText';
import { editsOf, toRow, withOutcomes } from './shelfCapRows';

interface EditShelfCapQtyProps {
  readonly locationEditing: SalesFloorLocation;
  readonly onDismiss: () => void;
  /**
   * Kept apart from onDismiss so that the parent can tell a finished save from a sheet that was
   * merely closed.
   */
  readonly dismissShelfEditModalFromSuccess: () => void;
  readonly retailUOM?: string;
}

/**
 * Renders nothing for a position that the outcomes do not mention, so such a row carries no
 * verdict.
 */
function ResultIcon({ outcome }: { readonly outcome?: ShelfCapOutcome }) {
  if (!outcome) return null;
  return outcome.successful ? (
    <FontIcon
      name="inbox-icon-checkmark"
      size={35}
      color={Colors.greenTextColor}
      accessibilityLabel="Saved"
    />
  ) : (
    <FontIcon name="close" size={24} color={Colors.redTextColor} accessibilityLabel="Not saved" />
  );
}

/** The sheet and its form. What is typed is kept above the sheet, whose content goes while the PIN prompt covers it. */
export function EditShelfCapQty({
  locationEditing,
  onDismiss,
  dismissShelfEditModalFromSuccess,
  retailUOM = '',
}: EditShelfCapQtyProps) {
  const dispatch = useDispatch();
  const user = useSelector(userSelector);
  const { gtin } = useSelector(itemInfoSelector);
  const title = useSelector(iteminfoShelfCapModalTitleSelector);
  const outcomes = useSelector(iteminfoShelfCapDataSelector);
  const error = useSelector(iteminfoShelfCapErrorSelector);
  const failedPositions = useSelector(iteminfoShelfCapFailedPositions);
  const isAllSaved = useSelector(iteminfoShelfCapEditAllSuccess);
  const isPosting = useSelector(iteminfoShelfCapIsLoadingSelector);
  // The initialiser runs on mount only, so another location needs a fresh mount. It must not run
  // on each render, because toRow gives each row a new random key and the inputs would lose their
  // identity.
  const [rows, setRows] = useState(() => (locationEditing.mods ?? []).map(toRow));
  // Only enables the button; which rows go out is decided by editsOf. It stays true after a
  // partial failure, so the failed rows can be sent again without touching a field.
  const [isEdited, setIsEdited] = useState(false);

  const [appliedOutcomes, setAppliedOutcomes] = useState(outcomes);
  // State is set during render, so React starts over with the merged rows before the old ones
  // reach the screen. Remembering the outcomes object merges it once and stops the loop. Take a
  // row with capacity 6 typed as 8: when saved its capacity becomes 8 and it is no longer an edit;
  // when failed it keeps 6 and is sent again.
  if (outcomes && outcomes !== appliedOutcomes) {
    setAppliedOutcomes(outcomes);
    setRows(withOutcomes(rows, outcomes));
  }

  // However the sheet goes: an edit that is on its way tells its failure in a notice then.
  useEffect(() => () => void dispatch(ShelfCapActions.ResetShelfCap()), [dispatch]);

  // The parent passes a new function on each render. As a dependency it would run the close again
  // while isAllSaved is still true.
  const close = useEffectEvent(dismissShelfEditModalFromSuccess);
  useEffect(() => {
    if (isAllSaved) close();
  }, [isAllSaved]);

  const submitText = outcomes ? TEXTS.RESUBMIT : TEXTS.SUBMIT;

  function change(key: string, updatedCapacity: number) {
    // The updater works from the latest rows, so two quick changes do not undo each other.
    setRows(current =>
      current.map(row => (row.key === key ? { ...row, updatedCapacity, successUpdated: undefined } : row)),
    );
    setIsEdited(true);
  }

  function submit() {
    const sgln195 = locationEditing.sgln195 ?? '';
    telemetryService.event(TelemetryConstants.SHELF_CAP_EDIT, { sgln195, typeOfSubmit: submitText });
    // With rows going from 4 to 4 and from 6 to 9, a single edit with capacity 9 is sent. A row
    // without a known capacity starts at -1 on both sides, so it goes out only after a number is
    // entered.
    dispatch(
      ShelfCapActions.ShelfCapEditRequest(gtin, user, {
        sgln195,
        userId: user.userId ?? '',
        positionEdits: editsOf(rows),
      }),
    );
  }

  function leaveError() {
    // A client error sends the same rows again, which is possible because they outlive the error
    // view. Any other error is just cleared, and the form comes back with what was typed.
    dispatch(ShelfCapActions.UpdateShelfCapModalTitle(TEXTS.EDIT_SHELF_CAP));
    if (error?.isClientError) submit();
    else dispatch(ShelfCapActions.ResetShelfCapError());
  }

  const spinner = (
    <View style={styles.centred}>
      <Spinner />
    </View>
  );
  const failure = error && (
    <View style={styles.centred}>
      <Text role="alert" style={styles.text}>
        {error.message}
      </Text>
      <PrimaryButton small onPress={leaveError}>
        {error.isClientError ? TEXTS.TRY_AGAIN : TEXTS.OKAY}
      </PrimaryButton>
    </View>
  );
  // Persisting handled taps lets the button react to the first tap while the keyboard is open,
  // rather than that tap only closing the keyboard.
  const form = (
    <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.form}>
      {failedPositions.length > 0 && (
        <MessageError style={styles.warning}>{shelfCapFailedText(failedPositions)}</MessageError>
      )}
      <Text style={[styles.text, styles.location]}>
        {TEXTS.LOCATION}: <Text style={styles.strong}>{locationEditing.displayName}</Text>
      </Text>
      {rows.map(({ key, position, updatedCapacity }, index) => (
        <View key={key}>
          {index > 0 && <ListSeparator />}
          <View style={styles.row}>
            <Text style={[styles.text, styles.position]}>
              {TEXTS.POSITION}: <Text style={styles.strong}>{positionText(position)}</Text>
            </Text>
            <ResultIcon outcome={outcomes?.[position]} />
            {/* The service takes a capacity by its position's number. */}
            {position >= 0 && (
              <QuantityInput
                id={index}
                qty={updatedCapacity}
                unit={retailUOM}
                onCountChanged={value => change(key, value)}
              />
            )}
          </View>
        </View>
      ))}
      <PrimaryButton block disabled={!isEdited} style={styles.submit} onPress={submit}>
        {submitText}
      </PrimaryButton>
      <KeyboardSpace />
    </ScrollView>
  );

  // The spinner also covers isAllSaved, so the form does not flash up between the end of the post
  // and the effect that closes the sheet. The form follows only a null or undefined failure, so
  // the error selector must not yield false for no error.
  return (
    <BottomSheet visible title={title} onDismiss={onDismiss}>
      {isPosting || isAllSaved ? spinner : (failure ?? form)}
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  centred: { minHeight: 200, alignItems: 'center', justifyContent: 'center', gap: 16, padding: 16 },
  form: { paddingHorizontal: 16 },
  warning: { marginBottom: 12 },
  text: regular(16, 24),
  strong: bold(16, 24),
  location: { padding: 12, borderRadius: 4, backgroundColor: Colors.greyBg },
  row: { minHeight: 64, flexDirection: 'row', alignItems: 'center', gap: 8 },
  position: { flex: 1 },
  submit: { marginTop: 12 },
});
