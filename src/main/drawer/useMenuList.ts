import type { GlobalNavMenuItem } from '@velmora/config-components';
import { useSelector } from '@velmora/global-store';
import { useState } from 'react';
import { getNavConfig } from '../../config';
import { useTexts } from '../../texts';

const builtInEntry = (icon: string, title: string, route: string): GlobalNavMenuItem => ({
  menuType: 'SUBMENU',
  icon,
  title,
  enabled: true,
  action: { type: 'NAVIGATE', value: route },
});

/** The remote menu, which stays when a later fetch fails; until there is one, the two built-in entries. */
export function useMenuList() {
  const t = useTexts();
  const remote = useSelector(getNavConfig);
  const [held, setHeld] = useState(remote);
  if (remote && remote !== held) setHeld(remote);

  return (
    held ?? [
      builtInEntry('feedback', t('menu.feedback'), 'Feedback'),
      builtInEntry('settings', t('menu.settings'), 'Settings'),
    ]
  );
}
