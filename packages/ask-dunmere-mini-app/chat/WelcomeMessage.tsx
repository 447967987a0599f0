/*
 * Greets the user above the chat with a greeting, a hint and some chips. It asks the service for
 * these and falls back to built-in texts, so the chat can be used when that request fails. The
 * remote configuration can overrule the hint and the chips but not the greeting. A chip is only
 * reported to the parent, which does the sending.
 */
import { getUserFirstName, useSelector } from '@velmora/global-store';
import { textOf } from '@velmora/platform/http';
import { useLanguage } from '@velmora/texts';
import { useAsync } from '@velmora/ui-components/useAsync';
import { StyleSheet, View } from 'react-native';
import { ActionChipList } from '../chips/ActionChipList';
import { bubbleStyles } from '../components/bubbles';
import { Icon } from '../components/Icon';
import { Text } from '../components/Text';
import { onlyChips, readMessages, type Suggestion } from '../model/messages';
import { dataOf } from '../services/client';
import { VelmoraApi } from '../services/VelmoraApi';
import { getAskDunmereConfig } from '../state/config';
import { type ConverseUser, getConverseLanguage, getConverseUser } from '../state/selectors';
import { Colors, layout, Metrics } from '../theme';
import { LoadingMessage } from './textMessages';

const FIXED_HINT = 'You can ask things like “where are tortillas” or “what’s my schedule next week”';

const FIXED_SUGGESTIONS = [
  { text: 'Do I work tomorrow?' },
  { text: 'Where are batteries?' },
  { text: 'Store sales yesterday' },
  { text: 'Who is the CSM today?' },
];

/**
 * Uses only the first message of the answer. The language is read at the moment of the call and
 * not passed in, so the caller has to start a new request when it changes.
 */
async function fetchWelcome(user: ConverseUser) {
  const [welcome] =
    readMessages(await dataOf(VelmoraApi.welcome({ user, language: getConverseLanguage() }))) ?? [];
  const offered = welcome?.suggestions as readonly { text?: string; title?: string }[];
  // A chip without text takes its title instead, so { title: 'My schedule' } gets the text 'My
  // schedule' before the chips are filtered.
  return {
    displayText: textOf(welcome?.displayText),
    supplementalText: textOf(welcome?.supplementalText),
    suggestions: onlyChips(offered.map(chip => ({ ...chip, text: chip.text || chip.title }))),
  };
}

export function WelcomeMessage({
  onActionPressed,
}: {
  readonly onActionPressed: (chip: Suggestion) => void;
}) {
  // The whole user goes into the request, but only the userId decides whether to ask again. Other
  // changes to the user keep the welcome that is already there.
  const user = useSelector(getConverseUser);
  const firstName = useSelector(getUserFirstName);
  const { welcomeMessage, welcomeSuggestions } = useSelector(getAskDunmereConfig);
  // Not sent from here: it serves as a key that makes a change of language fetch the welcome anew.
  const language = getConverseLanguage(useLanguage());
  const { fetching, result: welcome } = useAsync(() => fetchWelcome(user), [user.userId, language]);

  if (fetching) return <LoadingMessage style={styles.first} />;
  // Greeting and hint use ||, so an empty text falls through to the next source. The chips use ??,
  // so an empty list from the configuration or the service is respected and shows no chips at all.
  return (
    <View testID="WelcomeMessage" style={styles.first}>
      <View style={bubbleStyles.row}>
        <View style={[bubbleStyles.bubble, bubbleStyles.system, layout.stack]}>
          <View style={layout.row}>
            <View style={[layout.centered, styles.mark]}>
              <Icon icon="GlimmetIcon" size={14} color={Colors.white} />
            </View>
            <Text bold size="regular" style={layout.shrink}>
              {welcome?.displayText || `Hi ${firstName}, welcome back!`}
            </Text>
          </View>
          <Text size="regular">{welcomeMessage || welcome?.supplementalText || FIXED_HINT}</Text>
        </View>
      </View>
      <ActionChipList
        actions={welcomeSuggestions ?? welcome?.suggestions ?? FIXED_SUGGESTIONS}
        onActionPressed={onActionPressed}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  first: { marginTop: Metrics.margins.base },
  mark: { width: 28, height: 28, borderRadius: 14, backgroundColor: Colors.blue007 },
});
