import { useSelector } from '@velmora/global-store';
import { type AskDunmereAppConfig, getAskDunmereAppConfig } from '../state/appConfig';

/** A value of the assistant's remote configuration. An empty list counts as a value; false, 0 and "" do not. */
export const useAppConfig = <Key extends keyof AskDunmereAppConfig>(
  key: Key,
  fallback: NonNullable<AskDunmereAppConfig[Key]>,
) => useSelector(state => getAskDunmereAppConfig(state)[key]) || fallback;
