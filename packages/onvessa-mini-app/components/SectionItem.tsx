/*
 * Draws sections as white cards, each with whichever of picture, title, items and description it
 * has. Sections walks the list and tells each card whether a divider follows. SectionItem then
 * draws its items as bullets or, in pairs, as headings and paragraphs, and leaves the text of each
 * line to LineText.
 */
import { Image, StyleSheet, View } from 'react-native';
import type { Line, Section } from '../content/types';
import { Images } from '../images';
import { Colors } from '../theme';
import { AccentBar, Bullet, Heading, Paragraph } from './layout';

/**
 * A line is a plain string or a bold tip with its note. isHeading affects only the plain string.
 */
function LineText({ item, isHeading }: { readonly item: Line; readonly isHeading?: boolean }) {
  if (typeof item === 'string')
    return (
      <Paragraph
        testID="item_text"
        weight={isHeading ? 'bold' : undefined}
        style={isHeading && styles.heading}
      >
        {item}
      </Paragraph>
    );
  return (
    <Paragraph testID="note_text">
      <Paragraph testID="tip_text" weight="bold">
        {item.tip}
      </Paragraph>
      {item.note}
    </Paragraph>
  );
}

interface SectionsProps {
  readonly list: readonly Section[];
  /** The items are headings and paragraphs by turns, not bullets. */
  readonly inPairs?: boolean;
}

function SectionItem({
  item,
  inPairs,
  showDivider,
}: {
  item: Section;
  inPairs?: boolean;
  showDivider: boolean;
}) {
  // Without items the card is drawn with no lines. In pairs the place decides: of four items, 0
  // and 2 are headings, 1 and 3 their paragraphs, so an item left out would swap the roles of
  // those after it.
  const { imageUri, title, items = [], description } = item;
  return (
    <View>
      {imageUri && <Image testID="section_image" source={Images[imageUri]} style={styles.picture} />}
      <View style={[styles.card, imageUri && styles.overPicture]}>
        {title && (
          <Heading testID="title_text" style={styles.title}>
            {title}
          </Heading>
        )}
        {items.map((line, place) =>
          inPairs ? (
            <LineText key={place} item={line} isHeading={place % 2 === 0} />
          ) : (
            <Bullet key={place}>
              <LineText item={line} />
            </Bullet>
          ),
        )}
        {description && <Paragraph testID="desc_text">{description}</Paragraph>}
        {showDivider && <AccentBar style={styles.divider} />}
      </View>
    </View>
  );
}

/**
 * The divider stands between sections: of three, the first two have one and the last has none.
 */
export const Sections = ({ list, inPairs }: SectionsProps) =>
  list.map((item, place) => (
    <SectionItem key={place} item={item} inPairs={inPairs} showDivider={place < list.length - 1} />
  ));

/**
 * With a picture the card moves up by 48, which leaves 178 - 48 = 130 of the picture uncovered.
 * The heading's margins shift the gap of 8 to 12 above and 4 below, so it sits closer to its own
 * paragraph.
 */
const styles = StyleSheet.create({
  picture: { width: '100%', height: 178 },
  card: {
    gap: 8,
    marginHorizontal: 16,
    padding: 16,
    paddingBottom: 24,
    borderRadius: 12,
    backgroundColor: Colors.white,
  },
  overPicture: { marginTop: -48 },
  title: { marginBottom: 8 },
  heading: { marginTop: 4, marginBottom: -4 },
  divider: { marginTop: 16 },
});
