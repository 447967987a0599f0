/*
 * Holds the home page's tiles for gear, information, exploring and feedback. They keep no state:
 * each takes its own group of texts, lays it out in a `Card`, and on a press calls `open` with a
 * route and the name of the event for that press.
 */
import {
  ImageIcon,
  PrimaryButton,
  SecondaryButton,
  Subheader,
  Touchable,
} from '@velmora/xnr-shared-components';
import { Image, StyleSheet, View } from 'react-native';
import { Paragraph } from '../components/layout';
import type { CandidateTexts } from '../content/candidateHome';
import { Images } from '../images';
import { iconCovid, iconFirstDay, iconInfo, iconTips, iconWear } from '../images/icons';
import { open } from '../routes';
import { Card } from './Card';

/**
 * Ties a tile to one group of `CandidateTexts`, so a text that belongs to another group fails to
 * compile.
 */
type Texts<Group extends keyof CandidateTexts> = { readonly texts: CandidateTexts[Group] };

/**
 * The column stretches to the height of the picture, and `space-between` then puts the button at
 * its foot.
 */
export const CutomizeGearComponent = ({ texts }: Texts<'customGear'>) => (
  <Card caption={texts.title} title={texts.desc}>
    <View style={styles.row}>
      <View style={styles.column}>
        <Paragraph>{texts.desc2}</Paragraph>
        <PrimaryButton small onPress={() => open('onvessaCustomizeGear', 'customize_gear_btn_clicked')}>
          {texts.buttonTitle}
        </PrimaryButton>
      </View>
      <View style={styles.gear}>
        <Image source={Images.illustration} style={styles.fill} />
      </View>
    </View>
  </Card>
);

/**
 * Each entry holds the key of its text, its icon, its route and its event. The rows appear in this
 * order, not in that of the numbers in the keys. `as const` keeps the literal types, without which
 * `texts[text]` would not type-check. Routes must not repeat, since they serve as React keys.
 */
const LINKS = [
  ['button5', iconCovid, 'onvessaCovidScreen', 'covid19_btn_clicked'],
  ['button1', iconWear, 'onvessaWhatToWear', 'whattowear_btn_clicked'],
  ['button2', iconFirstDay, 'onvessaWhatToBring', 'whattobring_btn_clicked'],
  ['button4', iconTips, 'onvessatipsDay1', 'tipsDay1_btn_clicked'],
  ['button3', iconInfo, 'onvessaFaqScreen', 'faq_btn_clicked'],
] as const;

export const MoreInfoComponent = ({ texts }: Texts<'more'>) => (
  <Card caption={texts.header} title={texts.title}>
    <View>
      {LINKS.map(([text, icon, route, event]) => (
        <Touchable
          key={route}
          style={styles.link}
          pressedStyle={styles.pressed}
          onPress={() => open(route, event)}
        >
          <ImageIcon source={icon} size={16} />
          <Subheader style={styles.linkText}>{texts[text]}</Subheader>
        </Touchable>
      ))}
    </View>
  </Card>
);

/**
 * `styles.start` keeps the button as wide as its label; as a direct child of the card it would
 * otherwise stretch across it.
 */
export const ExploreComponent = ({ texts }: Texts<'explore'>) => (
  <Card
    caption={texts.header}
    title={texts.title}
    aside={<Image source={Images.candidateExplore} style={styles.explore} />}
  >
    <Paragraph>{texts.desc}</Paragraph>
    <SecondaryButton
      small
      style={styles.start}
      onPress={() => open('onvessaCandidateExplore', 'explore_btn_clicked')}
    >
      {texts.buttonTitle}
    </SecondaryButton>
  </Card>
);

/**
 * The picture is positioned absolutely and comes before the text, so it takes no room and lies
 * beneath it. `besidePicture` has to keep the space free by its margin.
 */
export const FeedbackComponent = ({ texts }: Texts<'feedback'>) => (
  <Card caption={texts.header} title={texts.title}>
    <Image source={Images.candidateFeedback} style={styles.feedback} />
    <View style={styles.besidePicture}>
      <Paragraph>{texts.desc}</Paragraph>
      <SecondaryButton small onPress={() => open('onvessaCandidateFeedback', 'feedback_btn_clicked')}>
        {texts.buttonTitle}
      </SecondaryButton>
    </View>
  </Card>
);

/**
 * Some sizes depend on each other. The card's padding of 16 and the margin of 104 in
 * `besidePicture` keep 120 free for a feedback picture 115 wide. The gear picture takes 36% of its
 * row up to 121: a row of 300 gives 108, while one of 350 would give 126 and is held at 121.
 * `fill` makes the image follow that box and not its own size.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-end', gap: 8 },
  column: {
    flex: 1,
    alignSelf: 'stretch',
    alignItems: 'flex-start',
    justifyContent: 'space-between',
    gap: 12,
  },
  start: { alignSelf: 'flex-start' },
  gear: { width: '36%', maxWidth: 121, aspectRatio: 1 },
  fill: { position: 'absolute', width: '100%', height: '100%' },
  link: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 44, paddingVertical: 4 },
  linkText: { flex: 1, textDecorationLine: 'underline' },
  pressed: { opacity: 0.6 },
  explore: { width: 105, height: 76, marginBottom: -8 },
  feedback: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    width: 115,
    height: 157,
    borderBottomRightRadius: 8,
  },
  besidePicture: {
    alignItems: 'flex-start',
    justifyContent: 'space-between',
    gap: 12,
    minHeight: 112,
    marginRight: 104,
  },
});
