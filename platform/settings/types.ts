/**
 * A name added here must also join `ENVIRONMENTS` to be accepted.
 */
export type EnvironmentName = 'dev' | 'teflon' | 'beta' | 'prod';
