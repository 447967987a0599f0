/*
 * Puts the item screens into one stack and runs what they share: the request headers, the log
 * level, the service addresses and the hardware scanner. The register import comes first, so that
 * the reducer and the sagas are set up before a screen renders and selects from the store. Effects
 * keep the set-up in step with the store, and the HTTP client is removed when the stack unmounts.
 * One landing component serves two routes, the start and the scan route.
 */
import '../register';
import { useIsFocused } from '@react-navigation/native';
import { TransitionPresets } from '@react-navigation/stack';
import { getUserSession, useSelector } from '@velmora/global-store';
import { defaultHttpClient } from '@velmora/platform/http';
import { createStack } from '@velmora/shared-navigation';
import { useEffect, useLayoutEffect } from 'react';
import { APP_KEY, type ItemInfoRoutes, ROUTES } from '../routes';
import { discoveryService } from '../services/discoveryService';
import { byodHeaders, setHttpHeaders } from '../services/httpClient';
import { itemInfoLoggingService } from '../services/loggingService';
import { appConfigSelector, envSelector, isByodSelector, userSelector } from '../state/shellSelectors';
import { ItemInfoLandingPage } from './ItemInfoLandingPage';
import { ItemLocationPage } from './ItemLocationPage';
import { LandingPage } from './LandingPage';
import { scanner } from './scanning';

const Stack = createStack<ItemInfoRoutes>();

const screenOptions = { ...TransitionPresets.SlideFromRightIOS, headerShown: false, cardStyle: { flex: 1 } };

/** Keeps the headers and the services' addresses in step with the user, the store and the network. */
function useServiceSetUp() {
  const { userId, siteId, countryCode } = useSelector(userSelector);
  const isByod = useSelector(isByodSelector);
  const env = useSelector(envSelector);
  const { infoLevelLogs } = useSelector(appConfigSelector);

  useLayoutEffect(() => {
    if (infoLevelLogs) itemInfoLoggingService.setLogLevelToInfo();
  }, [infoLevelLogs]);

  // Layout effects run before the passive effects of the same commit, so the headers are set
  // before a screen's useEffect can send a request. The store's headers wait for both site and
  // country, and discovery for site and user; its start is not awaited.
  useLayoutEffect(() => {
    if (isByod) setHttpHeaders({ ...byodHeaders(env), isByod });
    if (siteId && countryCode) setHttpHeaders({ site_id: siteId, country_code: countryCode });
    if (siteId && userId) void discoveryService.init(siteId, userId, isByod);
  }, [userId, siteId, countryCode, isByod, env]);
}

export function ItemInfoStack() {
  // This is the focus of the whole stack in the navigator around it, so moving between the item
  // screens leaves the scanner on. Leaving the stack or unmounting it runs the cleanup below,
  // which switches the scanner off.
  const isFocused = useIsFocused();
  const session = useSelector(getUserSession);
  useServiceSetUp();

  useEffect(() => {
    if (!isFocused) return;
    scanner.enableScanning();
    return () => scanner.disableScanning();
  }, [isFocused]);

  useEffect(() => () => defaultHttpClient.removeInstance(APP_KEY), []);

  // Another user starts again at the scan screen, with no history of this one's screens.
  return (
    <Stack.Navigator screenOptions={screenOptions}>
      <Stack.Group navigationKey={String(session)}>
        <Stack.Screen name={ROUTES.LANDING_PAGE} component={LandingPage} />
        <Stack.Screen name={ROUTES.INFORMATION_PAGE} component={ItemInfoLandingPage} />
        <Stack.Screen name={ROUTES.LOCATION_PAGE} component={ItemLocationPage} />
        <Stack.Screen name={ROUTES.SCAN_ITEM_PAGE} component={LandingPage} />
      </Stack.Group>
    </Stack.Navigator>
  );
}
