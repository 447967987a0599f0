/*
 * Decides which card layout the user sees. The hook reads the stored configuration again whenever
 * the configuration status changes, and chooseLayout takes the layout in it or falls back to a
 * hardcoded one by employee type.
 */
import { useSelector } from '@velmora/global-store';
import { useAsync } from '@velmora/ui-components/useAsync';
import { SALARIED_EMPLOYEE } from '../constants';
import type { Status } from '../enums';
import { readStoredConfig } from '../services/metricsStorage';
import { logGeneralError } from '../services/reporting';
import { GlobalSelectors } from '../state/globalSelectors';
import { MetricsConfigSelectors } from '../state/metricsConfig';
import { layoutConfigs, type MetricsLayout } from './layoutConfigs';

/**
 * A missing employee type counts as hourly and so gives the empty layout.
 */
function getLayoutConfigFallbackWithLogging(employeeType: string | undefined, mayLog = true) {
  const kind = employeeType === SALARIED_EMPLOYEE ? 'salaried' : 'hourly';
  const also = employeeType ? '' : ' and employee type does not exist';
  if (mayLog) logGeneralError(`layoutConfig is not loaded${also}, falling back to hardcoded ${kind} layout.`);
  return layoutConfigs[`${kind}Layout`];
}

function chooseLayout(stored: unknown, status: Status, employeeType?: string): MetricsLayout | undefined {
  // Without a stored layout the outcome stays open until the fetch has failed; undefined means
  // that there is nothing to show yet.
  if (!stored) return status === 'failed' ? getLayoutConfigFallbackWithLogging(employeeType) : undefined;
  try {
    // The layout may be stored as JSON text or as a value. Text such as '[[{' throws while
    // parsing, and { rows: 3 } fails the list check; both end in the fallback.
    const layout = typeof stored === 'string' ? JSON.parse(stored) : stored;
    if (!Array.isArray(layout)) throw new Error('The layout is no list of rows');
    return layout;
  } catch (error) {
    // While loading, a broken record may still be replaced, and this runs again at the next
    // status, so logging waits until then.
    const mayLog = status !== 'loading';
    if (mayLog) logGeneralError('Could not parse layoutConfig JSON', error);
    return getLayoutConfigFallbackWithLogging(employeeType, mayLog);
  }
}

/** The layout to show and the name of the user's team. Nothing is chosen before the stored record has been read. */
export function useLayoutConfig() {
  const status = useSelector(MetricsConfigSelectors.getStatus);
  const employeeType = useSelector(GlobalSelectors.getEmployeeType);

  const { result } = useAsync(async () => {
    // A failed read is treated like an empty storage.
    const stored = await readStoredConfig().catch(() => undefined);
    return {
      layout: chooseLayout(stored?.layoutConfig, status, employeeType),
      teamName: status === 'failed' ? undefined : stored?.departmentTeam,
    };
  }, [status]);

  return { layout: result?.layout, teamName: result?.teamName };
}
