export type { SignedRequest } from './admit';
export type { Clock } from './clock';
export { onGreeting } from './conversation';
export { CORE_SERVICES, createDesk, type Desk, SERVICES } from './desk';
export { type Arguments, answerGraphql, BadQuery } from './graphql';
export { Refusal, Reply, type Request } from './messages';
export { type ServerOptions, startServer } from './server';
