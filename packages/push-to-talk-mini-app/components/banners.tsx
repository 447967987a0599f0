import { type GlobalState, useDispatch, useSelector } from '@velmora/global-store';
import { navigate } from '@velmora/shared-navigation';
import { FontIcon, IndicatorBar } from '@velmora/ui-components';
import { LinkButton, MessageWarning, WarningIcon } from '@velmora/xnr-shared-components';
import { StyleSheet, Text, View } from 'react-native';
import { AssociateSelectors } from '../state/associates';
import { getConnectivity, isDataSaverEnabled, isImpersonationMode } from '../state/coreState';
import { GroupsSelectors } from '../state/groups';
import { NetworkActions } from '../state/network';
import { enableRosterFlag } from '../state/remoteConfig';
import { useTexts } from '../texts';
import { ApplicationStyles, Colors, Fonts } from '../theme';

interface AlertBoxProps {
  readonly icon?: string;
  readonly message: string;
  readonly linkText: string;
  readonly onLinkClick: () => void;
}

export function AlertBox({ icon, message, linkText, onLinkClick }: AlertBoxProps) {
  return (
    <MessageWarning
      style={styles.alertBox}
      icon={icon ? <FontIcon name={icon} size={16} color={Colors.alertBoxText} /> : undefined}
    >
      <Text style={styles.alertText}>{message} </Text>
      <Text role="link" testID="alertBoxTouch1" onPress={onLinkClick} style={[styles.alertText, styles.link]}>
        {linkText}
      </Text>
    </MessageWarning>
  );
}

export function ClockedOutAlert() {
  const t = useTexts();
  return (
    <AlertBox
      message={t('alertBox.clockedOut')}
      linkText={t('alertBox.linkText')}
      onLinkClick={() => navigate('timeClock')}
    />
  );
}

function isRetryOffered(state: GlobalState) {
  const rosterFailed =
    !AssociateSelectors.isLoadingData(state) && !!AssociateSelectors.getAssociatesError(state);
  const groupsFailed = GroupsSelectors.isGroupListReady(state) && !!GroupsSelectors.getGroupsListError(state);
  const ownGroupsFailed = !!AssociateSelectors.getPresenceData(state)?.isAssumed;
  // The header has a banner of its own for that.
  const isCutOff = isDataSaverEnabled(state) && !getConnectivity(state);
  return !!enableRosterFlag(state) && (rosterFailed || groupsFailed || ownGroupsFailed) && !isCutOff;
}

/** Tells that the roster or the groups could not be read, and runs the set-up again. */
export function MessageBanner() {
  const t = useTexts();
  const dispatch = useDispatch();
  if (!useSelector(isRetryOffered)) return null;
  return (
    <View role="alert" style={styles.banner}>
      <WarningIcon size={16} />
      <Text style={[Fonts.small, ApplicationStyles.fill, styles.bannerText]}>{t('banner.message')}</Text>
      <LinkButton
        small
        testID="linkButtonMessageBanner"
        style={styles.retry}
        onPress={() => dispatch(NetworkActions.networkRetry())}
      >
        {t('banner.retry')}
      </LinkButton>
    </View>
  );
}

export function ImpersonationBanner() {
  const t = useTexts();
  return useSelector(isImpersonationMode) ? <IndicatorBar title={t('common.impersonation')} /> : null;
}

const styles = StyleSheet.create({
  alertBox: { alignSelf: 'stretch', marginTop: 16 },
  alertText: { ...Fonts.medium, color: Colors.alertBoxText },
  link: { textDecorationLine: 'underline' },
  banner: {
    minHeight: 50,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 16,
    paddingVertical: 4,
    backgroundColor: Colors.secondary,
  },
  retry: { maxWidth: '40%' },
  bannerText: { color: Colors.darkestText },
});
