/*
 * Binds each card name of a layout to a request and to the component that draws its answer. The
 * table CARDS is built once, when the module loads, and each entry waits for a name and an
 * onChange callback. cardFactories supplies both and returns functions that hand out the finished
 * elements. When shown, Query gets the request hook, and its state passes through renderState,
 * which turns it into the common card props plus the body.
 */
import type { ReactNode } from 'react';
import { type OnQueryChange, Query } from '../atoms';
import * as requests from '../hooks/requests';
import type { QueryState } from '../hooks/useMetricsFetch';
import {
  AverageResponseTimeCard,
  HXROrderCard,
  HXRPickCard,
  ModularsCard,
  NTCCard,
  ZoshOvertimeCard,
} from './countCards';
import { DigitalExperienceCard, TotalCustomerExperienceCard } from './experienceCards';
import type { CardProps } from './MetricCard';
import { BQMCard, SalesCard, ZRACard } from './moneyCards';
import { ActualToDemandCard, FTPCard, PreSubCard } from './percentageCards';
import { FPPBakeryCard, FPPDeliCard, VantraCard } from './progressCards';
import { TruckFreightList } from './TruckFreightList';

/** Joins a request to the card that shows its answer. It reports under its name in the layout, or `sharedName`. */
function card<Body>(
  useRequest: () => QueryState<Body>,
  render: (props: CardProps, body?: Body) => ReactNode,
  sharedName?: string,
) {
  // Made once for each call of card, not on each render, so Query receives the same function as
  // its child each time.
  const renderState = ({ fetching, error, result, reload }: QueryState<Body>) => {
    // Body is generic and promises no time stamp, hence the cast. The stamp is read from the top
    // level of the answer and is undefined while there is no result or when the answer keeps it
    // elsewhere.
    const lastUpdated = (result as { lastUpdatedTimeUTC?: string } | undefined)?.lastUpdatedTimeUTC;
    return render({ isLoading: fetching, errorMessage: error, retryCallback: reload, lastUpdated }, result);
  };
  // The hook is passed on and not called here, because this is a plain function and hooks may run
  // only while a component or another hook does. Each entry keeps one hook for good, so the order
  // of hooks inside Query cannot change with the card.
  return (name: string, onChange: OnQueryChange) => (
    <Query useAsyncHook={useRequest} queryName={sharedName ?? name} onChange={onChange}>
      {renderState}
    </Query>
  );
}

/**
 * Both sales cards use the same request and the same two fields; isPos only picks the titles. No
 * shared name is given, so each reports under its own key in CARDS.
 */
const salesCard = (isPos: boolean) =>
  card(requests.useSalesSummaryStoreRequest, (props, body) => (
    <SalesCard {...props} value={body?.totalSales} trend={body?.TYvsLY} isPos={isPos} />
  ));

/**
 * A key here is both the name a layout uses and, unless a shared name is given, the query name
 * that is reported, so renaming one changes both. The body is undefined until an answer arrives,
 * which is why the fields are read with ?. and may reach a card as undefined. The card then
 * decides between loading and failed.
 */
const CARDS = {
  salesCard: salesCard(false),
  posSalesCard: salesCard(true),
  ftpCard: card(requests.useFtpSummaryStoreRequest, (props, body) => (
    <FTPCard {...props} percentage={body?.totalFTP} trend={body?.TWvsLW} />
  )),
  preSubCard: card(requests.usePreSubSummaryStoreRequest, (props, body) => (
    <PreSubCard {...props} percentage={body?.totalPreSub} trend={body?.TWvsLW} />
  )),
  zraCard: card(requests.useZraSummaryStoreRequest, (props, body) => (
    <ZRACard {...props} value={body?.totalValueOfItems} totalItems={body?.totalItems} />
  )),
  readyModularsCard: card(requests.useModularsSummaryStoreRequest, (props, body) => (
    <ModularsCard {...props} value={body?.numReady} />
  )),
  bqmCard: card(requests.useBqmSummaryStoreRequest, (props, body) => (
    <BQMCard {...props} totalBQM={body?.totalBQM} numItems={body?.numItems} />
  )),
  ntcCard: card(requests.useNtcSummaryStoreRequest, (props, body) => (
    <NTCCard {...props} numOpenLetters={body?.numOpenLetters} />
  )),
  hxrPicksCard: card(requests.useHxrPicksSummaryStoreRequest, (props, body) => (
    <HXRPickCard {...props} qtyToPick={body?.qtyToPick} />
  )),
  hxrOrdersCard: card(requests.useHxrOrdersSummaryStoreRequest, (props, body) => (
    <HXROrderCard {...props} lwvOrderTotal={body?.lwvOrderTotal} />
  )),
  averageResponseTimeCard: card(requests.useAvgResponseTimeStoreRequest, (props, body) => (
    <AverageResponseTimeCard
      {...props}
      responseTime={body?.responseTime}
      isLookingGood={body?.isLookingGood}
    />
  )),
  zoshAndOvertimeCard: card(requests.useZoshOvertimeSummaryStoreRequest, (props, body) => (
    <ZoshOvertimeCard {...props} zosh={body?.zosh} overtime={body?.overtime} />
  )),
  actualToDemandCard: card(requests.useActualToDemandSummaryStoreRequest, (props, body) => (
    <ActualToDemandCard
      {...props}
      hoursIndexToDemand={body?.hoursIndexToDemand}
      wageIndexToPlan={body?.wageIndexToPlan}
    />
  )),
  customerExperienceCard: card(requests.useCustomerExperienceSummaryStoreRequest, (props, body) => {
    // This answer keeps its figures and its time stamp one level deeper. The lastUpdated below
    // must come after the spread of props, or the value taken from the top level would win.
    const scores = body?.customerExperienceMetrics;
    return (
      <TotalCustomerExperienceCard
        {...props}
        lastUpdated={scores?.lastUpdatedTimeUTC}
        totalScore={scores?.fiveStarScore}
        indexToGoal={scores?.combinedJXTPercentage}
        indexToGoalColor={scores?.color}
      />
    );
  }),
  digitalCustomerExperienceCard: card(
    requests.useCustomerExperienceSummaryStoreRequest,
    (props, body) => {
      // Same request and same nested stamp as the card above, but other scores. The shared name
      // passed as last argument makes both cards report as customerExperienceCard.
      const scores = body?.customerExperienceMetrics;
      return (
        <DigitalExperienceCard
          {...props}
          lastUpdated={scores?.lastUpdatedTimeUTC}
          totalGroceryScore={scores?.ogPickupPercentage}
          totalPickupScore={scores?.gmPickupPercentage}
        />
      );
    },
    'customerExperienceCard',
  ),
  vantraCard: card(requests.useVantraSummaryStoreRequest, (props, body) => (
    <VantraCard {...props} total={body?.total} numCompleted={body?.numCompleted} />
  )),
  fppBakeryCard: card(requests.useFppBakerySummaryStoreRequest, (props, body) => (
    <FPPBakeryCard
      {...props}
      totalProduceItems={body?.totalProduceItems}
      completedProduceItems={body?.completedProduceItems}
      totalBreakOutItems={body?.totalBreakOutItems}
      completedBreakOutItems={body?.completedBreakOutItems}
    />
  )),
  fppDeliCard: card(requests.useFppDeliSummaryStoreRequest, (props, body) => (
    <FPPDeliCard
      {...props}
      totalProduceItems={body?.totalProduceItems}
      completedProduceItems={body?.completedProduceItems}
      shift={body?.shift}
    />
  )),
  truckFreightCard: card(requests.useTruckFreightSummaryStoreRequest, (props, body) => (
    <TruckFreightList {...props} freights={body} />
  )),
};

/** The factory of each card, by its name in a layout. It gives the same element each time, which React then skips. */
export const cardFactories = (onChange: OnQueryChange) =>
  Object.fromEntries(
    Object.entries(CARDS).map(([name, render]) => {
      // The element is made here, outside the returned function, so repeated calls give the
      // identical object. It also fixes onChange: another callback needs a new call of
      // cardFactories, and that gives new elements.
      const element = render(name, onChange);
      return [name, () => element];
    }),
  );
