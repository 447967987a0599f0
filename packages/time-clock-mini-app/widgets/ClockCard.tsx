import { useDispatch, useSelector } from '@velmora/global-store';
import { links } from '@velmora/platform/links';
import { navigate } from '@velmora/shared-navigation';
import { LinkButton } from '@velmora/xnr-shared-components/buttons';
import { Spinner } from '@velmora/xnr-shared-components/Spinner';
import { Body, Caption, Title } from '@velmora/xnr-shared-components/typography';
import { Platform, StyleSheet, useWindowDimensions, View } from 'react-native';
import { clockInFromWidget } from '../clocking/workflows/openPunchDialog';
import { requestMissingPermission } from '../clocking/workflows/readiness';
import { ErrorBanner } from '../components/banners';
import { ButtonRow, LargeButton } from '../components/LargeButton';
import { Picture } from '../components/Picture';
import { UserAvatar } from '../components/UserAvatar';
import { getTestProps } from '../shared/testProps';
import { GlobalSelectors } from '../state/globalSelectors';
import { type TimeClockTextKey, useTexts, useTranslated } from '../texts';
import { colors, metrics } from '../theme';
import { type CardLink, getCardView } from './cardView';

const LEAST_WIDTH_WITH_PICTURE = 380;

const openSettings = () =>
  Platform.OS === 'ios' ? links.openURL('app-settings:TimeClockMiniApp') : links.openSettings();

function Link({ to }: { readonly to: CardLink }) {
  const t = useTexts();
  const dispatch = useDispatch();
  const { name, follow } = {
    timeClock: { name: 'ViewTimeClockLinkButton', follow: () => navigate('timeClockTabs') },
    permissions: { name: 'TriggerPermissionsButton', follow: () => dispatch(requestMissingPermission()) },
    settings: { name: 'TriggerIosAppSettingsButton', follow: openSettings },
  }[to];
  return (
    <LinkButton
      style={styles.link}
      hitSlop={metrics.margins.medium}
      onPress={() => follow()}
      {...getTestProps(name)}
    >
      {t(to === 'timeClock' ? 'buttons.viewTimeClock' : 'clocking.widget.updateSettingText')}
    </LinkButton>
  );
}

export function ClockCard({ clockInText }: { readonly clockInText: TimeClockTextKey }) {
  const t = useTexts();
  const translated = useTranslated();
  const dispatch = useDispatch();
  const { isReading, status, enabled, title, showsAvatar, offersClockIn, problem, link } =
    useSelector(getCardView);
  // Offline the header shows its warning, and one is enough: the card only says what follows for the clock.
  const headerWarns = !useSelector(GlobalSelectors.getConnectivity);
  const hasRoomForPicture = useWindowDimensions().width >= LEAST_WIDTH_WITH_PICTURE;
  return (
    <>
      <View style={styles.top}>
        {showsAvatar && <UserAvatar clockStatus={status} clockEnabled={enabled} />}
        <View style={styles.column}>
          <View>
            <Caption style={styles.caption}>{t('clocking.widget.clockStatusText')}</Caption>
            {isReading && <Spinner small style={styles.spinner} />}
            {title && <Title style={styles.title}>{translated(title)}</Title>}
          </View>
          {offersClockIn && (
            <ButtonRow>
              <LargeButton primary onPress={() => dispatch(clockInFromWidget())}>
                {t(clockInText)}
              </LargeButton>
            </ButtonRow>
          )}
        </View>
        {offersClockIn && hasRoomForPicture && (
          <Picture name="illustrationClockOut" style={styles.illustration} />
        )}
      </View>
      {problem &&
        (headerWarns ? <Body>{translated(problem)}</Body> : <ErrorBanner errorText={translated(problem)} />)}
      {link && <Link to={link} />}
    </>
  );
}

const styles = StyleSheet.create({
  top: { flexDirection: 'row', alignItems: 'center', gap: metrics.margins.large },
  column: { flex: 1, gap: metrics.margins.medium },
  caption: { color: colors.subHeaderText },
  title: { color: colors.headerText },
  spinner: { alignSelf: 'flex-start' },
  illustration: { width: 120, height: 100 },
  link: { alignSelf: 'flex-start' },
});
