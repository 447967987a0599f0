// First, and as imports: statements of this file would run only after everything that it imports.
import './src/prepareRuntime';
import '@velmora/platform/fonts';
import '@velmora/platform/lists';
import '@velmora/platform/window';

import { registerRoot } from '@velmora/platform/appRoot';
import { AppIdentity } from './src/AppIdentity';
import { RootContainer } from './src/RootContainer';

registerRoot(AppIdentity.name, RootContainer);
