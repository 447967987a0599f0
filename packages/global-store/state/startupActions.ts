/*
 * Defines three "core/" startup actions, none with fields, from one table.
 */
import { defineActions, noFields } from '../defineActions';

export const { types: StartupTypes, creators: StartupActionCreators } = defineActions('core/', {
  startup: noFields,
  loadMiniApps: noFields,
  miniAppNavStackLoaded: noFields,
});
