/**
 * Turns amounts into SVG paths around 0 0, each slice sweeping its share of 360 degrees from where
 * the one before it ended.
 */
export interface Slice {
  /** Its name. */
  readonly x: string;
  /** Its amount; what is not above 0 is left out. */
  readonly y: number;
  readonly color: string;
}

/**
 * Sine for x and negative cosine for y put 0 degrees at the top and run clockwise: radius 50 at 0
 * gives "0.00 -50.00".
 */
function point(radius: number, degrees: number) {
  const angle = (degrees * Math.PI) / 180;
  return `${(radius * Math.sin(angle)).toFixed(2)} ${(-radius * Math.cos(angle)).toFixed(2)}`;
}

// In two halves, because one arc cannot end where it began.
function arc(radius: number, from: number, to: number) {
  const half = (end: number) => `A${radius} ${radius} 0 0 ${to > from ? 1 : 0} ${point(radius, end)}`;
  return `${point(radius, from)}${half((from + to) / 2)}${half(to)}`;
}

export function slicePaths(data: readonly Slice[], radius: number, innerRadius: number, gap: number) {
  const slices = data.filter(({ y }) => y > 0);
  const total = slices.reduce((sum, { y }) => sum + y, 0);
  let reached = 0;
  return slices.map(({ y, color }) => {
    const sweep = (360 * y) / total;
    // The gap takes at most half a slice: with gap 4, a sweep of 6 loses 3 degrees and keeps 3.
    const margin = slices.length > 1 ? Math.min(gap, sweep / 2) / 2 : 0;
    const [from, to] = [reached + margin, reached + sweep - margin];
    reached += sweep;
    return {
      color,
      path: `M${arc(radius, from, to)}L${innerRadius > 0 ? arc(innerRadius, to, from) : '0 0'}Z`,
    };
  });
}
