/*
 * Stacks the profile, health, site, role and availability cards in one scrolling page. A
 * successful copy in the profile card sets a timed message, and the snack bar shows while that
 * message lasts.
 */
import { AvailabilityCard } from '@velmora/schedule-mini-app';
import { useTimedMessage } from '@velmora/ui-components/hooks';
import { HealthCard } from '@velmora/velmora-health-survey-mini-app';
import { ColorScale } from '@velmora/xnr-shared-components';
import { ScrollView, StyleSheet, View } from 'react-native';
import { MyRoleCard } from '../components/MyRoleCard';
import { MySiteCard } from '../components/MySiteCard';
import { ProfileCard } from '../components/ProfileCard';
import { SnackBar } from '../components/SnackBar';
import { useTexts } from '../texts';

/**
 * Shared by the message and the bar, so that both count the same time.
 */
const SNACK_DURATION_MS = 3000;

export function MeScreen() {
  const t = useTexts();
  // While the message shows, another copy leaves it alone, so its time isn't started again.
  const [showSnackBar, setShowSnackBar] = useTimedMessage<true>(SNACK_DURATION_MS);
  return (
    <View style={styles.screen}>
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
        <ProfileCard style={styles.card} onCopied={() => showSnackBar || setShowSnackBar(true)} />
        <HealthCard style={styles.card} />
        <MySiteCard style={styles.card} />
        <MyRoleCard style={styles.card} />
        <AvailabilityCard />
      </ScrollView>
      {showSnackBar && <SnackBar text={t('meScreen.qinNumberConfirmation')} duration={SNACK_DURATION_MS} />}
    </View>
  );
}

/**
 * The snack bar starts 100 below its place, and the hidden overflow keeps it from being drawn
 * outside the screen.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, overflow: 'hidden', backgroundColor: ColorScale.gray[5] },
  content: { padding: 16, paddingBottom: 32 },
  card: { marginBottom: 16 },
});
