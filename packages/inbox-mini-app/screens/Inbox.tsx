/*
 * Lays out the inbox screen as one scrolling list, with everything it shows taken from useInbox.
 * Title and warnings stand in the list header, so they scroll with the rows and can appear above
 * messages that are already there. Pulling down and the link of the failure warning start the same
 * fetch.
 */
import { RefreshControl } from '@velmora/ui-components/refreshControl';
import { ColorScale, Title } from '@velmora/xnr-shared-components';
import { FlatList, type ListRenderItemInfo, StyleSheet, View } from 'react-native';
import { AllCaughtUpView } from '../components/AllCaughtUpView';
import { InboxWarning, NotificationPermissionView } from '../components/InboxWarning';
import { MessageTile } from '../components/MessageTile';
import { type InboxMessage, idOf } from '../services/messages';
import { useInbox } from './useInbox';

export function Inbox() {
  const { messages, status, actions, permission, fetchNotification } = useInbox();
  // An empty list alone is not enough: while loading or after a failure it is unknown whether
  // there are messages, so the screen must not claim that there are none.
  const showAllCaughtUp = messages.length === 0 && status === 'loaded';

  // Together the rows make one card.
  function renderRow({ item, index }: ListRenderItemInfo<InboxMessage>) {
    // With a single message index 0 is also the last, so that row gets all four rounded corners.
    const isLast = index === messages.length - 1;
    return (
      <View testID="inboxRow" style={[styles.row, index === 0 && styles.firstRow, isLast && styles.lastRow]}>
        <MessageTile message={item} actions={actions} isLast={isLast} />
      </View>
    );
  }

  // Without rows, a loading or failed list shows only its header, since the empty view is then
  // undefined. The failure and permission warnings do not exclude each other. A windowSize of 5
  // keeps about two screen heights rendered on either side of the visible one.
  return (
    <FlatList
      testID="inboxList"
      style={styles.screen}
      contentContainerStyle={styles.content}
      data={messages}
      keyExtractor={idOf}
      renderItem={renderRow}
      windowSize={5}
      refreshControl={<RefreshControl refreshing={status === 'loading'} onRefresh={fetchNotification} />}
      ListHeaderComponent={
        <>
          {!showAllCaughtUp && (
            <Title role="heading" style={styles.title}>
              Schedule updates
            </Title>
          )}
          {status === 'failed' && (
            <InboxWarning
              msg="Could not load new schedule updates"
              linkText="Try again"
              onPressLink={fetchNotification}
            />
          )}
          {!permission.isNotificationEnabled && <NotificationPermissionView onTurnOn={permission.turnOn} />}
        </>
      }
      ListEmptyComponent={showAllCaughtUp ? AllCaughtUpView : undefined}
    />
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: ColorScale.gray[5] },
  content: { padding: 16, paddingBottom: 32 },
  title: { marginBottom: 16, fontSize: 20 },
  // Some tiles come with their own code, a moment later. Rows without height would all count as near the screen.
  row: {
    minHeight: 64,
    overflow: 'hidden',
    backgroundColor: ColorScale.white,
    boxShadow: '0 1px 2px rgba(0, 0, 0, 0.15)',
  },
  firstRow: { borderTopLeftRadius: 10, borderTopRightRadius: 10 },
  lastRow: { borderBottomLeftRadius: 10, borderBottomRightRadius: 10 },
});
