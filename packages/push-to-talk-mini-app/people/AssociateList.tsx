/*
 * Renders the roster, the recent calls or a search result as windowed rows, and explains an empty
 * list instead of leaving it blank. The caller filters and sorts; this code supplies the row keys,
 * the talk handler and the dialog that tells why a talk is blocked. Only a list with rows gets the
 * schedule header, and only outside a search.
 */
import { useDispatch, useSelector } from '@velmora/global-store';
import { navigate } from '@velmora/shared-navigation';
import { LinkButton, Spinner } from '@velmora/xnr-shared-components';
import { StyleSheet, Text, View } from 'react-native';
import { LoadFailure } from '../components/LoadFailure';
import { useTalkBlockedDialog } from '../components/TalkBlockedDialog';
import { WindowedRows } from '../components/WindowedRows';
import { AssociateActions, AssociateSelectors } from '../state/associates';
import { isWeeklyScheduleEnabled } from '../state/remoteConfig';
import { SpeechSelectors } from '../state/speech';
import { useTexts } from '../texts';
import { ApplicationStyles, Colors, Fonts, Metrics } from '../theme';
import { AssociateRow, ROW_HEIGHT, type RowEntry } from './AssociateRow';
import { RbacSelectors } from './RbacSelectors';
import { talkToAssociate, talkToGroup } from './talkTo';

interface Props {
  /** Filtered and ordered. */
  readonly associates: readonly RowEntry[];
  readonly isSearch?: boolean;
}

/**
 * Defined once outside the component, so the memoised rows get the same function on each render.
 * An entry with a group calls that group, not the associate who is named in the row.
 */
const onTalk = (entry: RowEntry) =>
  entry.directContactGroup ? talkToGroup(entry.directContactGroup) : talkToAssociate(entry);

/**
 * One person can appear several times among recent contacts, so the index joins the key there: the
 * same user at positions 0 and 3 gets two different keys. Roster entries use the bare user id,
 * which lets a row keep its identity when the order changes.
 */
const keyOf = ({ userId, directContactName }: RowEntry, index: number) =>
  directContactName === undefined ? userId : `Recent-${index}-${userId}`;

function ScheduleHeader() {
  const t = useTexts();
  // The hook is the condition itself, so it runs on each render even though the component may
  // return early.
  if (!useSelector(state => isWeeklyScheduleEnabled(state) && RbacSelectors.isWeeklyScheduleVisible(state)))
    return null;
  return (
    <View style={styles.scheduleHeader}>
      <Text style={[Fonts.mediumBold, ApplicationStyles.fill]}>{t('roster.todaySchedule')}</Text>
      <LinkButton small onPress={() => navigate('scheduleScreen', { screen: 'scheduleNav.roster' })}>
        {t('roster.weeklySchedule')}
      </LinkButton>
    </View>
  );
}

function EmptyList() {
  const t = useTexts();
  const dispatch = useDispatch();
  const isLoading = useSelector(
    state => AssociateSelectors.isFetchingAssociateList(state) || SpeechSelectors.isDataLoading(state),
  );
  const hasFailed = !!useSelector(AssociateSelectors.getAssociatesError);

  // Loading is tested before failure, so an error still held from an earlier request does not hide
  // the spinner during a new one. The text about no matches is left for a list that is neither
  // loading nor failed.
  if (isLoading) return <Spinner style={styles.spinner} />;
  if (hasFailed) return <LoadFailure retry={() => dispatch(AssociateActions.associateListRequest())} />;
  return (
    <View style={styles.noMatches}>
      <Text style={ApplicationStyles.emptyText}>{t('roster.noMatching')}</Text>
    </View>
  );
}

/** For a `RowsScrollView`. */
export function AssociateList({ associates, isSearch }: Props) {
  // Must stay above the early return: hooks have to run in the same order whether or not there are
  // rows.
  const { onTalkBlocked, blockedDialog } = useTalkBlockedDialog();
  if (!associates.length) return <EmptyList />;
  return (
    <View>
      {!isSearch && <ScheduleHeader />}
      <WindowedRows
        rows={associates}
        rowHeight={ROW_HEIGHT}
        renderRow={(entry, index) => (
          <AssociateRow
            key={keyOf(entry, index)}
            associateData={entry}
            isFirst={index === 0}
            isLast={index === associates.length - 1}
            onTalk={onTalk}
            onTalkBlocked={onTalkBlocked}
          />
        )}
      />
      {blockedDialog}
    </View>
  );
}

const styles = StyleSheet.create({
  scheduleHeader: { flexDirection: 'row', alignItems: 'center', gap: 8, marginBottom: 8 },
  spinner: { alignSelf: 'center', margin: 32 },
  noMatches: { backgroundColor: Colors.white, borderRadius: Metrics.borderRadiusRounded },
});
