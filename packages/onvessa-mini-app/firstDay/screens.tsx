/*
 * Draws the screens that prepare a candidate for the first day: what to wear, what to bring, tips,
 * and the page about Covid. Each takes its wording from `useContent`, so layout and language stay
 * apart. The first two arrange their content by hand, the tips go to `Sections` as a list, and the
 * Covid screen passes a portal address to `PortalPage`.
 */
import { openAddress } from '@velmora/ui-components/linkedText';
import { ExclamationCircleIcon, ExternalLinkIcon, LinkButton, Title3 } from '@velmora/xnr-shared-components';
import { Image, StyleSheet, View } from 'react-native';
import { Band, Block, Bullets, Heading, Page, Paragraph } from '../components/layout';
import { PortalPage } from '../components/PortalPage';
import { Sections } from '../components/SectionItem';
import { getTipsDay1MockJson, getwhatToBringDataJson, getwhattowearDataJson } from '../content/firstDay';
import { getCovidScreenDataJson } from '../content/portal';
import { useContent } from '../content/useContent';
import { Images } from '../images';
import { logEvent } from '../services/reporting';
import { useTexts } from '../texts';
import { Colors } from '../theme';

/**
 * The image lies absolutely inside the banner, so it adds no height of its own; the banner's
 * aspect ratio has to reserve the space.
 */
export function WhatToWearScreen() {
  const { bodyText, subbodyText, items, subheader, subitems } = useContent(getwhattowearDataJson);
  return (
    <Page>
      <View style={styles.banner}>
        <Image source={Images.whatToWear} style={styles.fill} />
      </View>
      <Block>
        <Paragraph weight="bold">{bodyText}</Paragraph>
        <Paragraph>{subbodyText}</Paragraph>
        <Bullets items={items} />
      </Block>
      <Band />
      <Block>
        <Heading>{subheader}</Heading>
        <Bullets items={subitems} />
      </Block>
    </Page>
  );
}

export function WhatToBringScreen() {
  const content = useContent(getwhatToBringDataJson);

  // The address comes from the content and so can differ by language, while the logged event name
  // is the same for all.
  function openList() {
    openAddress(content.navLink);
    logEvent('opened_acceptable_doc_link');
  }

  return (
    <Page showsVerticalScrollIndicator={false}>
      <View style={styles.notice}>
        <ExclamationCircleIcon size={20} />
        <Paragraph style={styles.grow}>{content.minorContent1}</Paragraph>
      </View>
      <Band />
      <Block>
        <Heading>{content.headerText}</Heading>
        <Paragraph>{content.bodyText}</Paragraph>
        <Paragraph>{content.bodyText2}</Paragraph>
      </Block>
      <Band />
      <Block>
        <Heading>{content.subheader}</Heading>
        <Paragraph>{content.subbodyText}</Paragraph>
        <Paragraph>{content.subbodyText2}</Paragraph>
        <Paragraph weight="bold">{content.subheader2}</Paragraph>
        <Paragraph>{content.subText}</Paragraph>
        <Image source={Images.uscisIcon1} style={styles.oneDocument} />
        <Title3 style={styles.or}>{content.or}</Title3>
        <Paragraph>{content.subText2}</Paragraph>
        <Image source={Images.uscisIcon2} style={styles.twoDocuments} />
        <LinkButton
          testID="nav_link"
          small
          iconRight
          icon={<ExternalLinkIcon />}
          style={styles.link}
          onPress={openList}
        >
          {content.linkText}
        </LinkButton>
      </Block>
    </Page>
  );
}

/**
 * Order and number of the sections come from the content, so tips can be added there without
 * touching this screen.
 */
export function TipsForDay1Screen() {
  const { list } = useContent(getTipsDay1MockJson);
  return (
    <Page>
      <Sections list={list} />
    </Page>
  );
}

/**
 * `getCovidScreenDataJson` wraps a getter that returns an empty object, so `navLink` is all there
 * is to read. It ends in `/es/covid` for a language containing 'es' and in `/en/covid` otherwise.
 * The title comes from the app's texts instead.
 */
export function CovidScreen() {
  const t = useTexts();
  const { navLink } = useContent(getCovidScreenDataJson);
  return <PortalPage testID="CandidateCovid19Screen" uri={navLink} title={t('navigation.covidTitle')} />;
}

/**
 * `banner` is 1.875 times as wide as it is high, so a width of 375 gives a height of 200. In
 * `notice` the left border's own width and colour override the general ones, and `grow` makes the
 * text take the room beside the icon and wrap there.
 */
const styles = StyleSheet.create({
  banner: { aspectRatio: 1.875 },
  fill: { position: 'absolute', width: '100%', height: '100%' },
  notice: {
    flexDirection: 'row',
    gap: 8,
    margin: 16,
    padding: 12,
    borderWidth: 1,
    borderLeftWidth: 4,
    borderRadius: 4,
    borderColor: Colors.warningBoxBorder,
    borderLeftColor: Colors.tileHeaderColor,
    backgroundColor: Colors.backgroundWhite,
  },
  grow: { flex: 1 },
  oneDocument: { width: 120, height: 120, alignSelf: 'center' },
  twoDocuments: { width: 270, height: 120, alignSelf: 'center' },
  or: { textAlign: 'center' },
  link: { marginVertical: 8 },
});
