/*
 * Shows today's shifts on the home tab, and to those allowed to impersonate, a button to choose an
 * associate. `Card` loads a short span of days into the schedule slice, which the calendar shares,
 * and follows its status: a spinner while loading, then `TodaysRows`. The same `load` serves a
 * change of associate or day, a widget refresh and a pending `refresh` flag.
 */
import { getUserPresent, useDispatch, useSelector } from '@velmora/global-store';
import { lazyScreen, navigate } from '@velmora/shared-navigation';
import { useOnceFocused, useWidgetRefresh, type WidgetRefreshProps } from '@velmora/ui-components/hooks';
import { DateUtils, dayKey, useDayZone, useToday } from '@velmora/wfm-ui/dates';
import { ScheduleCard } from '@velmora/wfm-ui/ScheduleCard';
import { Warning } from '@velmora/wfm-ui/Warning';
import { LinkButton, SecondaryButton } from '@velmora/xnr-shared-components/buttons';
import { Subheader } from '@velmora/xnr-shared-components/typography';
import { useEffect, useEffectEvent, useState } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { Loading } from '../components/Loading';
import { shiftDetailsParams } from '../components/navigation';
import { StoreDays } from '../components/StoreDays';
import { getSchedule } from '../state/selectors';
import { ScheduleStatus } from '../state/types';
import { useTexts } from '../texts';
import { CalendarTheme } from '../theme';
import { useImpersonation } from '../workflows/associate';
import { useFeatureFlags } from '../workflows/featureFlags';
import { RefreshTypes, setScheduleItemsAsync } from '../workflows/loadSchedule';
import { DAYS_AHEAD, emptyRow, getIsTodayAll, ScheduleSelectors } from './selectors';

/**
 * Imported on demand, so the editor's code need not load with the card for users who cannot open
 * it.
 */
const ImpersonationEditor = lazyScreen(
  async () => (await import('./ImpersonationEditor')).ImpersonationEditor,
);

/**
 * Expects a finished load; `Card` renders it in that state only.
 */
function TodaysRows({ today }: { readonly today: string }) {
  const t = useTexts();
  const { hideMeals } = useFeatureFlags();
  const { error, current } = useSelector(getSchedule);
  const zone = useDayZone();
  const rows = useSelector(state => ScheduleSelectors.getScheduleItems(state, today));

  // Three cases: a failure without cached data replaces the rows by a warning; with cached data,
  // the rows stay and a warning with their age goes above them; "empty" counts as no failure and
  // falls through to a single row without shifts.
  if (error && error.type !== 'empty' && !error.cacheUsed) {
    return (
      <>
        <Subheader role="heading" style={styles.block}>
          {t('wfmUi.day.your_schedule')}
        </Subheader>
        <Warning style={styles.failure}>{t('dashboardSchedule.could_not_load_today_schedule')}</Warning>
      </>
    );
  }

  // Assigned shifts come before time off in `rows`, so the first row has a shift whenever the day
  // has one. On a day with time off only, or with nothing, the press does nothing.
  function openFirstShift() {
    const shift = rows[0]?.shifts?.[0];
    if (!shift) return;
    const params = { ...shiftDetailsParams(shift), loadSchedule: true };
    navigate('scheduleScreen', { screen: 'scheduleNav.shiftDetailsScreen', params });
  }

  const updated = DateUtils.formatFriendlyLastUpdateTime(current?.lastUpdateTime, t, zone);
  return (
    <>
      {error?.cacheUsed && (
        <Warning style={styles.block}>
          {`${t('dashboardSchedule.could_not_load_latest_schedule')}\n${t('dashboardSchedule.last_updated')} ${updated}`}
        </Warning>
      )}
      <ScheduleCard.Body
        simple
        shifts={rows.length ? rows : [emptyRow(today)]}
        theme={CalendarTheme}
        hideMeal={hideMeals}
        onPress={openFirstShift}
      />
    </>
  );
}

interface Props extends WidgetRefreshProps {
  readonly style?: StyleProp<ViewStyle>;
  readonly testID?: string;
}

/**
 * Kept apart from `DashboardCard` because `useToday` needs the zone that `StoreDays` provides, and
 * a component cannot read a context that it provides itself.
 */
function Card({ style, testID, ...refreshProps }: Props) {
  const t = useTexts();
  const dispatch = useDispatch();
  const today = useToday();
  const [associate] = useImpersonation();
  const hasUser = useSelector(getUserPresent);
  // Status and `refresh` are selected one by one, so that other changes in the slice do not render
  // the card again.
  const status = useSelector(state => getSchedule(state).status);
  const refresh = useSelector(state => getSchedule(state).refresh);
  // Hides the link to the full schedule when today has rows but none of the following days is
  // known.
  const isTodayAll = useSelector(state => getIsTodayAll(state, today));
  // Stays true until the sheet reports that it has gone, so the editor is not unmounted while it
  // slides away.
  const [isEditing, setIsEditing] = useState(false);
  // Home-office staff have no schedule of their own, but this is where they choose someone else's.
  const isHidden = (useFeatureFlags().noSchedule && !associate.allowed) || !hasUser;

  function load() {
    if (isHidden) return;
    // Runs to five days after today. The selectors look ahead by the same `DAYS_AHEAD`, so the two
    // must change together, or the link to the full schedule would be decided on days that were
    // not requested.
    const span = { startDate: today, endDate: dayKey(DateUtils.addDaysToDate(today, DAYS_AHEAD)) };
    const options = {
      ...span,
      force: refresh,
      pullAvailableShifts: false,
      refreshType: RefreshTypes.COLD,
      prevScheduleAge: null,
      source: 'dashboard',
    };
    void dispatch(setScheduleItemsAsync(associate, options));
  }

  // Wrapped so that the effect sees the current `refresh` without running when it changes;
  // `useOnceFocused` below takes care of that case.
  const loadByItself = useEffectEvent(load);
  // biome-ignore lint/correctness/useExhaustiveDependencies: these are the reasons to load
  useEffect(() => loadByItself(), [associate, isHidden, today]);
  useWidgetRefresh(refreshProps, 'schedule', load);
  // Of a change that is heard of when its owner has left the schedule. On the schedule, the calendar loads.
  useOnceFocused(refresh && status === ScheduleStatus.FINISH_LOADING, load);

  // Without a status there is nothing to show yet, except to those who may impersonate: they need
  // the button before any schedule has been loaded. It then stands alone and gets a bottom margin.
  if (isHidden || !(status || associate.allowed)) return null;
  return (
    <ScheduleCard style={style} testID={testID}>
      {associate.allowed && (
        <SecondaryButton
          block
          style={[styles.block, !status && styles.alone]}
          onPress={() => setIsEditing(true)}
        >
          {`${associate.qin ? 'Edit' : 'Set'} Impersonation`}
        </SecondaryButton>
      )}
      {isEditing && associate.allowed && <ImpersonationEditor onClose={() => setIsEditing(false)} />}
      {status === ScheduleStatus.LOADING && <Loading style={styles.loading} />}
      {status === ScheduleStatus.FINISH_LOADING && (
        <>
          <TodaysRows today={today} />
          <ScheduleCard.Footer>
            {!isTodayAll && (
              <LinkButton
                small
                hitSlop={12}
                testID="ViewScheduleButton"
                style={styles.link}
                onPress={() => navigate('scheduleScreen')}
              >
                {t('dashboardSchedule.view_full_schedule')}
              </LinkButton>
            )}
          </ScheduleCard.Footer>
        </>
      )}
    </ScheduleCard>
  );
}

/** Today's shifts, on the home tab. */
export const DashboardCard = (props: Props) => (
  <StoreDays>
    <Card {...props} />
  </StoreDays>
);

const styles = StyleSheet.create({
  block: { marginTop: 16, marginHorizontal: 16 },
  alone: { marginBottom: 16 },
  failure: { margin: 16 },
  // About as high as the usual day, so that the cards below hardly move when it comes.
  loading: { minHeight: 176 },
  link: { alignSelf: 'flex-end', marginHorizontal: 16, marginBottom: 12 },
});
