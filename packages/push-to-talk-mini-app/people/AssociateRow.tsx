/*
 * Draws one person or one recent group call as a row of fixed height, with name, status labels,
 * job or call time, shift and an optional action button. The same component serves several lists,
 * which differ in the extra `directContact` fields of the entry and in the flags they pass. It is
 * memoised with its own comparison, so a reloaded roster redraws only rows whose content has
 * changed.
 */
import { memo } from 'react';
import { StyleSheet, Text, type TextProps, View } from 'react-native';
import { ClockedInIndicator } from '../components/Avatar';
import type { OnTalkBlocked } from '../components/TalkBlockedDialog';
import { getFullName, getPresence, isDndPresence } from '../shared/people';
import type { PttAssociate, PttGroup } from '../shared/types';
import { useTexts } from '../texts';
import { ApplicationStyles, Colors, Fonts } from '../theme';
import { AssociateStatusAction } from './AssociateStatusAction';

/**
 * The lists compute scroll positions from this number, and the row's style uses it too: with 65,
 * the row at index 10 starts at 650. Content that needs more room calls for a change here, not in
 * the style alone.
 */
export const ROW_HEIGHT = 65;

/** A roster entry; as a recent call or the sender of a voice message, with more to tell. */
export interface RowEntry extends PttAssociate {
  /**
   * Its mere presence, even as an empty string, turns the title into the text for a recent contact
   * and changes the row's key in `AssociateList`.
   */
  readonly directContactName?: string;
  /** Shown in place of the job. */
  readonly directContactTime?: string;
  /** Seconds since the epoch. */
  readonly directContactTimestamp?: number;
  readonly directContactGroup?: PttGroup;
}

interface Props {
  readonly associateData: RowEntry;
  readonly isFirst?: boolean;
  readonly isLast?: boolean;
  /** Inside a card. */
  readonly noBorders?: boolean;
  readonly hideSchedule?: boolean;
  /** Without it the row has no button. */
  readonly onTalk?: (entry: RowEntry) => void;
  readonly onTalkBlocked?: OnTalkBlocked;
}

// The row's height is fixed, so its lines may grow only a little.
const Line = (props: TextProps) => <Text numberOfLines={1} maxFontSizeMultiplier={1.2} {...props} />;

function Row({
  associateData: entry,
  isFirst,
  isLast,
  noBorders,
  hideSchedule,
  onTalk,
  onTalkBlocked,
}: Props) {
  const t = useTexts();
  const { directContactName: name, directContactGroup: group, schedStartTime, schedEndTime } = entry;
  // A roster entry shows the full name. A recent one uses a translated text, with the group's name
  // filled in when the call was made in a group.
  const title =
    name === undefined
      ? getFullName(entry)
      : t(group ? 'recent.group' : 'recent.oneOnOne', { name, group: group?.groupName });
  // A shift needs both ends to be shown. For a group it is left out, since the times would be
  // those of the one associate who called.
  const showsSchedule = !!schedStartTime && !!schedEndTime && !group && !hideSchedule;
  const { listRow, firstRow, lastRow, bareRow, fill } = ApplicationStyles;

  return (
    <View
      testID="associateRow"
      style={[listRow, styles.row, isFirst && firstRow, isLast && lastRow, noBorders && bareRow]}
    >
      <View style={styles.indicator}>{!group && <ClockedInIndicator associate={entry} />}</View>
      <View style={fill}>
        <View style={styles.titleLine}>
          <Line numberOfLines={group ? 2 : 1} style={[Fonts.mediumBold, styles.title]}>
            {title}
          </Line>
          {isDndPresence(getPresence(entry)) && (
            <Line style={[styles.label, styles.dndLabel]}>{t('associateStatus.dnd')}</Line>
          )}
          {entry.isAtMeal && (
            <Line style={[styles.label, styles.mealLabel]}>{t('associateStatus.meal')}</Line>
          )}
        </View>
        <Line style={Fonts.small}>{entry.directContactTime ?? entry.essentialData?.jobDesc}</Line>
        {showsSchedule && <Line style={Fonts.small}>{`${schedStartTime} - ${schedEndTime}`}</Line>}
      </View>
      {onTalk && (
        <AssociateStatusAction
          associate={entry}
          groupName={group?.groupName}
          onTalk={() => onTalk(entry)}
          onTalkBlocked={onTalkBlocked}
        />
      )}
    </View>
  );
}

/** A reloaded roster brings new records, most of which say what the former ones said. */
function areAlike({ associateData: entry, ...others }: Props, next: Props) {
  // The cheap identity test comes first, and only a replaced record is serialised. Two records
  // with the same fields in another order count as different, which costs a redraw but never shows
  // old data.
  const hasSameEntry =
    entry === next.associateData || JSON.stringify(entry) === JSON.stringify(next.associateData);
  // The remaining props are compared by identity, so a list that creates a new `onTalk` for each
  // render loses the benefit of the memo.
  return hasSameEntry && Object.entries(others).every(([key, value]) => value === next[key as keyof Props]);
}

export const AssociateRow = memo(Row, areAlike);

const styles = StyleSheet.create({
  row: { height: ROW_HEIGHT },
  indicator: { width: 10 },
  titleLine: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  title: { flexShrink: 1 },
  label: {
    ...Fonts.small,
    flexShrink: 0,
    color: Colors.darkestText,
    paddingHorizontal: 4,
    borderRadius: 2,
    overflow: 'hidden',
  },
  dndLabel: { backgroundColor: Colors.dndLabelBackground },
  mealLabel: { backgroundColor: Colors.mealLabelBackground },
});
