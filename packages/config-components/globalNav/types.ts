import type { LocalizedValue } from '@velmora/texts';

/** One entry of the side menu, as the server delivers it. */
export interface GlobalNavMenuItem {
  /** "TOGGLE" is a switch, "SEPERATOR" a line ("SEPARATOR" in a sub-menu), anything else a button. */
  readonly menuType?: string;
  /** A glyph of the icon font. */
  readonly icon?: string;
  readonly title?: LocalizedValue;
  readonly enabled?: boolean;
  readonly clockCheckRequired?: boolean;
  readonly action?: {
    /** "BROWSE", "DEEPLINK" or "NAVIGATE", in any letter case. */
    readonly type: string;
    /** An address, or the name of a route. */
    readonly value: string;
    /** The parameters of the route. */
    readonly metaData?: object;
  };
  readonly appId?: string;
  readonly subMenus?: readonly GlobalNavMenuItem[];
  readonly subMenuOverridden?: boolean;
}

export interface GlobalNavConfiguration {
  readonly globalNavs?: readonly GlobalNavMenuItem[];
}

/** The shell keeps it. */
export interface NavConfigState {
  readonly initialized: boolean;
  readonly loaded: boolean;
  readonly loading: boolean;
  readonly error: boolean;
  readonly data: GlobalNavConfiguration | null;
}

declare module '@velmora/global-store' {
  interface GlobalState {
    readonly navConfig?: NavConfigState;
  }
}

/** Whose menu is asked for. Further fields travel in the query. */
export type GlobalNavParams = Readonly<Record<string, string | undefined>>;
