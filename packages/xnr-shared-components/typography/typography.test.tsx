import { render, screen } from '@testing-library/react-native';
import { Platform, type TextStyle } from 'react-native';
import { Body, Caption, Headline, Price, Title } from '.';
import { getFont } from './fonts';

test.each([
  ['an unknown weight is regular', <Body key="" weight="semibold" />, { fontWeight: '400', fontSize: 14 }],
  ['a number is no weight', <Body key="" style={{ fontWeight: 700 }} />, { fontWeight: '400' }],
  [
    'the last style decides',
    <Body key="" style={[{ fontWeight: '300' }, [{ fontWeight: '900' }]]} />,
    { fontWeight: '900' },
  ],
  [
    'the property beats the style',
    <Body key="" weight="bold" italic style={{ fontWeight: '300' }} />,
    { fontWeight: '700', fontStyle: 'italic' },
  ],
  [
    'a title takes a colour but no weight',
    <Title key="" style={{ fontWeight: '300', color: 'red' }} />,
    { fontWeight: '700', color: 'red' },
  ],
  ['a type replaces the preset', <Headline key="" type="headlineItalic" />, { fontSize: 24, lineHeight: 32 }],
  ['a large price', <Price key="" size="large" />, { fontSize: 24, fontWeight: '700' }],
] as const)('%s', (_name, text, style) => {
  render(text);
  const { fontWeight, fontStyle, ...others } = style as TextStyle;
  // Android has a family for each weight and slant.
  const asFamily = { ...others, ...(fontWeight && getFont(String(fontWeight), fontStyle === 'italic')) };
  expect(screen.root).toHaveStyle(Platform.OS === 'android' ? asFamily : style);
});

test('a text can take the colour of the one it stands in', () => {
  render(<Caption inheritColor />);
  expect(screen.root.props.style).not.toHaveProperty('color');
});

test('on Android each weight and slant is a family of its own', () => {
  jest.isolateModules(() => {
    jest.doMock('../theme/values', () => ({ ...jest.requireActual('../theme/values'), isAndroid: true }));
    const { getFont } = jest.requireActual<typeof import('./fonts')>('./fonts');
    expect([getFont('normal', true), getFont('700'), getFont('heavy')]).toEqual([
      { fontFamily: 'Tarnel-RegularItalic' },
      { fontFamily: 'Tarnel-Bold' },
      undefined,
    ]);
  });
});
