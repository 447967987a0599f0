/*
 * Renders components under theme providers and checks the resulting styles, to show how overrides
 * reach them. The cases cover keys left unset, nested providers, a theme exchanged between renders
 * and a state laid over a changed default. Most expected numbers come from the base theme, so
 * changing its sizes can break these tests.
 */
import { render, screen } from '@testing-library/react-native';
import {
  BaseTheme,
  CircularProgressIndicator,
  deepMerge,
  PrimaryButton,
  ThemeProvider,
  ToggleItem,
} from '..';

/**
 * `deepMerge` shares the branches it leaves alone with the base theme, and the lookup takes shared
 * branches for no change.
 */
const ringTheme = (circular: object) => deepMerge(BaseTheme.indicators, { indicator: { circular } });

test('a key that an override leaves unset is unset, also once the button is disabled', () => {
  // An override gives whole parts, so the remaining text keys are copied along. `height` stays
  // present with the value undefined, which differs from leaving the key out.
  const text = { ...BaseTheme.buttons.buttons.primary.default.text, height: undefined };
  render(
    <>
      <PrimaryButton>Outside</PrimaryButton>
      <ThemeProvider theme={{ buttons: { primary: { default: { text } } } }}>
        <PrimaryButton>Inside</PrimaryButton>
        <PrimaryButton disabled>Disabled</PrimaryButton>
      </ThemeProvider>
    </>,
  );

  expect(screen.getByText('Outside')).toHaveStyle({ minHeight: 38 });
  for (const label of ['Inside', 'Disabled']) {
    // Line height 20 and padding 9 above and below still add up to 38, although the minimum height
    // is gone.
    expect(screen.getByText(label)).toHaveStyle({ lineHeight: 20, paddingVertical: 9, height: 'auto' });
    expect(screen.getByText(label)).not.toHaveStyle({ minHeight: 38 });
  }
});

test('nested providers both apply, although each was merged from the whole base theme', () => {
  // The outer theme changes the radius and label, the inner one only the text, and the provider
  // between them has no theme and passes the outer one on. The inner theme's untouched `static`
  // and `label` must not hide the outer changes.
  render(
    <ThemeProvider theme={ringTheme({ static: { radius: 42 }, default: { label: { color: 'gray' } } })}>
      <ThemeProvider>
        <ThemeProvider theme={ringTheme({ default: { text: { color: 'green' } } })}>
          <CircularProgressIndicator value={25} label="Sales" />
        </ThemeProvider>
      </ThemeProvider>
    </ThemeProvider>,
  );

  // Twice the outer radius of 42.
  expect(screen.getByRole('progressbar')).toHaveStyle({ width: 84 });
  expect(screen.getByText('Sales')).toHaveStyle({ color: 'gray' });
  // The size of 18 comes from the base theme, since the inner theme was merged and changes only
  // the colour.
  expect(screen.getByText('25%')).toHaveStyle({ color: 'green', fontSize: 18 });
});

test('a new theme takes effect at once, and one under the entry name reaches nothing', () => {
  const circular = { static: { radius: 50 } };
  const ringUnder = (family: string) => (
    <ThemeProvider theme={{ [family]: { circular } }}>
      <CircularProgressIndicator value={0} />
    </ThemeProvider>
  );

  // `indicator` is the family name that the lookup uses, so radius 50 gives width 100. Under
  // `indicators` nothing matches and the ring returns to 76.
  render(ringUnder('indicator'));
  expect(screen.getByRole('progressbar')).toHaveStyle({ width: 100 });
  screen.rerender(ringUnder('indicators'));
  expect(screen.getByRole('progressbar')).toHaveStyle({ width: 76 });
});

test('a switch row keeps an overridden look when it is on', () => {
  // Only `default` is changed, and `deepMerge` does not lay the other variants over it again; the
  // row must show both values while it is on.
  const flush = { default: { container: { paddingHorizontal: 0 }, label: { color: 'navy' } } };
  render(
    <ThemeProvider theme={deepMerge(BaseTheme.form, { form: { toggleItem: flush } })}>
      <ToggleItem value>Haptics</ToggleItem>
    </ThemeProvider>,
  );

  expect(screen.getByRole('switch')).toHaveStyle({ paddingHorizontal: 0 });
  expect(screen.getByText('Haptics')).toHaveStyle({ color: 'navy' });
});
