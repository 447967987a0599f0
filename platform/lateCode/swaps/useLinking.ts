// Stands in for the navigators' file of this name: our routes have no addresses, so there is none to start from.
const getInitialState = () => Promise.resolve(undefined);

export const useLinking = () => ({ getInitialState });
