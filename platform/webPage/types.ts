/** Exported as `WebPage`: shows an HTML text that the app holds in memory. Its scripts do not run. */
export interface WebPageProps {
  readonly html: string;
  /** What a screen reader calls the page. */
  readonly title: string;
  readonly onLoad?: () => void;
  readonly testID?: string;
}
