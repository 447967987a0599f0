let open: readonly object[] = [];

/** The sheets and dialogs that lie over the screens now. The last is the topmost. */
export const openWindows = {
  get: () => open,

  /** Gives the way to tell that it has closed. One that opens again is the same `window`. */
  add(window: object) {
    open = [...open, window];
    return () => {
      open = open.filter(other => other !== window);
    };
  },
};
