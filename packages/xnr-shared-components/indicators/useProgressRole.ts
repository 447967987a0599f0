import { useTexts } from '../texts';
import { clamp } from '../theme/values';

/** What a screen reader needs to read a view as a progress bar. */
export function useProgressRole(percent: number, label?: string) {
  const t = useTexts();
  return {
    accessible: true,
    accessibilityRole: 'progressbar',
    accessibilityLabel: label ?? t('progress'),
    'aria-valuemin': 0,
    'aria-valuemax': 100,
    // Phones take whole numbers only.
    'aria-valuenow': Math.round(clamp(percent, 0, 100)),
  } as const;
}
