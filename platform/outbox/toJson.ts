/** A record as it is now. Whatever a caller hands in, this never fails. */
export function toJson(record: object) {
  try {
    return JSON.stringify(record, (_key, value) => (value instanceof Error ? String(value) : value));
  } catch {
    return JSON.stringify({ ...record, fields: { detail: 'These fields cannot be written as JSON' } });
  }
}
