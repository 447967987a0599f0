export { useAge } from './age';
export { DefaultNotificationTile, type DefaultNotificationTileProps } from './DefaultNotificationTile';
export {
  LineSeperator as NotificationLineSeperator,
  NotificationTileContent,
  NotificationTileIcon,
  NotificationTileTimestamp,
  NotificationUnreadIndicator,
} from './tileParts';
