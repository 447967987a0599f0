import { isProduction } from '@velmora/env';
import { getIsImpersonated, useSelector } from '@velmora/global-store';

/** Support staff who view the app as an associate may look, but not change the real company's schedule. */
export const useActionsBlocked = () =>
  useSelector(state => getIsImpersonated(state) && isProduction(state.envConfig?.env));
