/*
 * Greets a user who has not yet acknowledged the onboarding, with a picture, a message and one
 * button leading to the cards. It stores nothing itself, so leaving here brings the same greeting
 * next time.
 */
import { ColorScale } from '@velmora/xnr-shared-components';
import { ScrollView, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Illustration } from '../components/pictures';
import { ScreenName, type ScreenProps, White } from '../constants';
import { ExceptionImages } from '../images';
import { useTexts } from '../texts';
import { OnBoardingContent } from './OnBoardingContent';

export function WelcomeScreen({ navigation }: ScreenProps<'WelcomeScreen'>) {
  const t = useTexts();
  // Room for the status bar and for the transparent header lying over this screen.
  const { top } = useSafeAreaInsets();
  return (
    <ScrollView style={styles.screen} contentContainerStyle={[styles.content, { paddingTop: top + 48 }]}>
      <Illustration image={ExceptionImages.VantraImage} factor={0.9} />
      <OnBoardingContent
        title={t('welcome')}
        message={t('welcomeScreenMessage')}
        textColor={White}
        buttonKey="how-it-works"
        buttonText={t('seeHowItWorks')}
        buttonHandler={() => navigation.navigate(ScreenName.onBoarding)}
      />
    </ScrollView>
  );
}

/**
 * Growing to the full height centres short content, while taller content can still scroll.
 */
const styles = StyleSheet.create({
  screen: { backgroundColor: ColorScale.blue[170] },
  content: { flexGrow: 1, justifyContent: 'center', gap: 16 },
});
