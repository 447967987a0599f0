// Stands in for the navigators' colour library, which works out the way between every two colour spaces as it loads.
import { processColor } from 'react-native';

function rgba(red: number, green: number, blue: number, opacity: number) {
  const write = () => `rgba(${[red, green, blue].map(Math.round).join(', ')}, ${opacity})`;
  const isDark = () => red * 0.2126 + green * 0.7152 + blue * 0.0722 < 128;
  const color = {
    alpha: (next?: number): unknown => (next === undefined ? opacity : rgba(red, green, blue, next)),
    fade: (share: number): unknown => rgba(red, green, blue, opacity * (1 - share)),
    darken: (share: number): unknown =>
      rgba(red * (1 - share), green * (1 - share), blue * (1 - share), opacity),
    rgb: (): unknown => color,
    isDark,
    isLight: () => !isDark(),
    string: write,
    toString: write,
  };
  return color;
}

export default function Color(text: string) {
  const argb = Number(processColor(text) ?? 0xff000000);
  const byteAt = (shift: number) => (argb >>> shift) & 0xff;
  return rgba(byteAt(16), byteAt(8), byteAt(0), byteAt(24) / 255);
}
