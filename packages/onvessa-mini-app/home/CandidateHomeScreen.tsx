/*
 * Builds the candidate's home page from the stored candidate and today's date. `getOrientation`
 * turns those two into one `orientation` object, which decides the greeting and the tiles here and
 * is handed on to the orientation card and the pop-ups, so that all of them agree. Once the
 * orientation is over the page is not drawn and the pop-ups stand alone. A candidate whose record
 * reads 'Not Found' is signed out.
 */
import { useSelector } from '@velmora/global-store';
import { useToday } from '@velmora/wfm-ui/dates';
import { Display2, LinkButton, Subheader } from '@velmora/xnr-shared-components';
import { useEffect } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { Block, Page } from '../components/layout';
import { getCandidateDataJson } from '../content/candidateHome';
import { useContent } from '../content/useContent';
import { Images } from '../images';
import { open } from '../routes';
import { displayNameOf, getCandidateData } from '../state/candidate';
import { Colors } from '../theme';
import { OrentationComponent } from './OrentationComponent';
import { getOrientation } from './orientation';
import { Popups } from './Popups';
import { signOutAtOnce, signOutFromHome } from './signOutFromHome';
import { CutomizeGearComponent, ExploreComponent, FeedbackComponent, MoreInfoComponent } from './tiles';

/** Beside the picture a long name would break in the middle. */
const hasLongWord = (text: string) => /[^\s-]{10}/.test(text);

/**
 * Both pictures are positioned absolutely and take no room, so the greeting block gives the header
 * its height. The test for a long word counts punctuation too: in "Hi Katherine!" the run
 * "Katherine!" has ten characters and gets the smaller font, while "Hi Maria!" keeps the normal
 * one.
 */
const TitleComponent = ({ greeting, subtitle }: { readonly greeting: string; readonly subtitle: string }) => (
  <View>
    <Image source={Images.candidateHomeBg} style={styles.backdrop} />
    <Image source={Images.candidateHero} style={styles.hero} />
    <View style={styles.greeting}>
      <Display2 accessibilityRole="header" style={[styles.name, hasLongWord(greeting) && styles.longName]}>
        {greeting}
      </Display2>
      <Subheader style={styles.subtitle}>{subtitle}</Subheader>
    </View>
  </View>
);

export function CandidateHomeScreen() {
  const texts = useContent(getCandidateDataJson);
  const candidate = useSelector(getCandidateData);
  const orientation = getOrientation(candidate, useToday());
  // `isToday` goes by the date alone, whereas `isOver` also needs a status under which the
  // orientation takes place.
  const { isToday, isOver } = orientation;

  // Runs on mount and again when the message changes. It uses the immediate sign-out, which does
  // not wait for unfinished sendings as the link in the footer does.
  useEffect(() => {
    if (candidate.message === 'Not Found') signOutAtOnce();
  }, [candidate.message]);

  return (
    <>
      {!isOver && (
        <Page style={styles.page}>
          <TitleComponent
            greeting={`${isToday ? texts.orientationDay_hi : texts.hi} ${displayNameOf(candidate)}!`}
            subtitle={isToday ? texts.orientationDay_title : texts.title}
          />
          <Block style={styles.cards}>
            <OrentationComponent orientation={orientation} />
            {!isToday && <CutomizeGearComponent texts={texts.customGear} />}
            {!isToday && <MoreInfoComponent texts={texts.more} />}
            <ExploreComponent texts={texts.explore} />
            <FeedbackComponent texts={texts.feedback} />
            <View style={styles.footer}>
              <LinkButton onPress={() => open('onvessaCandidateProfile', 'profile_btn_clicked')}>
                {texts.footer.profile}
              </LinkButton>
              <View style={styles.divider} />
              <LinkButton onPress={signOutFromHome}>{texts.footer.logout}</LinkButton>
            </View>
          </Block>
        </Page>
      )}
      <Popups orientation={orientation} />
    </>
  );
}

/**
 * The 64 at the bottom of `greeting` and the -64 above `cards` belong together: the first card
 * slides up over the empty foot of the header. Change one without the other and the cards cover
 * the subtitle or leave a gap.
 */
const styles = StyleSheet.create({
  page: { backgroundColor: Colors.screenBackground },
  backdrop: { position: 'absolute', width: '100%', height: '100%' },
  hero: { position: 'absolute', right: -8, bottom: 24, width: 171, height: 198 },
  greeting: { gap: 8, minHeight: 230, paddingTop: 32, paddingBottom: 64, paddingLeft: 16, paddingRight: 152 },
  name: { color: Colors.white, lineHeight: 30 },
  longName: { fontSize: 18, lineHeight: 24 },
  subtitle: { color: Colors.white },
  cards: { gap: 16, marginTop: -64 },
  footer: { flexDirection: 'row', justifyContent: 'center', gap: 24, paddingVertical: 12 },
  divider: { width: 1, backgroundColor: Colors.warningBoxBorder },
});
