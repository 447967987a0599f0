import { isMenuEnabled } from './menuEntries';
import type { GlobalNavigationProps } from './types';

type HeldProps = Partial<Omit<GlobalNavigationProps, 'globalNavConfig'>>;

let heldConfig: GlobalNavigationProps['globalNavConfig'];
let heldProps: HeldProps = {};

/** What the last side menu was created with, for code that has no menu at hand. */
export const GlobalNavHolder = {
  getConfig: () => heldConfig,
  setConfig(config: typeof heldConfig) {
    heldConfig = config;
  },
  getProps: () => heldProps,
  setProps(props: HeldProps) {
    heldProps = props;
  },
};

export const canNavigate = (title: string, locale: string) =>
  isMenuEnabled(
    title,
    locale,
    GlobalNavHolder.getConfig() ?? [],
    GlobalNavHolder.getProps().clockIn ?? false,
  );
