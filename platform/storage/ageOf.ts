/**
 * For how many milliseconds something has been kept. What seems to come from the future was kept while the device's
 * clock was ahead: nobody knows its age, so it is older than any limit.
 */
export function ageOf(keptAt: number, now = Date.now()) {
  const age = now - keptAt;
  return age < 0 ? Number.POSITIVE_INFINITY : age;
}
