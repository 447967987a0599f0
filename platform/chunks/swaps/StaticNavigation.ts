// Stands in for the navigators' file of this name: we declare routes as elements, never as data.
// Every navigator calls this as it loads.
export const createScreenFactory = () => (config: object) => config;
