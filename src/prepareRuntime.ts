import '@velmora/platform/builtIns';
import { installRandomValues } from '@velmora/platform/random';
import { splash } from '@velmora/platform/splash';

// Number and date formatting need no installing: the phones' engine and every browser bring `Intl`.
installRandomValues();
splash.hold();
