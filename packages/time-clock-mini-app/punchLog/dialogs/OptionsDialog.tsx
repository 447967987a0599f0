/*
 * Offers what can be done with the selected day and leads on to the sheet that does it. Switches
 * from the remote configuration decide whether editing, confirming and the history are listed,
 * while the summary's entry decides whether a listed row can be pressed. A press closes this sheet
 * first, and the next one is opened through `useAfterHiding`, so that the two do not overlap.
 */
import { type PlainAction, useDispatch, useSelector } from '@velmora/global-store';
import { useAfterHiding } from '@velmora/ui-components/hooks';
import { Subheader, Touchable } from '@velmora/xnr-shared-components';
import { StyleSheet, View } from 'react-native';
import { BottomActionSheet } from '../../components/BottomActionSheet';
import { Picture } from '../../components/Picture';
import type { ImageName } from '../../images';
import { getTestProps } from '../../shared/testProps';
import { PunchLogActions, PunchLogSelectors } from '../../state/punchLog';
import { DlxSelectors } from '../../state/remoteConfig';
import { getValidQin } from '../../state/selectors';
import { TimeSelectors } from '../../state/time';
import { useTexts, useTranslated } from '../../texts';
import { colors, metrics } from '../../theme';
import { useGetPunchHistory } from '../components/useGetPunchHistory';
import { useSelectedDay } from '../components/useSelectedDay';

interface RowActionProps {
  readonly image: ImageName;
  /**
   * Also stands in when `disabledText` is empty, which leaves the row enabled.
   */
  readonly text: string;
  /** Given when the row is disabled: what it says then. */
  readonly disabledText?: string | false;
  readonly onPress: () => void;
}

/**
 * A single value both locks the row and explains why: any text in `disabledText` disables the
 * press, greys the pictures and replaces the label, so a locked row cannot be without its
 * explanation.
 */
function RowAction({ image, text, disabledText, onPress }: RowActionProps) {
  const tint = !!disabledText && styles.disabledImage;
  return (
    <Touchable
      disabled={!!disabledText}
      style={styles.row}
      pressedStyle={styles.pressed}
      onPress={onPress}
      {...getTestProps('RowAction')}
    >
      <Picture name={image} style={tint} />
      <Subheader style={[styles.text, !!disabledText && styles.disabledText]}>
        {disabledText || text}
      </Subheader>
      <Picture name="chevronRight" style={tint} />
    </Touchable>
  );
}

/** What can be done with the selected day. */
export function OptionsDialog() {
  const t = useTexts();
  const translated = useTranslated();
  const dispatch = useDispatch();
  const isShown = useSelector(PunchLogSelectors.getShowOptionsDialog);
  const offersEdit = useSelector(DlxSelectors.getIsPunchEditVisible);
  const offersAttestation = useSelector(DlxSelectors.getIsPunchAttestationVisible);
  const offersHistory = useSelector(DlxSelectors.getIsPunchHistoryVisible);
  // Without an entry its flags count as not set, so editing, adding and the history get their
  // disabled texts. Editing is locked by either of two things: a day that is not editable, or one
  // that is already edited. Confirming has no such condition.
  const { day, dayText, entry } = useSelectedDay();
  const qin = useSelector(getValidQin);
  const zone = useSelector(TimeSelectors.getTimeZone);
  const { refetch } = useGetPunchHistory(qin, day, zone);
  const { afterHiding, onModalHide } = useAfterHiding();
  const close = () => dispatch(PunchLogActions.setShowOptionsDialog(false));

  // The follow-up is handed over before the flag is cleared, so it is already waiting when the
  // sheet reports through `onModalHide` that it has gone. The next flag is not set here directly,
  // since both sheets would then be shown at once.
  function open(show: (isShown: boolean) => PlainAction) {
    afterHiding(() => dispatch(show(true)));
    close();
  }

  // The request starts at once and is not awaited: it runs while this sheet hides, and the history
  // sheet shows a spinner if it opens before the answer.
  function openHistory() {
    void refetch();
    open(PunchLogActions.setShowPunchHistoryDialog);
  }

  return (
    <BottomActionSheet show={isShown} header={dayText} closeActionSheet={close} onModalHide={onModalHide}>
      <View>
        {offersEdit && (
          <RowAction
            image="edit"
            text={t('buttons.editButton')}
            disabledText={
              (!entry?.isEditable || entry.isEdited) &&
              translated(entry?.editDisabledText || 'buttons.editButton')
            }
            onPress={() => open(PunchLogActions.setShowEditShiftDialog)}
          />
        )}
        <RowAction
          image="plus"
          text={t('buttons.addShiftButton')}
          disabledText={!entry?.isAddable && translated(entry?.addDisabledText || 'buttons.addButtonText')}
          onPress={() => open(PunchLogActions.setShowAddShiftDialog)}
        />
        {offersAttestation && (
          <RowAction
            image="checkMarkOutline"
            text={t('buttons.confirmAllButton')}
            onPress={() => open(PunchLogActions.setShowConfirmDialog)}
          />
        )}
        {offersHistory && (
          <RowAction
            image="punchLog"
            text={t('buttons.punchHistoryButton')}
            disabledText={!entry?.hasPunches && t('buttons.disabledPunchHistory')}
            onPress={openHistory}
          />
        )}
      </View>
    </BottomActionSheet>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: metrics.margins.large,
    paddingVertical: metrics.margins.large,
    borderTopWidth: metrics.horizontalLineHeight,
    borderTopColor: colors.Gray10,
  },
  pressed: { opacity: 0.5 },
  text: { flex: 1, color: colors.headerText },
  disabledText: { color: colors.lightText },
  disabledImage: { tintColor: colors.disabledText },
});
