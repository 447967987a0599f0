/*
 * Answers about overtime are drawn here as two chat cards, one with the figures of a single answer
 * and one with a list of associates. The list card shows only the first few rows and, when there
 * are more, offers an action that hands the whole list to another screen. The row is exported
 * apart from the card and brings no frame of its own, so another list can draw it too. Both cards
 * carry the message type they stand for as a static property.
 */
import { entriesOf } from '@velmora/platform/http';
import { navigate } from '@velmora/shared-navigation';
import { StyleSheet, View } from 'react-native';
import { AlternatingColorList } from '../../components/AlternatingColorList';
import { ChatCard } from '../../components/ChatCard';
import { boldTitle } from '../../components/ListItem';
import { Text } from '../../components/Text';
import { joined } from '../../format/words';
import type { CardProps } from '../../model/messages';
import { ChatMessageTypes } from '../../model/messageTypes';
import type { OvertimeList } from '../../model/people';
import { Colors, layout } from '../../theme';
import { FullScheduleFooter } from './FullScheduleFooter';

/**
 * Serves both as the cut of the list and as the test for the footer, so the two cannot disagree.
 */
const MOST_SHOWN = 5;

interface OvertimeDetail {
  readonly title?: string;
  readonly timeFrame?: string;
  readonly dates?: string;
  /**
   * Only whether it is truthy matters here: it decides if the footer for the full schedule is
   * added.
   */
  readonly self?: unknown;
  /**
   * A highlighted point has both its title and its value in bold.
   */
  readonly dataPoints?: readonly { title: string; value: string | number; highlight?: boolean }[];
}

export function OvertimeDetailCard({
  message: { title, timeFrame, dates, self, dataPoints },
}: CardProps<OvertimeDetail>) {
  return (
    <ChatCard testID="OvertimeDetailCard">
      <ChatCard.Header title={title} />
      <ChatCard.Body>
        <Text bold color={Colors.black}>
          {timeFrame}
        </Text>
        <Text>{dates}</Text>
        <AlternatingColorList
          alternate={false}
          data={entriesOf(dataPoints)}
          renderRowContent={point => (
            <>
              <Text bold={point.highlight} style={layout.shrink}>
                {point.title}
              </Text>
              <Text bold={point.highlight} color={Colors.black}>
                {point.value}
              </Text>
            </>
          )}
        />
      </ChatCard.Body>
      {self ? <FullScheduleFooter /> : null}
    </ChatCard>
  );
}
OvertimeDetailCard.messageType = ChatMessageTypes.OVERTIME_DETAIL_CARD;

/**
 * Returns a fragment, so the dot, the text and the hours become direct children of the list row
 * that draws them. With a role the name turns black and the role gets a line below it; without one
 * the name keeps the default colour. The dot says its meaning by colour alone, hence the label for
 * screen readers.
 */
export const OvertimeRow = ({ name, role, hours, active }: OvertimeList['associates'][number]) => (
  <>
    <View
      accessible
      role="img"
      accessibilityLabel={active ? 'Clocked In' : 'Clocked Out'}
      style={[styles.dot, { backgroundColor: active ? Colors.green6D : Colors.grayBAB }]}
    />
    <View style={layout.fill}>
      <Text color={role ? Colors.black : undefined}>{name}</Text>
      {role ? <Text numberOfLines={1}>{role}</Text> : null}
    </View>
    <Text bold color={Colors.black}>
      {hours}
    </Text>
  </>
);

/**
 * Seven associates give five rows and the footer, while exactly five give five rows and no footer.
 * The role is taken out before the row is drawn, so the card shows names alone even where the
 * service sent roles.
 */
export function OvertimeListCard({ message: list }: CardProps<OvertimeList>) {
  const viewAll = {
    title: joined(' ', 'View all', list.title),
    detail: true,
    // Passes the uncut list, so the next screen also has the associates that were sliced off here.
    onPress: () => navigate('OvertimeList', list),
  };
  return (
    <ChatCard testID="OvertimeListCard">
      <ChatCard.Header
        title={list.title}
        subTitle={list.korvaniWeek}
        headerCallout={list.timeValue}
        headerCalloutStyle={[boldTitle, { color: Colors.gray2e2 }]}
        subheaderCallout={list.timeFrame}
      />
      <ChatCard.Body style={layout.stack}>
        <Text bold color={Colors.black}>
          {list.listHeader}
        </Text>
        <AlternatingColorList
          data={list.associates.slice(0, MOST_SHOWN)}
          renderRowContent={({ role: _role, ...associate }) => <OvertimeRow {...associate} />}
        />
      </ChatCard.Body>
      {list.associates.length > MOST_SHOWN && (
        <ChatCard.Footer bordered>
          <ChatCard.FooterActions actions={[viewAll]} />
        </ChatCard.Footer>
      )}
    </ChatCard>
  );
}
OvertimeListCard.messageType = ChatMessageTypes.OVERTIME_LIST_CARD;

const styles = StyleSheet.create({ dot: { width: 8, height: 8, borderRadius: 4 } });
