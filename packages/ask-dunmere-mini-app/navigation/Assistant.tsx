/*
 * Mounts the whole assistant: it announces the start and end of its life to the store, passes on
 * its configuration, and renders the root stack inside the barcode scan provider. The main stack
 * is the base screen, and dialogs, image zoom, video and scanner open over it as transparent
 * modals. The user session keys the tree below, so a new session begins with fresh screens.
 */
import { type StackNavigationOptions, TransitionPresets } from '@react-navigation/stack';
import { getUserSession, useDispatch, useSelector } from '@velmora/global-store';
import { createStack, lazyScreen } from '@velmora/shared-navigation';
import { useEffect } from 'react';
import { AlertDialogScreen } from '../modals/AlertDialogScreen';
import { ImageZoomScreen } from '../modals/ImageZoomScreen';
import type { ModalRoutes } from '../routes';
import { BarcodeScanProvider } from '../scan/BarcodeScanProvider';
import { type AskDunmereConfig, ConfigActions } from '../state/config';
import { layout } from '../theme';
import { LifeCycleActions } from '../workflows/lifeCycle';
import { MainNavigationStack } from './MainNavigationStack';

/**
 * Created once, outside any component: made during a render, it would be a new component type each
 * time and React would remount the screen. The import sits inside the function, so this line alone
 * doesn't load the module.
 */
const ScanNavigationStack = lazyScreen(
  async () => (await import('./ScanNavigationStack')).ScanNavigationStack,
);
const VideoPlayer = lazyScreen(async () => (await import('../modals/video/VideoPlayer')).VideoPlayer);

const Stack = createStack<ModalRoutes>();

/**
 * A transparent modal leaves the screen beneath it in view.
 */
const seeThrough: StackNavigationOptions = {
  ...TransitionPresets.FadeFromBottomAndroid,
  presentation: 'transparentModal',
};

const RootNavigationStack = () => (
  <Stack.Navigator initialRouteName="Main" screenOptions={{ headerShown: false, cardStyle: layout.fill }}>
    <Stack.Screen name="Main" component={MainNavigationStack} />
    <Stack.Screen name="AlertDialog" component={AlertDialogScreen} options={seeThrough} />
    <Stack.Screen name="ImageZoom" component={ImageZoomScreen} options={seeThrough} />
    <Stack.Screen name="VideoPlayer" component={VideoPlayer} options={seeThrough} />
    <Stack.Screen name="ScanModal" component={ScanNavigationStack} options={seeThrough} />
  </Stack.Navigator>
);

export interface AssistantProps {
  readonly config?: Partial<AskDunmereConfig>;
  /** Without `config`, the route's parameters are the configuration. */
  readonly route?: { readonly params?: object };
}

export function Assistant({ config, route }: AssistantProps) {
  const dispatch = useDispatch();
  const session = useSelector(getUserSession);
  // One or the other as a whole: with `config` given, the route's parameters are not merged in.
  const given = config ?? route?.params;

  // Stands before the configuration effect because effects run in order, so on mount `startup` is
  // dispatched ahead of `setConfig`.
  useEffect(() => {
    dispatch(LifeCycleActions.startup());
    return () => void dispatch(LifeCycleActions.close());
  }, [dispatch]);

  // Compares by identity, so a caller that builds a new `config` object on each render dispatches
  // it each time.
  useEffect(() => {
    if (given) dispatch(ConfigActions.setConfig(given));
  }, [dispatch, given]);

  // A changed key remounts the provider and the navigators but not this component, so `startup` is
  // not dispatched again.
  return (
    <BarcodeScanProvider key={session}>
      <RootNavigationStack />
    </BarcodeScanProvider>
  );
}
