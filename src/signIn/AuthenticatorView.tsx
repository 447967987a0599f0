/*
 * Greets someone who is not signed in with four ways on: the associate's sign-in, the candidate's
 * sign-in, a tour for guests and a change of language. Both sign-ins pass through signIn, which
 * notes the pressed entrance locally and hands over to the SSO component; the store then tells
 * whether a user is being fetched, and the two together decide which button spins. The other two
 * ways load their screen first and navigate afterwards. The splash is taken away from here too,
 * driven by the store rather than by rendering. The thanks for an error report lie at the bottom
 * until they are dismissed.
 */
import {
  getFetchingUser,
  getShouldHideSplashOnAuth,
  getStore,
  useDispatch,
  useSelector,
} from '@velmora/global-store';
import { logger } from '@velmora/logger';
import { telemetry } from '@velmora/platform/telemetry';
import { connectedSSO, SSO_APP } from '@velmora/sso-connector';
import { useLanguage } from '@velmora/texts';
import { getScaledImageHeight } from '@velmora/ui-components/getScaledImageHeight';
import { PrimaryButton } from '@velmora/xnr-shared-components/buttons';
import { GlobeIcon } from '@velmora/xnr-shared-components/icons';
import { Snackbar } from '@velmora/xnr-shared-components/Snackbar';
import { Touchable } from '@velmora/xnr-shared-components/Touchable';
import { ColorScale } from '@velmora/xnr-shared-components/theme';
import { Display, Title2 } from '@velmora/xnr-shared-components/typography';
import { useLayoutEffect, useState } from 'react';
import { Image, ScrollView, StatusBar, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
// The one screen of the start takes its pictures singly, not with the table of all of them.
import CandidateIllustration from '../images/png/candidate-illustration.png';
import GuestIllustration from '../images/png/guest-illustration.png';
import LandingIllustration from '../images/png/landing-illustration.png';
import { languageModal } from '../language/routes';
import { hideSplashScreen } from '../navigation/options';
import type { RootScreenProps } from '../navigation/rootRoutes';
import { loadScreen } from '../navigation/rootScreen';
import { useTexts } from '../texts';
import { guestTour } from './routes';
import { SectionCard } from './SectionCard';
import { markSignInPress } from './signInMark';
import { activityName } from './signOut';
import { getFeedbackToast, SsoFeedbackActionCreators } from './ssoFeedbackState';

/**
 * The two ways that sign someone in. The guest's way is not among them, as it only opens a screen.
 */
type Entrance = 'associate' | 'candidate';

function startSignIn(entrance: Entrance) {
  const isPreHire = entrance === 'candidate';
  // This also forgets the person who was authenticated before, so it has to come ahead of the
  // sign-in. Run later, it could wipe the id that this very sign-in's success event had just
  // stored.
  markSignInPress();
  // Nothing waits for the outcome here, so the event and the log line below record the press, not
  // a successful sign-in.
  void (isPreHire ? connectedSSO.preHireSignIn(activityName) : connectedSSO.signIn(activityName));
  telemetry.logEvent(SSO_APP, 'sign_in_clicked', { isPreHire: String(isPreHire) });
  logger.info('Sign In Clicked');
}

async function hideSplashIfNeeded() {
  // Lets what is under way settle: the search for a remembered user begins only after the first render.
  await Promise.resolve();
  // The state is read after the wait, so it is judged as it is by then, not as it was when the
  // store gave notice. While the condition holds, each further change of the store calls
  // hideSplashScreen again.
  if (getShouldHideSplashOnAuth(getStore().getState())) hideSplashScreen();
}

/**
 * A remembered user never sees this screen: the splash stays until their first one is there. It listens to the
 * store itself, since a selector would not hear of it until the screen had been painted behind the splash.
 */
function useSplashUntilNeeded() {
  // The first call covers a state that already wants the splash gone, since a subscription only
  // reports later changes. The returned function ends the subscription when the screen unmounts.
  useLayoutEffect(() => {
    void hideSplashIfNeeded();
    return getStore().subscribe(hideSplashIfNeeded);
  }, []);
}

export function AuthenticatorView({ navigation }: RootScreenProps<'login'>) {
  const t = useTexts();
  const dispatch = useDispatch();
  const insets = useSafeAreaInsets();
  const { width } = useWindowDimensions();
  // 'es-MX' becomes 'ES'. An empty language code would give an empty first part, which || turns
  // into 'EN' where ?? would let it through.
  const languageLabel = useLanguage().split('-')[0]?.toUpperCase() || 'EN';
  const isFetchingUser = useSelector(getFetchingUser);
  const thanksForReport = useSelector(getFeedbackToast);
  // Never cleared, as it counts only while isFetchingUser is true and the next press overwrites
  // it. It is undefined before the first press, so a fetch that was not begun here makes neither
  // button spin.
  const [pending, setPending] = useState<Entrance>();
  useSplashUntilNeeded();

  function signIn(entrance: Entrance) {
    setPending(entrance);
    startSignIn(entrance);
  }

  async function open(screen: typeof languageModal | typeof guestTour) {
    await loadScreen(screen);
    // Loading takes time, and the person may have moved on or pressed twice. Once the first press
    // has navigated, this screen has lost the focus, so the second one does nothing.
    if (navigation.isFocused()) navigation.navigate(screen.name);
  }

  // The insets win only where they exceed the minimum: a top inset of 59 gives a padding of 59,
  // one of 20 gives 48. The landing picture's height is worked out from the window's width, not
  // the column's, and stops at 265; 'cover' then crops the picture instead of distorting it.
  return (
    <View style={styles.screen}>
      <StatusBar translucent barStyle="dark-content" />
      <ScrollView
        style={styles.column}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={{
          paddingTop: Math.max(insets.top, 48),
          paddingBottom: Math.max(insets.bottom, 24),
        }}
      >
        <Touchable
          accessibilityLabel="Change Language"
          style={styles.language}
          onPress={() => open(languageModal)}
        >
          <GlobeIcon size={24} color={ColorScale.gray['160']} />
          <Title2 style={styles.languageLabel}>{languageLabel}</Title2>
        </Touchable>
        <Display role="heading" style={styles.title}>
          {t('welcome.associateTitle')}
        </Display>
        <View style={styles.signIn}>
          <PrimaryButton
            block
            testID="retryButton"
            loading={isFetchingUser && pending === 'associate'}
            onPress={() => signIn('associate')}
          >
            {t('welcome.signInButtonText')}
          </PrimaryButton>
        </View>
        <Image
          source={LandingIllustration}
          resizeMode="cover"
          style={[
            styles.landing,
            { height: Math.min(getScaledImageHeight(LandingIllustration, width), 265) },
          ]}
        />
        <SectionCard
          label={t('welcome.candidateLabel')}
          title={t('welcome.candidateTitle')}
          action={t('welcome.candidateAction')}
          image={CandidateIllustration}
          buttonId="CandidateSignIn"
          loading={isFetchingUser && pending === 'candidate'}
          onAction={() => signIn('candidate')}
        />
        <SectionCard
          label={t('welcome.guestLabel')}
          title={t('welcome.guestTitle')}
          action={t('welcome.guestAction')}
          image={GuestIllustration}
          buttonId="GuestButton"
          onAction={() => open(guestTour)}
        />
      </ScrollView>
      {thanksForReport && (
        <Snackbar
          style={[styles.snackbar, { bottom: insets.bottom }]}
          button={{
            caption: t('welcome.gotIt'),
            // The flag lives in the store because another screen raises it. Setting it back to
            // false is what removes the snackbar.
            onPress: () => dispatch(SsoFeedbackActionCreators.showErrorReportingToast({ toastFlag: false })),
          }}
        >
          {t('welcome.errorRegisteredText')}
        </Snackbar>
      )}
    </View>
  );
}

/**
 * The snackbar is positioned absolutely, so it lies over the scrolled column and does not push it
 * up.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: ColorScale.gray['5'] },
  // Any wider, and the picture would lose its people's heads.
  column: { alignSelf: 'center', width: '100%', maxWidth: 480 },
  language: {
    alignSelf: 'flex-end',
    flexDirection: 'row',
    gap: 4,
    paddingVertical: 12,
    paddingHorizontal: 16,
  },
  languageLabel: { fontSize: 16, color: ColorScale.gray['160'] },
  title: { marginTop: 24, marginBottom: 12, textAlign: 'center', fontSize: 24, lineHeight: 36 },
  signIn: { alignSelf: 'center', width: 148, marginBottom: 36 },
  landing: { width: '100%', marginBottom: 24 },
  snackbar: { position: 'absolute', start: 0, end: 0 },
});
