/*
 * Draws the anniversary and birthday cards from one shared layout. CelebrationCard writes the
 * period and walks through the sections, and each exported card gives it a title and a function
 * that draws one person. rowOf supplies what both kinds of row have in common, the name and the
 * presence indicator.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Badge } from '../../components/Badge';
import { ChatCard } from '../../components/ChatCard';
import { ClockedInIndicator } from '../../components/ClockedInIndicator';
import { ListItem } from '../../components/ListItem';
import { Rows } from '../../components/Rows';
import { Text } from '../../components/Text';
import { joined, phrase } from '../../format/words';
import type { CardProps } from '../../model/messages';
import { ChatMessageTypes } from '../../model/messageTypes';
import { Colors, Metrics } from '../../theme';

interface Celebrant {
  readonly firstName: string;
  readonly lastName: string;
  readonly presence?: string;
  /** Of an anniversary: the hire date and the length of service. */
  readonly date?: string;
  readonly length?: string | number;
  /**
   * Read for birthdays only, as the second line of the row.
   */
  readonly role?: string;
}

interface Celebrations {
  readonly timeRange?: string;
  readonly kvWeekNbr?: number;
  readonly kvWeekStartDate?: string;
  readonly kvWeekEndDate?: string;
  readonly list: readonly { readonly title: string; readonly data: readonly Celebrant[] }[];
}

interface Props extends Celebrations {
  readonly testID: string;
  readonly title: string;
  /**
   * Handed straight to the rows of a section, so isLast means last in that section and not on the
   * card.
   */
  readonly renderPerson: (person: Celebrant, place: { readonly isLast: boolean }) => ReactNode;
}

/**
 * The fields left over after the named ones all describe the period, and are kept together under
 * that name.
 */
function CelebrationCard({ testID, title, renderPerson, list, ...period }: Props) {
  // Two missing dates are equal too, and count as a single day. Week 18 with different dates shows
  // "KV Wk 18" and the dates below it; with equal dates only the time range is shown. Several days
  // without a week number show the time range above the dates.
  const isSeveralDays = period.kvWeekStartDate !== period.kvWeekEndDate;
  // A section's title is a band that separates it from the others, so a lone section goes without
  // one.
  return (
    <ChatCard testID={testID}>
      <ChatCard.Header title={title} />
      <ChatCard.Body>
        <Text bold>{period.kvWeekNbr && isSeveralDays ? `KV Wk ${period.kvWeekNbr}` : period.timeRange}</Text>
        {isSeveralDays && <Text>{phrase`${period.kvWeekStartDate} - ${period.kvWeekEndDate}`}</Text>}
        <Rows of={list}>
          {section => (
            <>
              {list.length > 1 && (
                <Text bold style={styles.band}>
                  {section.title}
                </Text>
              )}
              <Rows of={section.data}>{renderPerson}</Rows>
            </>
          )}
        </Rows>
      </ChatCard.Body>
    </ChatCard>
  );
}

const rowOf = ({ firstName, lastName, presence }: Celebrant) => ({
  title: joined(' ', firstName, lastName),
  itemLeft: <ClockedInIndicator presence={presence} />,
});

export function AnniversaryList({ message }: CardProps<{ readonly data: Celebrations }>) {
  // The message's data is spread first, so that the fixed test ID and title win over fields of the
  // same name.
  return (
    <CelebrationCard
      {...message.data}
      testID="AnniversaryCard"
      title="Anniversaries"
      renderPerson={(person, { isLast }) => (
        <ListItem
          {...rowOf(person)}
          subTitle={phrase`Hire Date: ${person.date}`}
          itemRight={
            <Badge value={person.length} containerStyle={styles.years} textStyle={styles.yearsText} />
          }
          bordered={!isLast}
        />
      )}
    />
  );
}
AnniversaryList.messageType = ChatMessageTypes.ANNIVERSARY_LIST;

export function BirthdayList({ message }: CardProps<{ readonly data: Celebrations }>) {
  // This renderer ignores the place it is given, so birthday rows do not ask for a border.
  return (
    <CelebrationCard
      {...message.data}
      testID="BirthdayCard"
      title="Birthdays"
      renderPerson={person => <ListItem {...rowOf(person)} subTitle={person.role} />}
    />
  );
}
BirthdayList.messageType = ChatMessageTypes.BIRTHDAY_LIST;

/**
 * Read by the styles below while the module loads, so it must come before them.
 */
const { base, xsmall } = Metrics.margins;

const styles = StyleSheet.create({
  band: { marginTop: base, paddingHorizontal: base, paddingVertical: xsmall, backgroundColor: Colors.grayF8 },
  years: { backgroundColor: Colors.blueE6F },
  yearsText: { color: Colors.blue245 },
});
