import askDunmere from '@velmora/ask-dunmere-mini-app/package.json';
import counts from '@velmora/counts-component-miniapp/package.json';
import exceptions from '@velmora/exception-mini-app/package.json';
import feedback from '@velmora/feedback-velmora-miniapp/package.json';
import inbox from '@velmora/inbox-mini-app/package.json';
import itemInfo from '@velmora/iteminfo-mini-app/package.json';
import approvals from '@velmora/manager-approvals-miniapp/package.json';
import metrics from '@velmora/metrics-mini-app/package.json';
import onvessa from '@velmora/onvessa-mini-app/package.json';
import pushToTalk from '@velmora/push-to-talk-mini-app/package.json';
import schedule from '@velmora/schedule-mini-app/package.json';
import settings from '@velmora/settings-mini-app/package.json';
import shelfAvailability from '@velmora/shelfavailability-mini-app/package.json';
import signOn from '@velmora/sso-connector/package.json';
import timeClock from '@velmora/time-clock-mini-app/package.json';
import home from '@velmora/velmora-home-mini-app/package.json';
import me from '@velmora/velmora-me-mini-app/package.json';

/** The manifests of the packages that the versions list shows, by the text key of their title. */
export const LISTED_PACKAGES = [
  ['appNames.@korvani/velmora-home-mini-app', home],
  ['appNames.@korvani/velmora-me-mini-app', me],
  ['appNames.@korvani/ask-dunmere-mini-app', askDunmere],
  ['appNames.@korvani/push-to-talk-mini-app', pushToTalk],
  ['appNames.@korvani/schedule-mini-app', schedule],
  ['appNames.@korvani/time-clock-mini-app', timeClock],
  ['appNames.@korvani/feedback-velmora-miniapp', feedback],
  ['appNames.@korvani/settings-mini-app', settings],
  ['appNames.@korvani/exception-mini-app', exceptions],
  ['appNames.@korvani/iteminfo-mini-app', itemInfo],
  ['appNames.@korvani/shelfavailability-mini-app', shelfAvailability],
  ['appNames.@korvani/inbox-mini-app', inbox],
  ['appNames.@korvani/onvessa-mini-app', onvessa],
  ['appNames.@korvani/sso-connector', signOn],
  ['appNames.@korvani/counts-component-miniapp', counts],
  ['appNames.@korvani/manager-approvals-miniapp', approvals],
  ['appNames.@korvani/metrics-mini-app', metrics],
] as const;
