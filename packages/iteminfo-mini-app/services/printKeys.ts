import { storage } from '@velmora/platform/storage';

export interface PrintOwner {
  readonly siteId?: string;
  readonly userId?: string;
}

export const macKey = ({ siteId, userId }: PrintOwner) => `mac-${siteId}-${userId}`;

export const tagKey = ({ siteId, userId }: PrintOwner, itemNumber: string | number) =>
  `tag-${siteId}-${userId}-${itemNumber}`;

const MOST_TAGS = 2000;

/** Each item whose case label was printed leaves an entry. Before they fill the device, all go: they only save typing. */
export async function limitTags() {
  try {
    const tags = (await storage.getAllKeys()).filter(key => key.startsWith('tag-'));
    if (tags.length >= MOST_TAGS) await storage.multiRemove(tags);
  } catch {
    // The next label tries again.
  }
}
