import { ColorScale } from '@velmora/xnr-shared-components/theme';

const { blue, glimmet, gray, green, red, white } = ColorScale;

export const Colors = {
  white,
  page: gray[5],
  line: gray[10],
  text: gray[160],
  quietText: gray[130],
  brand: blue[100],
  accent: glimmet[100],
  banner: blue[10],
  birthday: blue[100],
  anniversary: blue[130],
  badgeNumber: '#e95454',
  online: '#6dd400',
  onlineBorder: green[100],
  offlineBorder: gray[120],
  absent: red[100],
  absentBackground: red[10],
};
