/*
 * Draws the walkie-talkie's notices: a box with an optional link, its variant for clocked-out
 * associates, a banner that offers a retry, and a bar for impersonation. The last two read the
 * store and render nothing unless their condition holds. The boxes check nothing, so their caller
 * decides when they are shown.
 */
import { type GlobalState, getStore, useSelector } from '@velmora/global-store';
import { navigate } from '@velmora/shared-navigation';
import { FontIcon, IndicatorBar } from '@velmora/ui-components';
import { LinkButton, MessageWarning, WarningIcon } from '@velmora/xnr-shared-components';
import { StyleSheet, Text, View } from 'react-native';
import { AssociateSelectors } from '../state/associates';
import { getConnectivity, isDataSaverEnabled, isImpersonationMode } from '../state/coreState';
import { GroupsSelectors } from '../state/groups';
import { NetworkActions } from '../state/network';
import { enableRosterFlag } from '../state/remoteConfig';
import { type PttTextKey, useTexts } from '../texts';
import { ApplicationStyles, Colors, Fonts } from '../theme';

interface AlertBoxProps {
  readonly icon?: string;
  readonly message: string;
  readonly linkText?: string;
  /**
   * Takes effect only together with a `linkText`, without which there is no link to press.
   */
  readonly onLinkClick?: () => void;
}

export function AlertBox({ icon, message, linkText, onLinkClick }: AlertBoxProps) {
  return (
    <MessageWarning
      style={styles.alertBox}
      icon={icon ? <FontIcon name={icon} size={16} color={Colors.alertBoxText} /> : undefined}
    >
      <Text style={styles.alertText}>{message} </Text>
      {linkText ? (
        <Text
          role="link"
          testID="alertBoxTouch1"
          onPress={onLinkClick}
          style={[styles.alertText, styles.link]}
        >
          {linkText}
        </Text>
      ) : null}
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
  // While the roster is loading, an error still in the store does not count, so a new attempt does
  // not show the failure of the one before.
  const rosterFailed =
    !AssociateSelectors.isLoadingData(state) && !!AssociateSelectors.getAssociatesError(state);
  // An error of the groups counts only once their list is reported as ready.
  const groupsFailed = GroupsSelectors.isGroupListReady(state) && !!GroupsSelectors.getGroupsListError(state);
  // Presence data marked as assumed count as a failure; having no presence data at all does not.
  const ownGroupsFailed = !!AssociateSelectors.getPresenceData(state)?.isAssumed;
  // The header has a banner of its own for that.
  const isCutOff = isDataSaverEnabled(state) && !getConnectivity(state);
  // One failure of the three is enough, but the flag has to be on. With the data saver on and no
  // connectivity the banner stays away; with the data saver off, lost connectivity alone does not
  // hide it.
  return !!enableRosterFlag(state) && (rosterFailed || groupsFailed || ownGroupsFailed) && !isCutOff;
}

/**
 * Holds text keys instead of texts, so that a constant such as the one below can be made once and
 * still be translated at each render.
 */
interface BannerContent {
  readonly message?: PttTextKey;
  readonly displayIcon?: boolean;
  readonly actionTitle?: PttTextKey;
  readonly action?: () => void;
}

/** The common words for it, with the set-up as its action. */
const RETRY_OPTIONS: BannerContent = {
  message: 'banner.message',
  displayIcon: true,
  actionTitle: 'banner.retry',
  // The store is fetched at the press, not when the module loads. `void` drops what the dispatch
  // returns.
  action: () => void getStore().dispatch(NetworkActions.networkRetry()),
};

/** There while the roster or the groups could not be read. With `retryOptions`, nothing else need be given. */
export function MessageBanner({ retryOptions, ...own }: BannerContent & { readonly retryOptions?: boolean }) {
  // Called before the early return, as is the selector, because React needs the same hooks in the
  // same order on each render.
  const t = useTexts();
  if (!useSelector(isRetryOffered)) return null;
  // `retryOptions` replaces the content as a whole: a `message` or an `action` passed along with
  // it is ignored. Without it, a text that is not given falls back to `common.blank`.
  const { message, displayIcon, actionTitle, action } = retryOptions ? RETRY_OPTIONS : own;
  return (
    <View role="alert" style={styles.banner}>
      {displayIcon && <WarningIcon size={16} />}
      <Text style={[Fonts.small, ApplicationStyles.fill, styles.bannerText]}>
        {t(message ?? 'common.blank')}
      </Text>
      <LinkButton small testID="linkButtonMessageBanner" style={styles.retry} onPress={action}>
        {t(actionTitle ?? 'common.blank')}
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
