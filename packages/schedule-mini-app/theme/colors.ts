/*
 * Defines the app's colours in three named groups and merges them, with some graded shades and the
 * `Opacity` function, into the one table `Colors`. The groups are also exported singly, and the
 * calendar's palette is built from them, so a change here reaches both.
 */
import { Opacity } from '@velmora/wfm-ui/palette';

/**
 * White has only three digits, so no alpha digits can be added to it as they can to Black.
 */
export const Primary = {
  BlueInk: '#041e42',
  BlueInk2: '#17304F',
  BlueInk3: '#40546E',
  BlueGray: '#3F5980',
  BlueGray2: '#8FA0B8',
  BlueGray3: '#BBC5D4',
  BackgroundBlue: '#E1EDF9',
  FashionPink: '#cb2c90',
  MutedBlue: '#3f5980',
  Black80Opacity: 'rgba(0, 0, 0, .2)',
  IconGray: '#757575',
  InactiveGray: '#EDEDED',
  NeutralGray: '#9D9FA2',
  CharcoalGray: '#46474a',
  Black: '#000000',
  White: '#FFF',
  SilverGray: '#E6E7E8',
  GlimmetYellow: '#FFC220',
  WarningYellow: '#FFA220',
  ErrorRed: '#C91818',
  CtaBlue: '#0065ff',
  HeadingGray: '#808080',
  BackgroundGray: '#F5F5F5',
  Warning: '#de1c24',
  GrassGreen: '#2A8703',
  KorvaniBlueAlt: '#006697',
  RollbackRed: '#de1c24',
  IndicatorBlue: '#78b9e7',
  BorderGray: '#bdbdbd',
  White32Opacity: 'rgba(255,255,255,.32)',
  Orange: '#fec31d',
} as const;

export const Accent = {
  KorvaniBlue: '#0071CE',
  Gray: '#f8f8f8',
  MidnightGray: '#414042',
  KRVBlue2: '#1188C8',
  KRVBlue3: '#7AB8E4',
  Green: '#54A546',
  Green2: '#77C044',
  LightestGreen: '#77C044',
  WatermarkBlue: '#004c91',
  SecondaryNeutralGray: '#949499',
  SecondaryLemonYellow: '#FCED70',
} as const;

export const Selection = { PrimaryPink: '#DD1385', DeeperPink: '#C6157D', LightPink: '#F1C7DF' } as const;

/**
 * Later entries win, so a name added to two groups would silently take the value of the last.
 * Among the greys, a higher number is a darker shade.
 */
export const Colors = {
  ...Primary,
  ...Accent,
  ...Selection,
  Gray10: '#f1f1f2',
  Gray100: '#74767c',
  Gray120: '#5d5e63',
  Gray160: '#2e2f32',
  Blue100: '#0071dc',
  Yellow100: '#fff200',
  Green100: '#2a8703',
  LimeGreen: '#6dd400',
  Glimmet160: '#662b0d',
  Opacity,
} as const;

/** The lighter shades that the named colours lack. */
export const tints = {
  greenFill: '#f4f9f2',
  greenBorder: '#95c381',
  paleGreenBorder: '#d4e7cd',
  redFill: '#fdf4f4',
  grayBorder: '#babbbe',
  handle: '#d5d6d8',
  backdrop: Primary.Black + Opacity(60),
} as const;
