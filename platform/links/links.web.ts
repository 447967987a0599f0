import { alerts } from '../alerts';
import type { Links } from './types';

// Addresses come from servers; a "javascript:" one would run in our page.
const canOpen = (url: string) => /^(https?|tel|mailto|sms):/i.test(url);

const WHERE_SETTINGS_ARE = {
  en: ['Site settings', 'Select the icon beside the address bar to change what this site may use.'],
  es: [
    'Configuración del sitio',
    'Toca el ícono junto a la barra de direcciones para cambiar los permisos de este sitio.',
  ],
} as const;

export const links: Links = {
  canOpenURL: async url => canOpen(url),

  async openURL(url) {
    if (!canOpen(url)) throw new Error('This kind of address cannot be opened in a browser');
    window.open(url, '_blank', 'noopener');
  },

  async openSettings() {
    const [title, message] = WHERE_SETTINGS_ARE[document.documentElement.lang.startsWith('es') ? 'es' : 'en'];
    alerts.alert(title, message);
  },
};
