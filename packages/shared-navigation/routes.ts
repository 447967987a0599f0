/**
 * Every route that can be opened by name, with its parameters. A package declares its own by merging:
 * `declare module '@velmora/shared-navigation' { interface Routes { roster: { day: string } } }`.
 */
// biome-ignore lint/suspicious/noEmptyInterface: packages fill it by merging
export interface Routes {}
