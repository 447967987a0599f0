import type { SSOUser } from '@velmora/global-store';
import { numberOf } from '@velmora/platform/http';
import { getItemFromQorvData, type ScanItemInfo } from '../services/records';
import { logServiceError } from '../services/reporting';
import { VelmoraApi } from '../services/VelmoraApi';
import { isInvalidShelfLabel, trimCheckDigit } from './shelfLabels';

/** Its shelves have no labels, so an item's own code counts. */
const DEPARTMENT_WITHOUT_LABELS = 19;

/** The item behind a scanned code, if the code may mark it as out. */
export async function lookUpScan(
  user: SSOUser,
  value: string,
): Promise<ScanItemInfo | 'invalidLabel' | 'notFound'> {
  const identifier = /^0*(\d+)/.exec(trimCheckDigit(value))?.[1];
  if (!identifier) return 'invalidLabel';
  try {
    const record = await VelmoraApi.getQorvAPQ(user, identifier);
    const department = numberOf(record.basicInfo.departmentNumber);
    if (department !== DEPARTMENT_WITHOUT_LABELS && isInvalidShelfLabel(value)) return 'invalidLabel';
    return getItemFromQorvData(record) ?? 'notFound';
  } catch (error) {
    logServiceError('QORV Service Error', error);
    return 'notFound';
  }
}
