/**
 * Formats a duration as a clock reading, with padded hours from sixty minutes on.
 */
const twoDigits = (value: number) => String(value).padStart(2, '0');

/** "0:07", "12:30", "01:02:05". */
export function formatRemainingTime(milliseconds: number) {
  // Rounds before splitting, so 59600 reads "1:00" and never "0:60"; negative input counts as
  // zero.
  const seconds = Math.round(Math.max(0, milliseconds) / 1000);
  const minutes = Math.floor(seconds / 60);
  if (minutes < 60) return `${minutes}:${twoDigits(seconds % 60)}`;
  return [Math.floor(minutes / 60), minutes % 60, seconds % 60].map(twoDigits).join(':');
}
