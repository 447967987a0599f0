import { storage } from '@velmora/platform/storage';

export interface PrintOwner {
  readonly siteId?: string;
  readonly userId?: string;
}

export const macKey = ({ siteId, userId }: PrintOwner) => `mac-${siteId}-${userId}`;

export const tagKey = ({ siteId, userId }: PrintOwner, itemNumber: string | number) =>
  `tag-${siteId}-${userId}-${itemNumber}`;

// Both values only save a scan the next time, so storage that fails must not hold up a print.
export const printStorage = {
  read: (key: string) => storage.getItem(key).catch(() => null),
  write: (key: string, value: string) => storage.setItem(key, value).catch(() => {}),
};
