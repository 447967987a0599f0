/** For the reducer of a hook, whose actions are all its own: another one is a slip of the pen. */
export function ignoreUnknown<State>(state: State, action: unknown) {
  if (__DEV__) console.warn('unknown action', action);
  return state;
}
