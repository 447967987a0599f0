/*
 * Lays out chat messages that carry articles and videos, as two kinds of card. One joins articles
 * and pages in a strip, with the videos in a second strip below; the other stacks the articles in
 * a single card, with the videos in a strip under them. A strip without entries is left out
 * together with its heading. The messageType or messageTypes set on each component names the
 * messages it is for.
 */
import { entriesOf } from '@velmora/platform/http';
import { StyleSheet, View } from 'react-native';
import { ChatCard } from '../../components/ChatCard';
import { Rows, Strip } from '../../components/Rows';
import { Text } from '../../components/Text';
import type { CardProps } from '../../model/messages';
import { ChatMessageTypes } from '../../model/messageTypes';
import { Colors, layout, Metrics } from '../../theme';
import { type Article, ArticleItem, headline, VideoItem, type VideoRecord } from './tiles';

interface Media {
  readonly articles?: readonly Article[];
  readonly pages?: readonly Article[];
  readonly videos?: readonly VideoRecord[];
}

const Heading = ({ children }: { readonly children: string }) => (
  <View style={[layout.ruleBelow, styles.heading]}>
    <Text role="heading" bold size="regular">
      {children}
    </Text>
  </View>
);

export function InfoMediaList({ message }: CardProps<Media>) {
  // Articles come first and pages after them, under one heading: 2 articles and 3 pages make 5
  // cards in the strip.
  const toRead = [...entriesOf(message.articles), ...entriesOf(message.pages)];
  const videos = entriesOf(message.videos);
  return (
    <View testID="InfoMediaList">
      {toRead.length > 0 && (
        <>
          <Heading>Pages</Heading>
          <Strip testID="ArticleList">
            <Rows of={toRead}>
              {article => (
                <ChatCard noMargin style={styles.page}>
                  <ArticleItem {...article} />
                </ChatCard>
              )}
            </Rows>
          </Strip>
        </>
      )}
      {videos.length > 0 && (
        <>
          <Heading>Videos</Heading>
          <Strip testID="VideoList">
            <Rows of={videos}>
              {video => (
                <ChatCard noMargin>
                  <VideoItem {...video} titleStyle={headline} />
                </ChatCard>
              )}
            </Rows>
          </Strip>
        </>
      )}
    </View>
  );
}
// One component serves two message types, hence the plural field, where TrainingCard has the
// singular.
InfoMediaList.messageTypes = [ChatMessageTypes.INFO_MEDIA_LIST, ChatMessageTypes.CORONAVIRUS_INFO];

/**
 * Each article but the last gets a rule below it, so the videos' heading follows without a line in
 * between.
 */
export function TrainingCard({ message }: CardProps<Media>) {
  // Taken out of the message first, because its length decides whether the heading and the strip
  // show at all.
  const videos = entriesOf(message.videos);
  return (
    <ChatCard testID="TrainingCard" noPadding>
      <Rows of={message.articles}>
        {(article, { isLast }) => (
          <ArticleItem {...article} style={[layout.padded, !isLast && layout.ruleBelow]} />
        )}
      </Rows>
      {videos.length > 0 && (
        <>
          <Text role="heading" bold color={Colors.gray6b} style={styles.heading}>
            Training Videos
          </Text>
          <Strip>
            <Rows of={videos}>{video => <VideoItem {...video} />}</Rows>
          </Strip>
        </>
      )}
    </ChatCard>
  );
}
TrainingCard.messageType = ChatMessageTypes.TRAINING_CARD;

const { xsmall, base, large } = Metrics.margins;

const styles = StyleSheet.create({
  heading: { marginTop: base, marginHorizontal: large, paddingBottom: xsmall },
  page: { width: 310 },
});
