/*
 * Builds the reading screens on benefits, culture and history from content that useContent
 * returns. The benefits have one screen for each kind of reader. Culture and history have one for
 * both, which asks getIsCandidate whether to show the portal's page or the built-in copy. Sections
 * draws the lists of benefits and culture; the history is a flat list of blocks, which RenderItem
 * draws one by one.
 */
import { useSelector } from '@velmora/global-store';
import { Display2 } from '@velmora/xnr-shared-components';
import { Image, StyleSheet, View } from 'react-native';
import { Block, Heading, Page, Paragraph } from '../components/layout';
import { PortalPage } from '../components/PortalPage';
import { Sections } from '../components/SectionItem';
import { getBenefitsMockJson, getCandidateBenefitsDataJson } from '../content/benefits';
import { getCultureMockJson, getHistoryMockJson } from '../content/portal';
import type { HistoryBlock } from '../content/types';
import { useContent } from '../content/useContent';
import { Images } from '../images';
import { getIsCandidate } from '../state/candidate';
import { useTexts } from '../texts';
import { Colors } from '../theme';
import { AboutTiles } from './tiles';

export const CandidateExplore = () => (
  <Page showsVerticalScrollIndicator={false}>
    <Block style={styles.tiles}>
      <AboutTiles reader="candidate" />
    </Block>
  </Page>
);

export function BenefitScreen() {
  const { subHeader, description, list } = useContent(getBenefitsMockJson);
  return (
    <Page>
      <Block>
        <Heading>{subHeader}</Heading>
        <Paragraph>{description}</Paragraph>
      </Block>
      <Sections list={list} />
    </Page>
  );
}

export function CandidateBenefitScreen() {
  // This list is drawn in pairs: the items at places 0, 2, 4 are headings, and the one after each
  // is its paragraph.
  const { list } = useContent(getCandidateBenefitsDataJson);
  return (
    <Page>
      <Sections list={list} inPairs />
    </Page>
  );
}

// Of the culture and the history, a candidate reads the portal's pages and a guest the built-in copy.

export function CultureScreen() {
  const t = useTexts();
  // A candidate needs the content too, since the address of the portal's page comes with it. The
  // hook in the condition below is still called at every render, because nothing returns ahead of
  // it.
  const { subHeader, description, subDescription, list, navLink } = useContent(getCultureMockJson);
  if (useSelector(getIsCandidate))
    return <PortalPage uri={navLink} title={t('navigation.cultureHeaderTitle')} />;
  return (
    <Page>
      <Block>
        <Heading>{subHeader}</Heading>
        <Paragraph>{description}</Paragraph>
        <Paragraph>{subDescription}</Paragraph>
      </Block>
      <Sections list={list} />
    </Page>
  );
}

/** The width for which the history's heights are given. On other screens its pictures are scaled, not cut. */
const PICTURE_WIDTH = 390;

function RenderItem({ block }: { readonly block: HistoryBlock }) {
  if (block.type === 'space') return <View style={styles.space} />;
  // The box takes the full width and gets its height from the ratio. A block without a height
  // counts as 230: 390 / 230 is about 1.7, so a screen 780 wide gives a box 460 high. The picture
  // is laid over the whole box.
  if (block.type === 'image')
    return (
      <View style={{ aspectRatio: PICTURE_WIDTH / (block.height ?? 230) }}>
        <Image source={Images[block.uri]} style={styles.picture} />
      </View>
    );
  // The block's type is also the name of its style, so a new type of text needs an entry in the
  // styles below.
  if (block.type === 'text' || block.type === 'descText2')
    return <Paragraph style={styles[block.type]}>{block.text}</Paragraph>;
  // The types that remain are announced as headers by a screen reader. A new type without a branch
  // above would end up here.
  return (
    <Display2 accessibilityRole="header" style={styles[block.type]}>
      {block.text}
    </Display2>
  );
}

export function HistoryScreen() {
  const t = useTexts();
  const { list, navLink } = useContent(getHistoryMockJson);
  if (useSelector(getIsCandidate))
    return <PortalPage uri={navLink} title={t('navigation.ourHistoryHeaderTitle')} />;
  // A block's place is its key, which suits a list whose blocks keep their order.
  return (
    <Page>
      {list.map((block, place) => (
        <RenderItem key={place} block={block} />
      ))}
    </Page>
  );
}

/**
 * Only blocks of text have side margins; pictures reach from edge to edge.
 */
const styles = StyleSheet.create({
  tiles: { gap: 16 },
  space: { height: 32 },
  picture: { position: 'absolute', width: '100%', height: '100%' },
  text: { marginHorizontal: 16, marginTop: 16 },
  textHeader: { marginHorizontal: 16, marginTop: 16 },
  textSubHeader: { marginHorizontal: 24, marginTop: 12, color: Colors.assistantPrimary },
  descText2: { marginHorizontal: 24 },
});
