import { type StackNavigationOptions, TransitionPresets } from '@react-navigation/stack';
import { createStack } from '@velmora/shared-navigation';
import { FontIcon } from '@velmora/ui-components';
import { ScreenArea } from '@velmora/ui-components/screenArea';
import { useEffect } from 'react';
import { SettingsHeader } from '../components/SettingsHeader';
import type { SettingsRoutes } from '../routes';
import { logger } from '../services/reporting';
import { useTexts } from '../texts';
import { colors } from '../theme';
import { DataSaver } from './DataSaver';
import { TermsOfUse, ThirdPartyNotices } from './documents';
import { Language } from './Language';
import { PushNotifications } from './PushNotifications';
import { SettingsMenu } from './SettingsMenu';
import { TimeClock } from './TimeClock';
import { Versions } from './Versions';

const Stack = createStack<SettingsRoutes>();

const screenOptions: StackNavigationOptions = {
  ...TransitionPresets.SlideFromRightIOS,
  gestureEnabled: true,
  cardStyle: { flex: 1, backgroundColor: colors.background },
  header: props => <SettingsHeader {...props} />,
};

export function SettingsStack() {
  const t = useTexts();

  useEffect(() => logger.info('settings screen loaded', {}), []);

  return (
    <Stack.Navigator
      initialRouteName="SettingsHome"
      screenOptions={screenOptions}
      screenLayout={({ children }) => <ScreenArea>{children}</ScreenArea>}
    >
      <Stack.Screen
        name="SettingsHome"
        component={SettingsMenu}
        options={{
          title: t('screenTitle.settings'),
          headerBackAccessibilityLabel: t('common.close'),
          headerBackImage: () => <FontIcon name="close" size={24} color={colors.onHeader} />,
        }}
      />
      <Stack.Screen name="Language" component={Language} options={{ title: t('screenTitle.language') }} />
      <Stack.Screen
        name="Notification"
        component={PushNotifications}
        options={{ title: t('screenTitle.push_notifications') }}
      />
      <Stack.Screen name="TimeClock" component={TimeClock} options={{ title: t('screenTitle.timeclock') }} />
      <Stack.Screen
        name="CellularDataSaver"
        component={DataSaver}
        options={{ title: t('screenTitle.cellular_saver') }}
      />
      <Stack.Screen name="Versions" component={Versions} options={{ title: t('screenTitle.versions') }} />
      <Stack.Screen
        name="3rdPartyNotice"
        component={ThirdPartyNotices}
        options={{ title: t('screenTitle.3rd_party_notices') }}
      />
      <Stack.Screen name="Tnc" component={TermsOfUse} options={{ title: t('screenTitle.terms_of_use') }} />
    </Stack.Navigator>
  );
}
