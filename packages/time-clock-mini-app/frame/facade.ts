export { ClockAppActions, ClockAppSelectors, PunchActions } from '../data';
export { initApis } from '../shared/services/apiMap';
