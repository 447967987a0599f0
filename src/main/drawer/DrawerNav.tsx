import {
  createDrawerNavigator,
  type DrawerContentComponentProps,
  type DrawerNavigationOptions,
} from '@react-navigation/drawer';
import { ScanKeysField } from '@velmora/platform/scanKeys';
import { MainStackNav } from '../stack/MainStackNav';
import { SideMenuContent } from './SideMenuContent';

const Drawer = createDrawerNavigator<{ mainStack: undefined }>();

const screenOptions: DrawerNavigationOptions = {
  headerShown: false,
  drawerType: 'front',
  overlayColor: 'rgba(0, 0, 0, 0.6)',
  drawerStyle: { width: '89%' },
};

const renderSideMenuContent = ({ navigation }: DrawerContentComponentProps) => (
  <SideMenuContent navigation={navigation} />
);

export function DrawerNav() {
  return (
    <>
      <Drawer.Navigator screenOptions={screenOptions} drawerContent={renderSideMenuContent}>
        <Drawer.Screen name="mainStack" component={MainStackNav} />
      </Drawer.Navigator>
      <ScanKeysField />
    </>
  );
}
