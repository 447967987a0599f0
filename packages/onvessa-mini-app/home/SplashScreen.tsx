/*
 * Welcomes the candidate by name, shows their job title and hourly pay, and leads on to the home
 * page. The wording comes from the content for the splash and the figures from the stored
 * candidate, with a dash where a figure is absent. The button resets the navigation instead of
 * pushing a route, so going back does not return here.
 */
import type { StackScreenProps } from '@react-navigation/stack';
import { useSelector } from '@velmora/global-store';
import { PrimaryButton, Subheader, Title3 } from '@velmora/xnr-shared-components';
import { Image, StatusBar, StyleSheet, useWindowDimensions, View } from 'react-native';
import { BottomBar } from '../components/BottomBar';
import { AccentBar, Heading, Page, Paragraph } from '../components/layout';
import { getSplashMockJson } from '../content/candidateHome';
import { useContent } from '../content/useContent';
import { Images } from '../images';
import type { OnvessaRoutes } from '../routes';
import { displayNameOf, getCandidateData } from '../state/candidate';
import { capitalizeFirstLetter } from '../state/storeInfo';

/** Greets a new candidate with their role and pay. */
export function SplashScreen({ navigation }: StackScreenProps<OnvessaRoutes>) {
  const { welcomeText, subheader, paytext, description, buttonText } = useContent(getSplashMockJson);
  const candidate = useSelector(getCandidateData);
  // The logo is square and leaves 160 of the width free, up to a side of 280. A window 390 wide
  // gives 230; from 440 on the limit holds.
  const side = Math.min(useWindowDimensions().width - 160, 280);

  // The two dashes differ: `||` replaces an empty job title too, while `??` replaces only a null
  // or undefined pay, so a pay of 0 is shown as $0.
  return (
    <>
      <StatusBar barStyle="dark-content" />
      <Page contentContainerStyle={styles.page}>
        <Heading style={styles.centered}>{`${welcomeText}\n${displayNameOf(candidate)}!`}</Heading>
        <Image source={Images.splashLogo} style={{ width: side, height: side }} />
        <AccentBar />
        <View style={styles.role}>
          <Paragraph style={styles.centered}>{subheader}</Paragraph>
          <Title3 style={styles.centered}>{capitalizeFirstLetter(candidate.jobTitle) || '-'}</Title3>
          <Subheader style={styles.centered}>{`${paytext} $${candidate.totalPay ?? '-'}/ h`}</Subheader>
        </View>
        <AccentBar />
        <Subheader style={styles.centered}>{description}</Subheader>
      </Page>
      <BottomBar>
        <PrimaryButton
          testID="letsget_Button"
          block
          onPress={() => navigation.reset({ routes: [{ name: 'onvessaCandidateHome' }] })}
        >
          {buttonText}
        </PrimaryButton>
      </BottomBar>
    </>
  );
}

/**
 * `flexGrow` lets short content fill the page, so that it can be centred, and still allows longer
 * content to grow past it.
 */
const styles = StyleSheet.create({
  page: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 20, padding: 24, paddingTop: 0 },
  role: { gap: 4 },
  centered: { textAlign: 'center' },
});
