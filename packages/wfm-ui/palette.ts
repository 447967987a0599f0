/** The two digits that, appended to a six-digit colour, make it that many percent opaque. */
export const Opacity = (percent: number) =>
  Math.round(percent * 2.55)
    .toString(16)
    .padStart(2, '0');

/**
 * Hex colours by name. `Opacity` is among them so that a translucent shade can be put together by
 * appending: `Colors.Black + Colors.Opacity(20)` is "#00000033", as 20 percent of 255 is 51, or 33
 * in hex. This works only while the entries keep six digits; a short form such as "#fff" would
 * give an invalid colour.
 */
export const Colors = {
  BackgroundGray: '#f2f2f2',
  BackgroundYellow: '#fff9e9',
  Black: '#000000',
  CharcoalGray: '#46474a',
  CtaBlue: '#0065ff',
  FashionPink: '#cb2c90',
  Gray: '#f8f8f8',
  TableGray: '#f5f5f5',
  DividerGray: '#bdbdbd',
  Green2: '#77C044',
  Green: '#54A546',
  LightestGreen: '#77C044',
  MidnightGray: '#414042',
  NeutralGray: '#9D9FA2',
  RollbackRed: '#de1c24',
  SecondaryLemonYellow: '#FCED70',
  SecondaryNeutralGray: '#949499',
  SilverGray: '#E6E7E8',
  GlimmetYellow: '#ffc220',
  KRVBlue2: '#1188C8',
  KRVBlue3: '#7AB8E4',
  KorvaniBlue: '#0071CE',
  WatermarkBlue: '#004c91',
  White: '#ffffff',
  Gray100: '#74767c',
  Gray160: '#2e2f32',
  Opacity,
} as const;

/** Colours by what they mean. */
export const roles = {
  shift: '#e8f4e5',
  timeOff: '#e0d6e5',
  approved: '#2a8703',
  undecided: '#757575',
  quietBorder: '#EDEDED',
  warningText: '#662b0d',
  highlight: '#0071dc',
  emptyPicture: 'rgb(230, 231, 232)',
} as const;
