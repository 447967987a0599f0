/*
 * Registers the kit's page as the root component, then hides the splash.
 */
import '@velmora/platform/fonts';
import '@velmora/platform/lists';
import { splash } from '@velmora/platform/splash';
import { registerRootComponent } from 'expo';
import { KitPage } from './KitPage';

registerRootComponent(KitPage);
void splash.hide();
