/*
 * Sends the side menu's telemetry events under one category, with the app's display name.
 */
import { telemetry } from '@velmora/platform/telemetry';
import { AppIdentity } from '../../AppIdentity';

export const logMenuEvent = (name: 'opened' | 'closed' | 'sign_out_confirmed' | 'sign_out_cancelled') =>
  telemetry.logEvent('global_navigation', name, { composite_app: AppIdentity.displayName });
