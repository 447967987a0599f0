/*
 * Turns one inbox message into the tile for its kind. The component name of the message picks a
 * renderer from a map, and the renderer hands the message data and the inbox actions to the widget
 * under the prop names that widget takes. An error boundary around each tile keeps a failing one
 * from taking the list down.
 */
import {
  ScheduleModCard,
  ShiftSwapWidget,
  SwapResponseCard,
  SwapResponseType,
} from '@velmora/schedule-mini-app';
import { TorInboxWidget } from '@velmora/time-clock-mini-app';
import { ErrorBoundary } from '@velmora/ui-components';
import { DefaultNotificationTile } from '@velmora/ui-components/notificationTiles';
import { memo, type ReactNode } from 'react';
import type { InboxMessage, MetaData, TILE_KEYS } from '../services/messages';

export interface TileActions {
  markAsRead(alertId: MetaData['alertId']): Promise<void>;
  markAsDeleted(alertId: MetaData['alertId']): Promise<void>;
  onPressSpotLight(key: string): void;
  /**
   * True means that no coach mark may show, also while it is still unknown whether the user closed
   * it.
   */
  readonly spotlightShown: boolean;
}

// biome-ignore lint/suspicious/noExplicitAny: only the tile's own package knows the payload of its messages
type TileData = Omit<MetaData, 'alertId' | 'customPayload'> & { alertId: string; customPayload?: any };

type Renderer = (metaData: TileData, actions: TileActions, isLast: boolean) => ReactNode;

const renderSwapResponseNotification =
  (type: SwapResponseType): Renderer =>
  (metaData, { markAsRead }) => <SwapResponseCard {...metaData} type={type} markAsRead={markAsRead} />;

/**
 * Keys must be lower case, because the lookup lowers the name first: "TORWIDGET" finds torwidget.
 * The type check at the end demands an entry for each of TILE_KEYS.
 */
const RENDERERS = new Map<string, Renderer>(
  Object.entries({
    defaultnotificationtile: (metaData, { markAsRead }) => (
      <DefaultNotificationTile {...metaData} markAsRead={markAsRead} />
    ),
    torwidget: (metaData, { markAsRead }, isLast) => (
      <TorInboxWidget notification={metaData} onPress={markAsRead} hideBottomBorder={isLast} />
    ),
    ssraccept: renderSwapResponseNotification(SwapResponseType.Accept),
    ssrdeny: renderSwapResponseNotification(SwapResponseType.Deny),
    ssrclose: renderSwapResponseNotification(SwapResponseType.Cancel),
    // Only markAsRead is renamed to onPress. The other actions, such as markAsDeleted, go on under
    // their own names.
    ssrpending: (metaData, { markAsRead, ...others }) => (
      <ShiftSwapWidget {...others} notification={metaData} onPress={markAsRead} />
    ),
    schedmod: (metaData, { markAsRead }) => <ScheduleModCard {...metaData} markAsRead={markAsRead} />,
  } satisfies Record<(typeof TILE_KEYS)[number], Renderer>),
);

interface MessageTileProps {
  readonly message: InboxMessage;
  readonly actions: TileActions;
  readonly isLast: boolean;
}

/**
 * The memo holds only while message, actions and isLast keep their identity. A name without a
 * renderer gives an empty boundary. The id becomes a string here, so a numeric 12 reaches the
 * tile, and comes back through the actions, as "12".
 */
export const MessageTile = memo(({ message: { component, metaData }, actions, isLast }: MessageTileProps) => (
  <ErrorBoundary errorMessage="This message could not be shown">
    {RENDERERS.get(component.toLowerCase())?.(
      { ...metaData, alertId: String(metaData.alertId) },
      actions,
      isLast,
    )}
  </ErrorBoundary>
));
