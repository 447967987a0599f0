/*
 * Describes the news in the app config and picks the content whose semver range fits the running
 * app version. Listings come in two forms, and toSections brings both to one shape for display.
 * The selector falls back to empty content, so its callers get an object even when nothing is
 * configured.
 */
import { type GlobalState, getCoreAppConfig } from '@velmora/global-store';
import { device } from '@velmora/platform/device';
import { entriesOf } from '@velmora/platform/http';
import type { LocalizedValue } from '@velmora/texts';
import satisfies from 'semver/functions/satisfies';

export interface NewsItem {
  readonly title?: LocalizedValue;
  readonly text?: LocalizedValue;
  /** A key of the shell's image table. */
  readonly image?: string;
}

export interface Section<Item> {
  readonly title?: LocalizedValue;
  readonly data: readonly Item[];
}

export interface FeatureRestriction {
  readonly title?: LocalizedValue;
  readonly text?: LocalizedValue;
  readonly list?: readonly LocalizedValue[];
}

/** Sections in version "2", plain items in any other. */
type Listing<Item> = readonly Item[] | readonly Section<Item>[];

export interface WhatsNewContent {
  readonly version?: string;
  readonly whatsNew?: Listing<NewsItem>;
  readonly whatsNext?: Listing<LocalizedValue>;
  readonly restrictions?: readonly FeatureRestriction[];
}

export type WhatsNewRoutes = {
  WhatsNewModal: WhatsNewContent;
  WhatsNew: undefined;
  FeatureRestrictions: Pick<WhatsNewContent, 'restrictions'>;
};

declare module '@velmora/global-store' {
  interface CoreAppConfig {
    /** By range of app versions. */
    readonly whatsNew?: Readonly<Record<string, WhatsNewContent>>;
  }
}

const WHATS_NEW_DEFAULT: WhatsNewContent = { whatsNew: [], whatsNext: [] };

/**
 * An unparsable range gives false instead of throwing. A prerelease such as 1.2.0-beta.1 does not
 * satisfy '>=1.0.0', nor even '*'.
 */
const satisfiesSemver = (range: string) => satisfies(device.appVersion, range);

/**
 * The first fitting range wins, not the narrowest. Integer-like keys are listed first in
 * JavaScript: with { '>=1.0.0': a, '2': b }, version 2.1.0 gets b.
 */
const getVersionKeyMatchValue = <Value>(byRange?: Readonly<Record<string, Value>>) =>
  Object.entries(byRange ?? {}).find(([range]) => satisfiesSemver(range))?.[1];

export const getWhatsNew = (state: GlobalState) =>
  getVersionKeyMatchValue(getCoreAppConfig(state)?.whatsNew) ?? WHATS_NEW_DEFAULT;

/** Both forms of a listing as sections: plain items become one section under our own heading. */
export function toSections<Item>(
  listing: Listing<Item> | undefined,
  version: string | undefined,
  heading: string,
): readonly Section<Item>[] {
  const entries = entriesOf<unknown>(listing);
  // The items ['Schedules'] under the heading "What's next" become one section holding that item.
  // An empty listing still gives one section, with empty data, whereas version '2' gives none.
  if (version !== '2') return [{ title: heading, data: entries as readonly Item[] }];
  // Destructuring would throw on a null section, so the entries have to pass through entriesOf
  // first.
  return (entries as readonly Section<Item>[]).map(({ title, data }) => ({ title, data: entriesOf(data) }));
}
