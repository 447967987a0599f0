/*
 * Shows the news of a version as sections of items, each with a picture, a title and a text in the
 * current language. The content is first turned into sections, which are then rendered by the
 * shared section list.
 */
import { Body, Subheader2 } from '@velmora/xnr-shared-components';
import { StyleSheet, View } from 'react-native';
import { Icon, type ImageName, Images } from '../../images';
import { type NewsItem, toSections, type WhatsNewContent } from '../whatsNewContent';
import { Sections } from './Sections';
import { useLocalized } from './useLocalized';

/**
 * Image names arrive as plain strings in the content. An unknown or absent name fails this check,
 * and the item gets the default illustration.
 */
const isImageName = (name?: string): name is ImageName => Object.keys(Images).includes(name ?? '');

function WhatsNewItem({ title, text, image }: NewsItem) {
  const localized = useLocalized();
  return (
    <View style={styles.item}>
      <Icon name={isImageName(image) ? image : 'AskDunmereIllustration'} size={64} />
      <View style={styles.texts}>
        <Subheader2>{localized(title)}</Subheader2>
        <Body>{localized(text)}</Body>
      </View>
    </View>
  );
}

/**
 * The section list calls this as a plain function, so the hook has to sit in a component of its
 * own.
 */
const renderWhatsNewItem = (item: NewsItem) => <WhatsNewItem {...item} />;

interface Props {
  readonly content: WhatsNewContent;
  /** For news that has no sections of its own. */
  readonly heading: string;
}

export function NewsList({ content, heading }: Props) {
  const sections = toSections<NewsItem>(content.whatsNew, content.version, heading);
  return <Sections sections={sections} renderItem={renderWhatsNewItem} gap={16} />;
}

const styles = StyleSheet.create({
  item: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  texts: { flex: 1, gap: 4 },
});
