/*
 * Presents what the user can ask: configured new phrases as chips, then a grid of topics. A
 * pressed chip goes to the chat as a suggestion, using its chatText or, when that is missing or
 * empty, its visible text. A pressed topic opens the drilldown screen instead.
 */
import { useDispatch } from '@velmora/global-store';
import { device } from '@velmora/platform/device';
import { Touchable } from '@velmora/xnr-shared-components/Touchable';
import { useEffect } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { ActionChipList } from '../../chips/ActionChipList';
import { Text } from '../../components/Text';
import { useAppConfig } from '../../hooks/useAppConfig';
import { onlyChips } from '../../model/messages';
import { ChatActions } from '../../state/chat';
import { layout, Metrics } from '../../theme';
import { Page } from './Page';
import { askInChat, openTopic, pictureOf, useTopics } from './topics';

/**
 * Read once when the module loads; the tile width below is derived from it.
 */
const COLUMNS = device.isTablet ? 4 : 3;

const Heading = ({ children }: { readonly children: string }) => (
  <Text role="heading" bold size="regular" style={styles.heading}>
    {children}
  </Text>
);

export function DiscoverScreen() {
  const dispatch = useDispatch();
  const topics = useTopics();
  // With no phrases configured the list is empty, and the heading above the chips is left out too.
  const newPhrases = onlyChips(useAppConfig('discoverNewPhrases', []));

  // Clears the stored suggestions when the screen mounts. The void matters: React takes an
  // effect's return value for a cleanup function, so the result of dispatch must not get through.
  useEffect(() => void dispatch(ChatActions.setSuggestions([])), [dispatch]);

  return (
    <Page>
      {newPhrases.length > 0 && <Heading>New things you can ask</Heading>}
      <ActionChipList
        actions={newPhrases}
        onActionPressed={({ text, chatText }) => askInChat(chatText || text)}
      />
      <Heading>Topics Ask Dunmere can help with</Heading>
      <View style={styles.grid}>
        {topics.map(topic => (
          <Touchable
            key={topic.id}
            onPress={() => openTopic(topic)}
            style={styles.tile}
            pressedStyle={layout.pressed}
          >
            <View style={styles.frame}>
              <Image source={pictureOf(topic)} style={styles.picture} />
            </View>
            <Text size="small" align="center">
              {topic.title}
            </Text>
          </Touchable>
        ))}
      </View>
    </Page>
  );
}

const { xsmall, small, large } = Metrics.margins;

/**
 * Tile widths are rounded down to a tenth of a percent so that a full row still fits: 3 columns
 * give floor(333.3) / 10 = 33.3%, in sum 99.9%, and 4 give 25%. The grid's padding is reduced by
 * small because each tile adds that much itself, which lines the pictures up with the headings.
 */
const styles = StyleSheet.create({
  heading: { marginTop: large, marginBottom: xsmall, marginHorizontal: large },
  grid: { flexDirection: 'row', flexWrap: 'wrap', paddingHorizontal: large - small },
  tile: { width: `${Math.floor(1000 / COLUMNS) / 10}%`, gap: xsmall, padding: small },
  frame: { aspectRatio: 1, overflow: 'hidden', borderRadius: Metrics.radius.card },
  picture: { width: '100%', height: '100%' },
});
