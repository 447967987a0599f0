import type { Drawing } from '@velmora/xnr-shared-components/icons';
import myTeam from './my-team-illustration.png';
import vmOnboarding from './vm-onboarding.png';

/** Rendered from `svg/` at three times their size: `rsvg-convert svg/name.svg -o name.png`. */
export const Images = { myTeam, vmOnboarding };

/** For the kit's `ImageIcon`. */
export const Drawings = {
  walkie: {
    line: 'M9 7V2M15 7V5M8 7h8a2 2 0 0 1 2 2v5l-1 2v4a2 2 0 0 1-2 2H9a2 2 0 0 1-2-2v-4l-1-2V9a2 2 0 0 1 2-2ZM9.5 11h5M9.5 14h5M12 18v.1',
  },
  playButton: { solid: 'M12 0a12 12 0 1 0 0 24a12 12 0 0 0 0-24ZM9.5 7.3l8 4.7l-8 4.7Z' },
  pauseButton: { solid: 'M12 0a12 12 0 1 0 0 24a12 12 0 0 0 0-24ZM8.3 7.5h2.6v9H8.3ZM13.1 7.5h2.6v9h-2.6Z' },
} satisfies Record<string, Drawing>;
