/*
 * Renders the drawer's menu and connects its entries to what they do. The outer component stores
 * the props in `GlobalNavHolder` for code elsewhere and puts an error boundary around `Menu`,
 * which owns the notice and the switch. Either form of the menu reports a press to the same
 * handler, and `runEntry` then navigates, opens an address or asks for a notice through the
 * context built here.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { ErrorBoundary } from '../components/ErrorBoundary';
import { White } from '../constants';
import { canNavigate, GlobalNavHolder } from './GlobalNavHolder';
import { type MenuContext, recordMenuEvent, runEntry } from './menuActions';
import { isMenuEnabled } from './menuEntries';
import { NoticeModal } from './NoticeModal';
import type { EntryPressHandler, GlobalNavigationProps, MenuNotice } from './types';
import { DefaultNav } from './views/DefaultNav';
import { GlobalNavHeader } from './views/GlobalNavHeader';
import { MenuWithSubMenu } from './views/MenuWithSubMenu';
import { ErrorItem, LoadingItem } from './views/statusItems';

/** The content of the drawer: who is signed in, the menu entries and the way out. */
export function GlobalNavigation(props: GlobalNavigationProps) {
  // Entries and remaining props are held apart, as `canNavigate` searches the former and reads
  // `clockIn` from the latter.
  const hold = useEffectEvent(() => {
    const { globalNavConfig, ...others } = props;
    GlobalNavHolder.setConfig(globalNavConfig);
    GlobalNavHolder.setProps(others);
  });
  useEffect(() => hold(), []);

  return (
    <SafeAreaView testID={props.testID} style={styles.menu}>
      <ErrorBoundary errorMessage="Error while loading Global Component" testID="global_nav">
        <Menu {...props} />
      </ErrorBoundary>
    </SafeAreaView>
  );
}

// Attached to the component so that code importing it can ask about an entry without rendering a
// menu.
GlobalNavigation.isMenuEnabled = isMenuEnabled;
GlobalNavigation.canNavigate = canNavigate;

function Menu(props: GlobalNavigationProps) {
  const {
    showDefaultNav = false,
    clockIn = false,
    loadingText = 'Loading your menu options',
    errorText = 'Error loading menu options',
    retryText = 'Retry',
  } = props;
  // A closed notice keeps its texts while it fades out.
  const [notice, setNotice] = useState<MenuNotice & { readonly visible: boolean }>();
  // Kept here because the switch itself is unmounted while clocked out.
  const [dndSwitch, setDndSwitch] = useState(false);

  const menu: MenuContext = {
    locale: props.locale || props.defaultLocale,
    clockIn,
    deviceType: props.deviceType,
    navigate: props.navigate,
    // Replaces any earlier notice and makes it visible, even when the same one was closed before.
    showNotice: shown => setNotice({ ...shown, visible: true }),
  };

  // The form decides `allowed`; `runEntry` does its own clock check, so that it can explain a
  // refusal.
  const subMenuItemPress: EntryPressHandler = (entry, allowed) => {
    if (allowed) void runEntry(menu, entry);
  };

  const onSignOut = () => {
    // Recording catches its own errors, so signing out goes ahead regardless.
    recordMenuEvent(menu, 'signout_clicked');
    props.onSignOut();
  };

  const toggleDndSwitch = () => {
    setDndSwitch(!dndSwitch);
    props.onDndToggle?.(!dndSwitch);
  };

  // The resolved values follow the spread so that they win over the raw props, and a menu without
  // entries yet becomes an empty list.
  const form = { ...props, locale: menu.locale, clockIn, menuList: props.globalNavConfig ?? [], onSignOut };

  return (
    <>
      {notice && <NoticeModal {...notice} onClose={() => setNotice({ ...notice, visible: false })} />}
      <GlobalNavHeader {...props} clockIn={clockIn} showDefaultGlobalNav={showDefaultNav} />
      {props.loading && <LoadingItem text={loadingText} />}
      {props.error && <ErrorItem text={errorText} retryText={retryText} onRetry={props.onRetry} />}
      {showDefaultNav ? (
        <DefaultNav
          {...form}
          onPress={subMenuItemPress}
          dndSwitch={dndSwitch}
          toggleDndSwitch={toggleDndSwitch}
        />
      ) : (
        <MenuWithSubMenu {...form} subMenuItemPress={subMenuItemPress} />
      )}
    </>
  );
}

const styles = StyleSheet.create({ menu: { flex: 1, backgroundColor: White } });
