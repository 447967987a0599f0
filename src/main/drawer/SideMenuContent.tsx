/*
 * Fills the drawer with the menu: it gathers user, clock status, menu entries and texts, and hands
 * them to `GlobalNavigation`. Presses come back through callbacks that navigate, fetch the menu
 * again or ask about signing out. The session ends only after a second press, in the dialog, which
 * leads to `leave`.
 */
import { type DrawerContentComponentProps, useDrawerStatus } from '@react-navigation/drawer';
import {
  getClockStatusData,
  getDeviceType,
  getUserSiteId,
  UserSelectors,
  useDispatch,
  useSelector,
} from '@velmora/global-store';
import { FALLBACK_LANGUAGE, useLanguage } from '@velmora/texts';
import { Dialog } from '@velmora/ui-components';
import { GlobalNavigation } from '@velmora/ui-components/sideMenu';
import { useEffect, useState } from 'react';
import { StatusBar, StyleSheet, View } from 'react-native';
import { getNavConfigState, NavConfigActionCreators } from '../../config';
import { signOut } from '../../signIn/signOut';
import { useTexts } from '../../texts';
import { ClockStatus } from '../clockStatus';
import { useCanImpersonate } from '../hooks';
import { logMenuEvent } from './menuEvents';
import { UpdateSideMenu } from './UpdateSideMenu';
import { useMenuList } from './useMenuList';

// A closed drawer stays in the page. In the browser only `inert` keeps the keyboard out of it.
const outOfReach = { 'aria-hidden': true, inert: true };

export function SideMenuContent({ navigation }: Pick<DrawerContentComponentProps, 'navigation'>) {
  const t = useTexts();
  const dispatch = useDispatch();
  const open = useDrawerStatus() === 'open';
  const { loading, error } = useSelector(getNavConfigState);
  const [askingSignOut, setAskingSignOut] = useState(false);

  // Runs at mount too, so a drawer that starts closed logs 'closed' before anybody has opened it.
  // Later renders log nothing until `open` changes.
  useEffect(() => {
    StatusBar.setBarStyle(open ? 'dark-content' : 'light-content');
    logMenuEvent(open ? 'opened' : 'closed');
  }, [open]);

  // The timeout of 0 moves the navigation into a later task, after the drawer has been told to
  // close.
  function navigate(route: string, params?: object) {
    navigation.closeDrawer();
    setTimeout(() => navigation.navigate(route, params), 0);
  }

  // Dialog and drawer are told to close before the sign-out begins, since nothing here waits for
  // its result.
  function leave() {
    setAskingSignOut(false);
    logMenuEvent('sign_out_confirmed');
    navigation.closeDrawer();
    void signOut();
  }

  // Serves the cancel button and `onClose` alike, so closing the dialog in another way is also
  // logged as a cancellation.
  function staySignedIn() {
    logMenuEvent('sign_out_cancelled');
    setAskingSignOut(false);
  }

  // `clockIn` is false for the status '2' alone: '1', '9' and a status not yet loaded count as
  // clocked in. Several props call hooks right here, so no early return may be put above this and
  // none of these props may become conditional.
  return (
    <View style={styles.menu} {...(!open && outOfReach)}>
      <GlobalNavigation
        testID="globalNav"
        showDefaultNav
        globalNavConfig={useMenuList()}
        clockIn={useSelector(getClockStatusData)?.clockStatus !== ClockStatus.clockedOut}
        nameInitials={useSelector(UserSelectors.getUserInitials)}
        displayName={useSelector(UserSelectors.getUserName)}
        siteId={useSelector(getUserSiteId) ?? 0}
        deviceType={useSelector(getDeviceType)}
        appId=""
        defaultLocale={FALLBACK_LANGUAGE}
        locale={useLanguage()}
        navigate={navigate}
        onDrawerClose={() => navigation.closeDrawer()}
        signOutText={t('menu.signOutText')}
        onSignOut={() => setAskingSignOut(true)}
        updateComponent={<UpdateSideMenu />}
        enableDevelopersOption={useCanImpersonate()}
        developersText={t('impersonation.developers')}
        onDevelopersOptionClick={() => navigate('Impersonation')}
        loading={loading}
        loadingText={t('menu.loadingText')}
        error={!!error}
        errorText={t('menu.errorText')}
        retryText={t('menu.retryText')}
        onRetry={() => dispatch(NavConfigActionCreators.fetchNavConfig())}
      />
      <Dialog
        testID="signoutDialog"
        visible={askingSignOut}
        headerText={t('signoutDialog.title')}
        primaryButtonText={t('signoutDialog.signOutButtonText')}
        primaryButtonPress={leave}
        secondaryButtonText={t('signoutDialog.cancelButtonText')}
        secondaryButtonPress={staySignedIn}
        onClose={staySignedIn}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  menu: { flex: 1, overflow: 'hidden' },
});
