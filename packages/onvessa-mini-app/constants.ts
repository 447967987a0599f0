/**
 * The two keys differ: the store's ends in '-mini-app', the log's doesn't.
 */
export const REDUX_STORE_KEY = 'onvessa-mini-app';
export const ANALTYICS_LOG_KEY = 'onvessa';
