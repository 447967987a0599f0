/*
 * Turns the service's messages into headings and paragraphs. `prepareMessages` first orders them,
 * writes out dates and joins continuations; the section of each result then picks its component. A
 * message whose section is in neither table below shows nothing, but it still takes up a place, so
 * a header after it gets a divider.
 */
import { useLanguage } from '@velmora/texts';
import { Divider, Headline, Subheader, Subheader2 } from '@velmora/xnr-shared-components';
import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';
import { MessageType, SectionType, type WorkflowMessage } from '../state/types';
import { colors } from '../theme';
import { WithLinks } from './links';
import { prepareMessages } from './prepareMessages';

const HEADERS = new Map<number, typeof Headline>([
  [SectionType.MainHeader, Headline],
  [SectionType.SubHeader, Subheader2],
]);
/**
 * A PartialParagraph keeps its own section only at the head of the list, where there is nothing
 * before it to join.
 */
const PARAGRAPHS: readonly number[] = [SectionType.Paragraph, SectionType.PartialParagraph];

interface MessagesProps {
  readonly messages?: readonly WorkflowMessage[];
  /** Also a header that opens the list has a divider above it. */
  readonly dividerFirst?: boolean;
}

/** What version 2 of the service has the associate read. */
export function Messages({ messages, dividerFirst }: MessagesProps) {
  const language = useLanguage();
  return (
    <View>
      {prepareMessages(messages, language).map(({ section, type, text }, place) => {
        const content = type === MessageType.Hyperlink ? <WithLinks text={text} /> : text;
        const Header = HEADERS.get(section);
        // Without `dividerFirst`, a header at place 0 has no divider and one at place 1 has.
        return (
          <Fragment key={place}>
            {Header && (dividerFirst || place > 0) && (
              <Divider block color={colors.rule} style={styles.divider} />
            )}
            {Header && <Header accessibilityRole="header">{content}</Header>}
            {PARAGRAPHS.includes(section) && <Subheader style={styles.paragraph}>{content}</Subheader>}
          </Fragment>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  divider: { marginVertical: 24 },
  paragraph: { marginVertical: 8, lineHeight: 22 },
});
