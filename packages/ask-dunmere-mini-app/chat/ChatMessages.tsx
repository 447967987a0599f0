/*
 * Draws the chat as an upside-down list, so that the newest message is at the bottom and needs no
 * scrolling to reach. Messages come in newest first, and the scrolling hook gets the list's ref,
 * the messages and the loading state, and returns the handlers that are spread onto the list. The
 * typing bubble is not a message but part of the list's newest end, shown while the status is
 * loading.
 */
import { type ReactElement, useRef } from 'react';
import { FlatList, type FlatListProps, KeyboardAvoidingView, StyleSheet, View } from 'react-native';
import { Status } from '../constants';
import { useChatKeyboardConfig } from '../hooks/chatLayout';
import { type ChatMessage, MAX_MESSAGES } from '../model/messages';
import { isBrowser, layout } from '../theme';
import { MessageRow } from './MessageRow';
import { LoadingMessage } from './textMessages';
import { useChatScrolling } from './useChatScrolling';

/**
 * The data and the row renderer are left out because this component sets them itself.
 */
interface Props extends Omit<FlatListProps<ChatMessage>, 'data' | 'renderItem'> {
  /** Newest first. */
  readonly messages: readonly ChatMessage[];
  readonly status: Status;
  /** Above the oldest message. */
  readonly ListHeaderComponent: ReactElement;
}

/**
 * Index 0 is the newest row, so the place is kept by the rows after it, and a reader close to the
 * newest end is moved along to it.
 */
const KEEP_THE_PLACE = { minIndexForVisible: 1, autoscrollToTopThreshold: 100 };

// A browser does not report rows that were pushed along by newer ones, so the list would drop the wrong rows.
const WINDOW = isBrowser ? { initialNumToRender: MAX_MESSAGES, disableVirtualization: true } : undefined;

export function ChatMessages({ messages, status, ListHeaderComponent, ...others }: Props) {
  const list = useRef<FlatList<ChatMessage>>(null);
  const isLoading = status === Status.loading;
  const { behavior, listOffset, listMargin } = useChatKeyboardConfig();
  // The row handler is taken out because it belongs on the rows; the rest goes onto the list last,
  // so it wins over the same props from the caller.
  const { onRowLayout, ...scrolling } = useChatScrolling(list, messages, isLoading);

  return (
    <KeyboardAvoidingView behavior={behavior} keyboardVerticalOffset={listOffset} style={layout.fill}>
      <FlatList
        ref={list}
        inverted
        testID="ChatMessages"
        data={messages}
        keyExtractor={({ id }, index) => id ?? String(index)}
        renderItem={({ item }) => (
          <View onLayout={event => onRowLayout(item, event)}>
            <MessageRow message={item} />
          </View>
        )}
        // Upside down, the list's header is at the newest end and its footer at the oldest.
        ListHeaderComponent={
          <View style={{ paddingBottom: listMargin }}>{isLoading && <LoadingMessage />}</View>
        }
        ListFooterComponent={ListHeaderComponent}
        contentContainerStyle={styles.fromTheTop}
        keyboardShouldPersistTaps={messages.length > 0 ? 'handled' : 'always'}
        maintainVisibleContentPosition={messages.length > 3 ? KEEP_THE_PLACE : undefined}
        showsVerticalScrollIndicator={false}
        {...WINDOW}
        {...others}
        {...scrolling}
      />
    </KeyboardAvoidingView>
  );
}

/**
 * In an inverted list the end of the content is the top of the screen, so a short chat starts
 * there and not at the bottom.
 */
const styles = StyleSheet.create({ fromTheTop: { flexGrow: 1, justifyContent: 'flex-end' } });
