/*
 * Welcomes a guest, offers the way to the hiring site and shows the tiles that lead further into
 * the guide. The language goes back to en-US on each way out: by the header's button through
 * leaveAsGuest, by the hardware button through the listener, and by the effect's cleanup when the
 * screen is removed. The apply button leaves a mark in hasApplied, which the next hardware press
 * reads and clears.
 */
import { hardwareBack } from '@velmora/platform/hardwareBack';
import { goBack } from '@velmora/shared-navigation';
import { changeLanguage } from '@velmora/texts';
import { Display, GlimmetIcon, Subheader } from '@velmora/xnr-shared-components';
import { useEffect, useRef } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { AccentBar, Block, Heading, Page } from '../components/layout';
import { Images } from '../images';
import { openHiringSite } from '../services/pages';
import { logEvent } from '../services/reporting';
import { useTexts } from '../texts';
import { Colors } from '../theme';
import { AboutTiles, TileView } from './tiles';

// A guest's choice of language is not left behind for the next person.
const resetLanguage = () => void changeLanguage('en-US');

export function leaveAsGuest() {
  logEvent('guest_home_back_btn_clicked');
  resetLanguage();
  goBack();
}

/** The guest's home. */
export function HomeScreen() {
  const t = useTexts();
  // A ref and not state: the listener is added once, at the first render, and would go on seeing
  // the state of that render. Nothing on the screen depends on it either.
  const hasApplied = useRef(false);

  useEffect(() => {
    const stopListening = hardwareBack.addListener(() => {
      resetLanguage();
      // The first "back" after the hiring site is meant for that site.
      const isConsumed = hasApplied.current;
      // The mark counts for one press. After "apply now", the first press returns true and the
      // second returns false, so that one is left to the navigation.
      hasApplied.current = false;
      return isConsumed;
    });
    return () => {
      stopListening();
      // A swipe on an iPhone leaves without a press.
      resetLanguage();
    };
  }, []);

  function applyNow() {
    openHiringSite();
    logEvent('guest_cp_applynow_btn_clicked');
    hasApplied.current = true;
  }

  return (
    <Page showsVerticalScrollIndicator={false}>
      <View>
        <Image source={Images.homeBG} resizeMode="stretch" style={styles.backdrop} />
        <Block style={styles.welcome}>
          <View style={styles.row}>
            <GlimmetIcon size={28} color={Colors.white} />
            <Display accessibilityRole="header" style={styles.onBlue}>
              {t('home.welcome')}
            </Display>
          </View>
          <Heading style={styles.onBlue}>{t('home.whyKorvani')}</Heading>
          <Subheader style={[styles.onBlue, styles.lead]}>{t('home.futureOfRetail')}</Subheader>
        </Block>
      </View>
      <Block style={styles.tiles}>
        <TileView
          imageUri="opportunityBanner"
          description={t('home.opportunityDesc')}
          buttonTitle={t('home.applyNow')}
          applyNowClick={applyNow}
        />
        <Heading style={styles.impact}>{t('home.makeImpact')}</Heading>
        <AccentBar style={styles.accent} />
        <AboutTiles reader="guest" />
      </Block>
    </Page>
  );
}

/**
 * How far the tiles reach up over the blue backdrop. The welcome block is padded by 104 + 8 = 112
 * at the bottom and the tiles move up by 104, which leaves 8 between its text and the first tile.
 * Both styles must use the same value.
 */
const OVERLAP = 104;

const styles = StyleSheet.create({
  backdrop: { position: 'absolute', width: '100%', height: '100%' },
  welcome: { paddingTop: 8, paddingBottom: OVERLAP + 8 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  onBlue: { color: Colors.white },
  lead: { lineHeight: 22 },
  tiles: { gap: 16, marginTop: -OVERLAP },
  impact: { marginTop: 16, textAlign: 'center' },
  accent: { marginTop: -4, marginBottom: 8 },
});
