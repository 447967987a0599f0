import { addSagas } from '@velmora/global-store';
import { addReducersToStore } from './state/slice';
import { watchDeparture } from './workflows/watchDeparture';

// Loads with the start of the app, for everyone: no screens, texts or content.
if (addReducersToStore()) addSagas(watchDeparture);
