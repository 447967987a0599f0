import { Metrics } from '@velmora/xnr-shared-components/metrics';

export const metrics = {
  ...Metrics,
  margins: { ...Metrics.margins, xlarge: 24, xxlarge: 32 },
  icons: { ...Metrics.icons, mediumLarge: 40 },
  doubleSection: 48,
  horizontalLineHeight: 1,
  modalRadius: 20,
  warningBoxRadius: 4,
  /** The least height and width that a gloved finger can hit. */
  touchTarget: 48,
} as const;
