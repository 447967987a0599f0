/*
 * Draws the cards whose main content is a plain number with a label. Four of them only pick their
 * texts and ids and leave the layout to CountCard, while the response time and the zosh and
 * overtime cards lay out their own content. All of them pass through MetricCard, which shows the
 * content only when the request is done and the required figures are there. The texts and child
 * elements are nevertheless prepared in each state, so this code has to cope with undefined
 * figures.
 */
import { ColorScale, ThumbDownIcon, ThumbUpIcon } from '@velmora/xnr-shared-components';
import { View } from 'react-native';
import { CardTitle, MetricLabel, MetricNumber, TimeAgo, WeekdayTitle } from '../atoms';
import type { Figure } from '../services/answers';
import { useTexts } from '../texts';
import { type CardProps, MetricCard } from './MetricCard';
import { styles } from './styles';

/**
 * The id is the stem of the test ids and, when telemetryKey is left out, also the key under which
 * presses are counted.
 */
interface CountCardProps extends CardProps {
  readonly id: string;
  readonly telemetryKey?: string;
  readonly count: Figure;
  readonly title: string;
  /** What follows the day, for a count that belongs to one. */
  readonly dayTitle?: string;
  readonly label: string;
}

/**
 * The plain title heads the failed card in either case, since a failed request may have no time
 * stamp from which to tell a day. Once there is a count, dayTitle takes its place if given.
 */
function CountCard({ count, title, dayTitle, label, ...card }: CountCardProps) {
  const { id, lastUpdated } = card;
  return (
    <MetricCard {...card} required={[count]} errorTitle={title}>
      <TimeAgo timestamp={lastUpdated} />
      {dayTitle ? (
        <WeekdayTitle testID={`${id}Title`} timestamp={lastUpdated} title={dayTitle} />
      ) : (
        <CardTitle testID={`${id}Title`} title={title} />
      )}
      <View style={styles.valueRow}>
        <MetricNumber testID={`${id}Number`} number={count} />
        <MetricLabel testID={`${id}Label`} label={label} />
      </View>
    </MetricCard>
  );
}

export function ModularsCard({ value, ...card }: CardProps & Record<'value', Figure>) {
  const { modulars, ready } = useTexts().group('modularsCard');
  return <CountCard {...card} id="modulars" count={value} title={modulars} label={ready} />;
}

export function NTCCard({ numOpenLetters, ...card }: CardProps & Record<'numOpenLetters', Figure>) {
  const { title, letters } = useTexts().group('ntcCard');
  return <CountCard {...card} id="ntc" count={numOpenLetters} title={title} label={letters} />;
}

/**
 * The names shift here: the text called errorTitle becomes the plain title, and the text called
 * title becomes the one that follows the day. Swapping them would put the wrong wording on the
 * failed card.
 */
export function HXRPickCard({ qtyToPick, ...card }: CardProps & Record<'qtyToPick', Figure>) {
  const { errorTitle, title, label } = useTexts().group('hxrPickCard');
  const texts = { title: errorTitle, dayTitle: title, label };
  return <CountCard {...card} {...texts} id="hxrPick" telemetryKey="hxr_pick" count={qtyToPick} />;
}

/**
 * Takes its texts in the same crossed way as HXRPickCard. Its telemetry key is spelled differently
 * from its id, so changing the id for a test leaves the counted key alone.
 */
export function HXROrderCard({ lwvOrderTotal, ...card }: CardProps & Record<'lwvOrderTotal', Figure>) {
  const { errorTitle, title, label } = useTexts().group('hxrOrderCard');
  const texts = { title: errorTitle, dayTitle: title, label };
  return <CountCard {...card} {...texts} id="hxrOrder" telemetryKey="hxr_order" count={lwvOrderTotal} />;
}

/**
 * One flag settles text, colour and icon together, so they cannot contradict each other. Thumb has
 * a capital because JSX would take a lower-case name for a built-in element.
 */
function Verdict({ isGood }: { readonly isGood: boolean }) {
  const t = useTexts();
  const color = isGood ? ColorScale.green[100] : ColorScale.red[100];
  const Thumb = isGood ? ThumbUpIcon : ThumbDownIcon;
  const label = t(isGood ? 'avgResponseTime.good' : 'avgResponseTime.needsWork');
  return (
    <View style={styles.verdict}>
      <MetricLabel testID="avgResponseTimeLabel" label={label} color={color} />
      <Thumb size={16} color={color} />
    </View>
  );
}

/**
 * The verdict has three cases: true, false, and not given.
 */
interface ResponseTimeProps extends CardProps {
  readonly responseTime: Figure;
  readonly isLookingGood?: boolean | null;
}

/**
 * Only the time is required. A verdict of false still shows the "needs work" text, while null or
 * undefined leaves it out, which is why the test below is != null and not plain truth.
 */
export function AverageResponseTimeCard({ responseTime, isLookingGood, ...card }: ResponseTimeProps) {
  const title = useTexts()('avgResponseTime.title');
  return (
    <MetricCard
      {...card}
      id="avgResponseTime"
      telemetryKey="avgResponse"
      required={[responseTime]}
      errorTitle={title}
    >
      <TimeAgo timestamp={card.lastUpdated} />
      <WeekdayTitle testID="avgResponseTimeTitle" timestamp={card.lastUpdated} title={title} />
      <View style={styles.valueRow}>
        <MetricNumber testID="avgResponseTimeNumber" number={responseTime} unit="s" />
        {isLookingGood != null && <Verdict isGood={isLookingGood} />}
      </View>
    </MetricCard>
  );
}

/**
 * One missing figure fails the whole card, even if the other arrived. Both numbers are shown with
 * decimals.
 */
export function ZoshOvertimeCard({
  zosh,
  overtime,
  ...card
}: CardProps & Record<'zosh' | 'overtime', Figure>) {
  const { title, zoshLabel, overtimeLabel } = useTexts().group('zoshOvertimeCard');
  return (
    <MetricCard
      {...card}
      id="zoshAndOvertime"
      telemetryKey="zoshOT"
      required={[zosh, overtime]}
      errorTitle={title}
    >
      <TimeAgo timestamp={card.lastUpdated} />
      <CardTitle testID="zoshAndOvertimeTitle" title={title} />
      <View style={styles.pair}>
        <View style={[styles.valueRow, styles.shrinks]}>
          <MetricNumber testID="zoshAndOvertimeNumberZosh" number={zosh} decimals />
          <MetricLabel testID="zoshAndOvertimeLabelZosh" label={zoshLabel} />
        </View>
        <View style={[styles.valueRow, styles.shrinks]}>
          <MetricNumber testID="zoshAndOvertimeNumberOvertime" number={overtime} decimals />
          <MetricLabel testID="zoshAndOvertimeLabelOvertime" label={overtimeLabel} />
        </View>
      </View>
    </MetricCard>
  );
}
