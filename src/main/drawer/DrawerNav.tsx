/*
 * Lays the side menu over the main screens. The drawer has a single route, `mainStack`, which
 * holds the further navigation, and its content is `SideMenuContent`. While the menu is open, the
 * screens behind it are inert.
 */
import {
  createDrawerNavigator,
  type DrawerContentComponentProps,
  type DrawerNavigationOptions,
  useDrawerStatus,
} from '@react-navigation/drawer';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { MainStackNav } from '../stack/MainStackNav';
import { SideMenuContent } from './SideMenuContent';

const Drawer = createDrawerNavigator<{ mainStack: undefined }>();

export const styles = StyleSheet.create({
  drawer: { width: '89%' },
  screens: { flex: 1 },
});

/**
 * With 'front' the screens stay in place and the menu slides over them, leaving 11% of the width
 * to the dark overlay.
 */
const screenOptions: DrawerNavigationOptions = {
  headerShown: false,
  drawerType: 'front',
  overlayColor: 'rgba(0, 0, 0, 0.6)',
  drawerStyle: styles.drawer,
};

const renderSideMenuContent = ({ navigation }: DrawerContentComponentProps) => (
  <SideMenuContent navigation={navigation} />
);

/** Under the open menu the navigator hides the screens from screen readers, but not from the keyboard. */
function BehindMenu({ children }: { readonly children: ReactNode }) {
  // This hook works only below the drawer navigator, so it is called in a component of the screen
  // layout and not in `DrawerNav`.
  const isCovered = useDrawerStatus() === 'open';
  return (
    <View style={styles.screens} {...(isCovered && { inert: true })}>
      {children}
    </View>
  );
}

export function DrawerNav() {
  return (
    <Drawer.Navigator
      screenOptions={screenOptions}
      screenLayout={({ children }) => <BehindMenu>{children}</BehindMenu>}
      drawerContent={renderSideMenuContent}
    >
      <Drawer.Screen name="mainStack" component={MainStackNav} />
    </Drawer.Navigator>
  );
}

export default DrawerNav;
