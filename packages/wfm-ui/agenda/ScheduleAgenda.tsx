/*
 * Shows a schedule as a scrolling list of days, or an error or loading view in its place. The
 * parent owns the selected day: it sends a `target` down to scroll to, and hears through
 * `onScroll` which day has come to the top. `useRowScroll` works with row numbers, so the list
 * translates between those and day keys in both directions. An error that comes with cached data
 * doesn't replace the list, but can appear above today's row.
 */
import type { MomentInput } from '@velmora/dates';
import { Caption, Headline } from '@velmora/xnr-shared-components/typography';
import { memo, type ReactNode, useEffect, useEffectEvent } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { formatFriendlyLastUpdateTime } from '../dates/captions';
import { dayKey } from '../dates/days';
import { useDayZone, useToday } from '../dates/useToday';
import { Colors, roles } from '../palette';
import type { AgendaDay, ScheduleError, ScheduleItem } from '../records';
import { Day, type DayProps } from '../rows/Day';
import type { ScheduleTheme } from '../themes';
import { useTranslationsAndDate } from '../translations';
import { rowsOfDay } from './agendaDays';
import { ScheduleErrorView, type ScheduleErrorViewProps } from './ScheduleErrorView';
import { useRowScroll } from './useRowScroll';

interface DayBlockProps {
  readonly theme: ScheduleTheme;
  readonly hideMeal?: boolean;
  readonly onItemPress?: (item: ScheduleItem) => void;
  readonly onActionPress?: (day: AgendaDay) => void;
}

export interface AgendaOptions
  extends DayBlockProps,
    Pick<ScheduleErrorViewProps, 'emptyIcon' | 'errorIcon'> {
  readonly error?: ScheduleError | null;
  /**
   * Without it, neither the time of the last update nor the notice about cached data shows.
   */
  readonly lastUpdateTime?: MomentInput;
  readonly loadingIndicator?: () => ReactNode;
  /** Offered when the error says that it is worth it. */
  readonly retry?: () => void;
}

interface Props extends AgendaOptions {
  readonly content: readonly AgendaDay[];
  /** The list scrolls to the day each time that this is a new record. */
  readonly target: { readonly day: string };
  /**
   * Gets the day's key, in the same form as `target.day`.
   */
  readonly onScroll: (topDay: string) => void;
  /** After the time of the last update. */
  readonly previousIcon?: ReactNode;
  readonly todayNotice?: DayProps['todayNotice'];
  readonly todayNoticePress?: DayProps['onTodayNoticePress'];
}

/**
 * Memoised because the list renders again while it scrolls. That only helps as long as the day
 * record, the theme and the handlers keep their identity between renders, so callers shouldn't
 * build them inline.
 */
const DayBlock = memo(function DayBlock({
  day,
  theme,
  ...handlers
}: DayBlockProps & Pick<DayProps, 'todayNotice' | 'onTodayNoticePress'> & { readonly day: AgendaDay }) {
  return (
    <View
      testID={`agendaDay-${dayKey(day.data)}`}
      style={[styles.block, theme.day.container, day.highlight && styles.highlight]}
    >
      {rowsOfDay(day).map(({ item, hideDay }, index) => (
        <Day key={index} item={item} hideDay={hideDay} theme2={theme.day} {...handlers} />
      ))}
    </View>
  );
});

/**
 * Stands above today's row only, so a list without today shows no update time. When cached data is
 * in use, the error takes the place of the plain gap.
 */
function LastUpdate({
  lastUpdateTime,
  error,
  previousIcon,
}: Pick<Props, 'lastUpdateTime' | 'error' | 'previousIcon'>) {
  const { t } = useTranslationsAndDate();
  const zone = useDayZone();
  if (!lastUpdateTime) return null;
  return (
    <>
      {error?.cacheUsed ? <ScheduleErrorView error={error.error} /> : <View style={styles.gap} />}
      <Caption style={styles.lastUpdate}>
        {`${t('wfmUi.agenda.last_updated')} ${formatFriendlyLastUpdateTime(lastUpdateTime, t, zone)}`}
      </Caption>
      {previousIcon}
    </>
  );
}

function AgendaList({ content, target, onScroll, theme, ...props }: Props) {
  const today = useToday();
  // Runs parallel to `content`: a row's number finds its key here, and a key finds its row.
  const keys = content.map(day => dayKey(day.data));
  // Reports the day of the row that the hook names. A number without a row, as in a list that has
  // since become shorter, counts as today.
  const { scrollProps, onRowLayout, scrollToRow, isPlaced, footerHeight } = useRowScroll(
    content.length,
    index => onScroll(keys[index] ?? today),
  );

  // As an effect event it reads the latest keys without making the effect depend on them, so new
  // content alone doesn't scroll the list. A day that isn't in the list is passed on as -1.
  const scrollToDate = useEffectEvent((day: string) => scrollToRow(keys.indexOf(day)));
  // Depends on the record and not on the day in it, so choosing the same day again scrolls back to
  // it.
  useEffect(() => scrollToDate(target.day), [target]);

  return (
    // The list is laid out from its first day on, which would flash by.
    <ScrollView testID="agenda" tabIndex={0} style={!isPlaced && styles.notPlaced} {...scrollProps}>
      {content.map((day, index) => (
        <View key={keys[index]} style={styles.row} onLayout={event => onRowLayout(index, event)}>
          {day.nextMonth ? (
            <Headline style={[styles.month, theme.newMonthText]}>{day.nextMonth}</Headline>
          ) : null}
          {keys[index] === today && (
            <LastUpdate
              lastUpdateTime={props.lastUpdateTime}
              error={props.error}
              previousIcon={props.previousIcon}
            />
          )}
          <DayBlock
            day={day}
            theme={theme}
            hideMeal={props.hideMeal}
            onItemPress={props.onItemPress}
            onActionPress={props.onActionPress}
            todayNotice={props.todayNotice}
            onTodayNoticePress={props.todayNoticePress}
          />
        </View>
      ))}
      <View style={{ height: footerHeight }} />
    </ScrollView>
  );
}

export function ScheduleAgenda(props: Props) {
  const { error, content, emptyIcon, errorIcon, retry, loadingIndicator } = props;
  // Comes before the check for content, so an error without cached data hides any days that are
  // still at hand. The retry is passed on only if the error allows it.
  if (error && !error.cacheUsed) {
    return (
      <ScheduleErrorView
        errorType={error.type}
        error={error.error}
        emptyIcon={emptyIcon}
        errorIcon={errorIcon}
        retry={error.retry ? retry : undefined}
      />
    );
  }
  // An empty list means that the days haven't come yet, so it shows the loading indicator and not
  // a message about an empty schedule.
  return content.length ? (
    <AgendaList {...props} />
  ) : (
    <View style={styles.loading}>{loadingIndicator?.()}</View>
  );
}

/**
 * `notPlaced` makes the list transparent instead of leaving it out, since its rows must be laid
 * out before it can scroll to one of them.
 */
const styles = StyleSheet.create({
  loading: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  notPlaced: { opacity: 0 },
  row: { paddingTop: 12 },
  block: { marginHorizontal: 16, overflow: 'hidden' },
  highlight: { borderWidth: 1, borderColor: roles.highlight },
  month: { marginHorizontal: 16, marginTop: 8, marginBottom: 12 },
  gap: { height: 8 },
  lastUpdate: { marginBottom: 12, textAlign: 'center', color: Colors.CharcoalGray },
});
