/*
 * Shows the user's mail folders with their counts and opens web mail in the managed browser. The
 * folders come with the message, and incomplete ones are dropped before the rows are drawn. The
 * card and its icon button share one launcher callback, so both lead to the same place under the
 * same conditions.
 */
import { setting } from '@velmora/env';
import { getUserEmailId, useSelector } from '@velmora/global-store';
import { ChatCard } from '../../components/ChatCard';
import { IconButton } from '../../components/IconButton';
import { boldTitle, ListItem } from '../../components/ListItem';
import { Rows } from '../../components/Rows';
import { isZeroOrTruthy } from '../../format/numbers';
import { MANAGED_BROWSER, MANAGED_BROWSER_NAME } from '../../launcher/launchApp';
import { useAppLauncher } from '../../launcher/useAppLauncher';
import type { CardProps } from '../../model/messages';
import { ChatMessageTypes } from '../../model/messageTypes';
import { Metrics } from '../../theme';

/**
 * The browser's prefix stands directly before the host, so the address is opened by that app and
 * not by the default browser.
 */
const WEB_MAIL = `${MANAGED_BROWSER}${setting('webMailHost', 'mail.korvani.example')}/mail`;

interface Folder {
  readonly label: string;
  readonly count: number;
}

/** A name without a number says nothing, nor does a number without a name. */
const isComplete = (folder?: Folder) => !!folder?.label && isZeroOrTruthy(folder.count);

export function EmailCard({ message }: CardProps<{ readonly data: readonly Folder[] }>) {
  // The hook is called on each render, so the link follows the current user. Without an email
  // address the hint is left blank, where undefined would be written out as a word.
  const openMail = useAppLauncher(`${WEB_MAIL}?login_hint=${useSelector(getUserEmailId) ?? ''}`, {
    appName: MANAGED_BROWSER_NAME,
    alertTitle: 'Viewing email on your phone',
    alertAction: 'access work email on your personal phone',
    byodRequired: true,
  });
  // A folder "New" with 3 reads "3 New" in bold. The label is compared in lower case, and a count
  // of 0 is not made bold.
  return (
    <ChatCard testID="EmailCard" holdsButtons onPress={openMail}>
      <ChatCard.Header
        title="Email"
        headerRight={
          <IconButton
            icon="ExternalLinkIcon"
            accessibilityLabel="Open email"
            style={{ margin: -Metrics.margins.medium }}
            onPress={openMail}
          />
        }
      />
      <Rows of={message.data.filter(isComplete)}>
        {({ label, count }, { isLast }) => (
          <ListItem
            title={`${count} ${label}`}
            titleStyle={label.toLowerCase() === 'new' && count > 0 && boldTitle}
            bordered={!isLast}
          />
        )}
      </Rows>
    </ChatCard>
  );
}
EmailCard.messageType = ChatMessageTypes.EMAIL_CARD;
