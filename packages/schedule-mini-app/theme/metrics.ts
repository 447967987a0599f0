import { Metrics } from '@velmora/xnr-shared-components/metrics';
import { Colors } from './colors';

export { Metrics };

const shadow = { zIndex: 4, boxShadow: `0 1px 3px ${Colors.Black}${Colors.Opacity(15)}` } as const;

export const ApplicationStyles = {
  shadow,
  card: { ...shadow, backgroundColor: Colors.White, borderRadius: Metrics.radius.card },
} as const;
