/*
 * Builds the main stack of screens, starting at Chat, with one footer beneath them.
 * `screenOptions` sets the header defaults, and a screen overrides what differs, often just the
 * title through `titled`. Every screen is wrapped by `guard` in an error boundary of its own, so a
 * failure in one needn't take down the navigator. The footer stands beside the navigator, not
 * inside a screen, so it stays mounted while screens come and go, and `showControls` follows the
 * current route.
 */
import type { StackNavigationOptions } from '@react-navigation/stack';
import { createStack, lazyScreen } from '@velmora/shared-navigation';
import { ErrorBoundary } from '@velmora/ui-components';
import { ScreenArea } from '@velmora/ui-components/screenArea';
import type { ReactNode } from 'react';
import { Keyboard, View } from 'react-native';
import { DiscoverDrilldownScreen } from '../cards/discover/DiscoverDrilldownScreen';
import { DiscoverScreen } from '../cards/discover/DiscoverScreen';
import { ResponseFeedbackScreen } from '../cards/feedback/ResponseFeedbackScreen';
import { BrowserScreen } from '../cards/media/BrowserScreen';
import { ModListScreen } from '../cards/modulars/ModListScreen';
import { ModPdfPrintScreen } from '../cards/modulars/ModPdfPrintScreen';
import { ModPdfScreen } from '../cards/modulars/ModPdfScreen';
import { NearbyAvailabilityScreen } from '../cards/nearby/NearbyAvailabilityScreen';
import { CallInDetails } from '../cards/people/CallInDetails';
import { OvertimeListScreen } from '../cards/schedules/OvertimeListScreen';
import { ChatScreen } from '../chat/ChatScreen';
import { ChatFooter } from '../composer/ChatFooter';
import { ChatLayoutProvider } from '../hooks/chatLayout';
import type { MainRoutes } from '../routes';
import { useTexts } from '../texts';
import { layout } from '../theme';
import { useShowChatControlsForRoute } from './currentRoute';
import { BackButton, CloseButton, commonScreenOptions, InfoButton, NavigationHeaderStyles } from './headers';

// These bring libraries of their own: drawing, barcodes, tabs.
const EditImageScreen = lazyScreen(
  async () => (await import('../cards/feedback/EditImageScreen')).EditImageScreen,
);
const ItemDetailsScreen = lazyScreen(
  async () => (await import('../cards/items/details/ItemDetailsScreen')).ItemDetailsScreen,
);
const ItemListingScreen = lazyScreen(
  async () => (await import('../cards/items/listing/ItemListingScreen')).ItemListingScreen,
);

const Stack = createStack<MainRoutes>();

/**
 * The empty title matters: without one the header would fall back to the route's name, which would
 * show for Browser, ItemListing and OvertimeList until they set their own.
 */
const screenOptions: StackNavigationOptions = {
  ...commonScreenOptions,
  title: '',
  // The assistant is a sheet that begins below the status bar.
  headerStatusBarHeight: 0,
  headerStyle: NavigationHeaderStyles.header,
  // Passes on what the navigator supplies for its back button, such as the press handler and tint.
  headerLeft: props => <BackButton {...props} />,
};

/**
 * Chat calls this on `blur`, so any screen that covers it closes the keyboard. The two Discover
 * screens use `beforeRemove`, which fires when they leave the stack but not when another screen is
 * pushed over them.
 */
const closesKeyboard = () => Keyboard.dismiss();

export function MainNavigationStack() {
  const t = useTexts();
  const showControls = useShowChatControlsForRoute();
  // The route name doubles as the text key: `titled('EditImage')` looks up `navigation.EditImage`.
  // The three excluded routes are given no title here, and the type rejects them.
  const titled = (route: Exclude<keyof MainRoutes, 'Browser' | 'ItemListing' | 'OvertimeList'>) => ({
    title: t(`navigation.${route}`),
  });
  // The screens show what the service sent, as the cards do.
  const guard = (screen: ReactNode) => (
    <ErrorBoundary errorMessage={t('fallbackMessageCard.subTitle')}>{screen}</ErrorBoundary>
  );

  // A `screenLayout` on a group replaces the navigator's instead of adding to it, which is why the
  // group calls `guard` again around `ScreenArea`. A screen added to the group gets both, one
  // added outside it gets the boundary alone. EditImage turns off the back gesture, as a sideways
  // stroke while drawing could otherwise drag the screen away.
  return (
    <ChatLayoutProvider>
      <View style={layout.fill}>
        <Stack.Navigator
          initialRouteName="Chat"
          screenOptions={screenOptions}
          screenLayout={({ children }) => guard(children)}
        >
          <Stack.Screen
            name="Browser"
            component={BrowserScreen}
            options={{ headerLeft: props => <CloseButton {...props} /> }}
          />
          <Stack.Screen
            name="Chat"
            component={ChatScreen}
            listeners={{ blur: closesKeyboard }}
            options={({ navigation }) => ({
              ...titled('Chat'),
              // Chat is the first screen, so when nothing lies below it here, going back passes to
              // the parent navigator and leaves the assistant. Browser's close button takes the
              // navigator's own props instead and returns to the screen before it.
              headerLeft: () => <CloseButton onPress={() => navigation.goBack()} />,
              headerRight: () => <InfoButton />,
            })}
          />
          <Stack.Screen
            name="DiscoverScreen"
            component={DiscoverScreen}
            listeners={{ beforeRemove: closesKeyboard }}
            options={titled('DiscoverScreen')}
          />
          <Stack.Screen
            name="DiscoverDrilldownScreen"
            component={DiscoverDrilldownScreen}
            listeners={{ beforeRemove: closesKeyboard }}
            options={titled('DiscoverDrilldownScreen')}
          />
          <Stack.Screen
            name="EditImage"
            component={EditImageScreen}
            options={{ ...titled('EditImage'), gestureEnabled: false }}
          />
          <Stack.Screen
            name="ModPdfPrintScreen"
            component={ModPdfPrintScreen}
            options={titled('ModPdfPrintScreen')}
          />
          <Stack.Screen name="ModPdfScreen" component={ModPdfScreen} options={titled('ModPdfScreen')} />
          <Stack.Screen
            name="responseFeedback"
            component={ResponseFeedbackScreen}
            options={titled('responseFeedback')}
          />
          {/* Their lists end above the system's bar. The other screens keep clear of it themselves. */}
          <Stack.Group screenLayout={({ children }) => guard(<ScreenArea>{children}</ScreenArea>)}>
            <Stack.Screen name="CallInDetails" component={CallInDetails} options={titled('CallInDetails')} />
            <Stack.Screen name="ItemDetails" component={ItemDetailsScreen} options={titled('ItemDetails')} />
            <Stack.Screen name="ItemListing" component={ItemListingScreen} />
            <Stack.Screen name="ModListScreen" component={ModListScreen} options={titled('ModListScreen')} />
            <Stack.Screen
              name="NearbyAvailability"
              component={NearbyAvailabilityScreen}
              options={titled('NearbyAvailability')}
            />
            <Stack.Screen name="OvertimeList" component={OvertimeListScreen} />
          </Stack.Group>
        </Stack.Navigator>
        <ChatFooter showControls={showControls} />
      </View>
    </ChatLayoutProvider>
  );
}
