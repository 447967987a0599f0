/** Links with which other apps open this one, such as "velmora://ptt/find?userid=areyes". */
export interface IncomingLinks {
  /** The link that launched the app, if one did. */
  getInitialURL(): Promise<string | null>;
  /** Each link that is opened while the app runs. */
  addEventListener(event: 'url', listener: (event: { readonly url: string }) => void): { remove(): void };
}
