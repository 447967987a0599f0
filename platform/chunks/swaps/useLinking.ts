// Stands in for the navigators' file of this name: our routes have no addresses, so there is none to start from.
// biome-ignore lint/suspicious/noThenProperty: a promise would answer later, and the container would render twice
const getInitialState = () => ({ then: (answer: (state: undefined) => void) => answer(undefined) });

export const useLinking = () => ({ getInitialState });
