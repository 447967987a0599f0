/*
 * Defines two palettes: the calendar kit's, where keys added after the spread win over equal
 * names, and the colours of these screens, named by role.
 */
import { Colors as calendarColors } from '@velmora/wfm-ui/palette';
import { ColorScale } from '@velmora/xnr-shared-components/theme';

/** The calendar kit's colours, and three that it lacks. */
export const Colors = {
  ...calendarColors,
  Gray10: '#f1f1f2',
  Blue160: '#002D58',
  Red100: '#de1c24',
} as const;

/**
 * `page` and `rule` share one gray but are separate roles, so either can change alone.
 */
export const colors = {
  page: ColorScale.gray['10'],
  card: ColorScale.white,
  label: ColorScale.gray['120'],
  rim: ColorScale.gray['50'],
  rule: ColorScale.gray['10'],
  spinner: ColorScale.gray['100'],
  chosen: ColorScale.blue['160'],
  error: ColorScale.red['100'],
  onHeader: ColorScale.white,
} as const;
