/*
 * Shows the configured discover topics as a list of picture rows inside one chat card. The topics
 * come from useTopics, and pressing a row hands its whole category to openTopic, which opens the
 * drilldown screen. The card keeps no state.
 */
import { Image, StyleSheet } from 'react-native';
import { ChatCard } from '../../components/ChatCard';
import { ListItem } from '../../components/ListItem';
import { Rows } from '../../components/Rows';
import { ChatMessageTypes } from '../../model/messageTypes';
import { Metrics } from '../../theme';
import { openTopic, pictureOf, useTopics } from './topics';

export function CapabilitiesCard() {
  return (
    <ChatCard testID="CapabilitiesCard" noPadding>
      <Rows of={useTopics()}>
        {(topic, { isLast }) => (
          <ListItem
            title={topic.title}
            itemLeft={<Image source={pictureOf(topic)} style={styles.picture} />}
            detail
            bordered={!isLast}
            style={styles.row}
            onPress={() => openTopic(topic)}
          />
        )}
      </Rows>
    </ChatCard>
  );
}
// Two message types share this card, so a change to its layout shows for both of them.
CapabilitiesCard.messageTypes = [ChatMessageTypes.CAPABILITIES_CARD, ChatMessageTypes.CAPABILITIES_V3];

const styles = StyleSheet.create({
  row: { paddingHorizontal: Metrics.margins.large, paddingVertical: Metrics.margins.base },
  picture: { width: Metrics.icons.large, height: Metrics.icons.large, borderRadius: Metrics.radius.card },
});
