// Every mini app with state or workflows is listed here, so that it listens before "core/LOAD_MINI_APPS".
// An import with names would not do: the bundler runs that only when a name is first used.
import '@velmora/time-clock-mini-app';
import '@velmora/impersonation-mini-app';
