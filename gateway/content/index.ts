/** The sections of the remote configuration by name: each a record, or a function of the request. */
export const sections = {};
