/*
 * Finds the latest change to a day's schedule and turns the name recorded with it into display
 * text.
 */
import type { MomentInput } from '@velmora/dates';
import { textOf } from '@velmora/platform/http';
import { getLastModificationByQinNbr } from '../library/operations';
import type { ScheduleAssociate } from '../library/records';
import type { LastModificationObject } from '../library/wireFormats';
import { capitalised } from '../swaps/names';

/**
 * A missing or unreadable time becomes 0, which `filter` below drops as falsy, so the sort only
 * ever compares real times.
 */
const timeOf = ({ modifiedOn = '' }: LastModificationObject) => Date.parse(modifiedOn) || 0;

/** The latest change of the day's schedule; an empty record when there was none. */
export async function fetchLastModification(
  request: ScheduleAssociate & { readonly date: MomentInput },
): Promise<LastModificationObject> {
  const records = await getLastModificationByQinNbr(request);
  if (!Array.isArray(records)) return {};
  return records.filter(timeOf).sort((one, other) => timeOf(other) - timeOf(one))[0] ?? {};
}

/** "Jane Doe:" of "DOE,JANE". */
export function formatName(name?: string) {
  const text = textOf(name);
  if (!text) return '';
  // The limit of 2 drops whatever follows a second comma. A name without a comma is a single
  // piece, which reversing leaves as it is.
  const words = text.split(',', 2).map(word => capitalised(word.trim()));
  return `${words.reverse().join(' ')}:`;
}
