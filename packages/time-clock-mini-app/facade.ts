// For the schedule's load. The index imports the schedule, so the schedule cannot import the index.
export { ClockAppActions, ClockAppSelectors, Environment, PunchActions } from './data';
export { initApis } from './services/apiMap';
