// Every mini app that must listen from the start is listed here, so that it does before "core/LOAD_MINI_APPS".
// An import with names would not do: the bundler runs that only when a name is first used.
// Push listeners are asked in this order, and the inbox takes whatever is left: it stays last.
import '@velmora/time-clock-mini-app';
import '@velmora/impersonation-mini-app';
import '@velmora/schedule-mini-app';
import '@velmora/velmora-health-survey-mini-app';
import '@velmora/feedback-velmora-miniapp';
import '@velmora/velmora-home-mini-app';
import '@velmora/metrics-mini-app';
import '@velmora/push-to-talk-mini-app';
import '@velmora/exception-mini-app';
import '@velmora/iteminfo-mini-app';
import '@velmora/shelfavailability-mini-app';
import '@velmora/manager-approvals-miniapp';
import '@velmora/inbox-mini-app';
