/*
 * Shows the expected trucks as rows of one card, with the section title above the card instead of
 * inside it. TruckFreightList goes through its states in a fixed order: loading, failed, empty,
 * then the rows. The later steps lean on the earlier ones, as the rows are mapped only once the
 * answer is known to be a non-empty array. It picks its state itself and does not use MetricCard,
 * which has no empty state.
 */
import { Body, ColorScale, Divider } from '@velmora/xnr-shared-components';
import { Fragment } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import {
  CardTitle,
  ErrorComponent,
  getCalendarFormat,
  MetricFlag,
  MetricLabel,
  MetricNumber,
} from '../atoms';
import truck from '../images/truck.png';
import type { Freight } from '../services/answers';
import { useTexts } from '../texts';
import { type CardProps, DataCard, LoadingCard, PlainCard } from './MetricCard';
import { styles as cardStyles } from './styles';

function TruckFreightCard({
  freight,
  testID,
}: {
  readonly freight: Freight | null;
  readonly testID: string;
}) {
  const { totalCases: label, arrived, arriving } = useTexts().group('truckFreightCard');
  // A null freight would throw when taken apart, so an empty object stands in for it. Its fields
  // are then undefined, the number shows its placeholder and the last line takes the text for a
  // truck still arriving.
  const { freightName, totalCases, status, hasArrived, arrivalTime } = freight ?? {};
  return (
    <View testID={testID}>
      <View style={cardStyles.spread}>
        <CardTitle title={freightName} />
        <MetricFlag status={status} />
      </View>
      <View style={cardStyles.valueRow}>
        <MetricNumber number={totalCases} />
        <MetricLabel label={label} />
      </View>
      <MetricLabel label={`${hasArrived ? arrived : arriving}: ${getCalendarFormat(arrivalTime)}`} />
    </View>
  );
}

interface TruckFreightListProps extends CardProps {
  readonly freights?: readonly Freight[];
}

/** Unlike the other cards it may well have nothing to show: then no truck comes. */
export function TruckFreightList({
  freights,
  isLoading,
  errorMessage,
  retryCallback,
}: TruckFreightListProps) {
  const { title, empty } = useTexts().group('truckFreightCard');
  // The test id differs by state, and the loading state passes none.
  const titled = (testID?: string) => (
    <CardTitle testID={testID} title={title} style={cardStyles.sectionTitle} />
  );

  if (isLoading) {
    return (
      <>
        {titled()}
        <LoadingCard testID="truckFreightListLoading" />
      </>
    );
  }
  // An answer that is there but is not an array, such as an object, counts as a failure. Without
  // this test it could get as far as freights.map and throw there.
  if (errorMessage || (freights && !Array.isArray(freights))) {
    return (
      <>
        {titled('truckFreightListErrorTitle')}
        <PlainCard testID="truckFreightListErrorCard" style={styles.failed}>
          <ErrorComponent testID="truckFreightListError" retryCallback={retryCallback} />
        </PlainCard>
      </>
    );
  }
  // Undefined, null and an empty array all end here, so an answer without a body reads as no
  // trucks, not as an error.
  if (!freights?.length) {
    return (
      <>
        {titled('truckFreightListEmptyTitle')}
        <PlainCard testID="truckFreightListEmptyCard">
          <View testID="truckFreightListEmptyText" style={styles.empty}>
            <Body>{empty}</Body>
          </View>
          <Image testID="truckFreightListEmptyImage" source={truck} style={styles.truck} />
        </PlainCard>
      </>
    );
  }

  // The position serves as key and test id, so two freights with the same name do not clash. The
  // divider goes before each row but the first: three rows get two dividers.
  const renderFreight = (freight: Freight, index: number) => (
    <Fragment key={index}>
      {index > 0 && <Divider block color={ColorScale.gray[10]} style={styles.divider} />}
      <TruckFreightCard testID={`truckFreightCard.${index}`} freight={freight} />
    </Fragment>
  );
  return (
    <>
      {titled('truckFreightListTitle')}
      <DataCard testID="truckFreightListCard" telemetryKey="freight">
        {freights.map(renderFreight)}
      </DataCard>
    </>
  );
}

const styles = StyleSheet.create({
  failed: { paddingTop: 8 },
  empty: { minHeight: 36, justifyContent: 'center', marginRight: 76 },
  truck: { position: 'absolute', right: 0, bottom: 8, width: 88, height: 52 },
  divider: { marginTop: 8, marginBottom: 16 },
});
