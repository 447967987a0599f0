export { initAppVersions } from './appVersions';
export { downloadUpdate } from './downloadUpdate';
export { UpdateVersionModal } from './UpdateVersionModal';
export { initUpdateCheck } from './updateCheckSagas';
export {
  getShouldPromptForUpdate,
  getUpdateCheckState,
  getUpdateInfo,
  UpdateCheckActionCreators,
  UpdateCheckTypes,
} from './updateCheckState';
