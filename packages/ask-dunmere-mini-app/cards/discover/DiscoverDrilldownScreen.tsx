/*
 * Lists the sample questions of one topic, grouped into titled sections. The category arrives in
 * the route, and getQuestions uses its id to find the sections in the global state. Depending on
 * configuration, a question is either plain text or a button that passes its text to the chat
 * through askInChat.
 */
import { useSelector } from '@velmora/global-store';
import { Touchable } from '@velmora/xnr-shared-components/Touchable';
import { StyleSheet, View } from 'react-native';
import { Empty } from '../../components/Empty';
import { Rows } from '../../components/Rows';
import { Text } from '../../components/Text';
import { useAppConfig } from '../../hooks/useAppConfig';
import { useTitle } from '../../hooks/useTitle';
import type { ScreenProps } from '../../routes';
import { Colors, layout, Metrics } from '../../theme';
import { Page } from './Page';
import { askInChat, getQuestions } from './topics';

export function DiscoverDrilldownScreen({ route }: ScreenProps<'DiscoverDrilldownScreen'>) {
  const { category } = route.params;
  const sections = useSelector(state => getQuestions(state, category));
  // The fallback is false, so without this setting the questions appear in quotation marks and
  // cannot be pressed.
  const isTappable = useAppConfig('discoverQuestionsTappable', false);
  useTitle(category.title);

  const renderQuestion = ({ text }: { readonly text: string }) =>
    isTappable ? (
      <Touchable onPress={() => askInChat(text)} style={styles.question} pressedStyle={layout.pressed}>
        <Text color={Colors.gray2e2}>{text}</Text>
      </Touchable>
    ) : (
      <Text>{`"${text}"`}</Text>
    );

  // Covers both a topic without an entry and one with an empty list. It must stay below the hooks,
  // since React needs them called in the same order on each render.
  if (!sections?.length) return <Empty emptyMsg="Oops! I was unable to load this page." />;
  return (
    <Page>
      <Rows of={sections}>
        {({ title, data }, { isLast }) => (
          <View style={[layout.padded, layout.stack, !isLast && layout.ruleBelow]}>
            <Text role="heading" bold size="regular">
              {title}
            </Text>
            <Rows of={data}>{renderQuestion}</Rows>
          </View>
        )}
      </Rows>
    </Page>
  );
}

/**
 * flex-start lets the border hug a short question, while maxWidth makes a long one wrap within the
 * page.
 */
const styles = StyleSheet.create({
  question: {
    alignSelf: 'flex-start',
    maxWidth: '100%',
    paddingHorizontal: Metrics.margins.large,
    paddingVertical: Metrics.margins.medium,
    borderWidth: 1,
    borderColor: Colors.chat.messageBorder,
    borderRadius: 24,
  },
});
