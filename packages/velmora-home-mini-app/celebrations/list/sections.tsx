/*
 * Turns the groups from `formatDisplayList` into titled cards, with one kind of section for each
 * tab. Both kinds work out a title and leave the card to `People`. The title comes from the
 * section's own fields, which were taken from the first person of the group.
 */
import { moment } from '@velmora/dates';
import { useLanguage } from '@velmora/texts';
import { Body, SolidCard, Subheader2 } from '@velmora/xnr-shared-components';
import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';
import { formatLongDay } from '../../dateFormat';
import { useTexts } from '../../texts';
import { Colors } from '../../theme';
import { lengthOfService } from '../lengthOfService';
import type { CelebrationPerson } from '../types';
import { AssociateRow } from './AssociateRow';
import type { Section } from './formatDisplayList';

interface PeopleProps {
  readonly title: string;
  readonly data: Section['data'];
  readonly showHireDate: boolean;
}

function People({ title, data, showHireDate }: PeopleProps) {
  // The line goes above each person but the first, so a card neither begins nor ends with one.
  const renderPerson = (person: CelebrationPerson, index: number) => (
    <Fragment key={index}>
      {index > 0 && <View style={styles.line} />}
      <AssociateRow person={person} showHireDate={showHireDate} />
    </Fragment>
  );
  return (
    <View style={styles.section}>
      <Subheader2 role="heading">{title}</Subheader2>
      <SolidCard color="white" elevation={1} style={styles.card}>
        {data.map(renderPerson)}
      </SolidCard>
    </View>
  );
}

export function BirthdaySection({ data, fullMatchingDisplayDate }: Section) {
  const language = useLanguage();
  // A missing day, or one that is not in ISO form, is invalid and gives an empty title; the people
  // are still listed.
  const day = moment(fullMatchingDisplayDate, moment.ISO_8601);
  return (
    <People title={day.isValid() ? formatLongDay(day, language) : ''} data={data} showHireDate={false} />
  );
}

/**
 * `length` is what remains of the section, of which `timeFrame` and `timeUnit` are used: 5 and
 * "year" ask for the yearly text with a count of 5.
 */
export function AnniversarySection({ data, ...length }: Section) {
  const t = useTexts();
  return <People title={lengthOfService(t, 'anniversaryListScreen', length)} data={data} showHireDate />;
}

export function EmptySection({ text }: { readonly text: string }) {
  return (
    <SolidCard color="white" elevation={1} style={styles.card}>
      <Body>{text}</Body>
    </SolidCard>
  );
}

const styles = StyleSheet.create({
  section: { gap: 8, marginBottom: 20 },
  card: { borderRadius: 8 },
  line: { height: 1, marginVertical: 12, backgroundColor: Colors.line },
});
