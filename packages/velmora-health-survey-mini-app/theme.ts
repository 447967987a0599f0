import { ColorScale } from '@velmora/xnr-shared-components/theme';

export const colors = {
  page: ColorScale.gray['10'],
  card: ColorScale.white,
  invitingCard: ColorScale.blue['10'],
  label: ColorScale.gray['120'],
  rim: ColorScale.gray['50'],
  rule: ColorScale.gray['10'],
  spinner: ColorScale.gray['100'],
  chosen: ColorScale.blue['160'],
  error: ColorScale.red['100'],
  onHeader: ColorScale.white,
} as const;
