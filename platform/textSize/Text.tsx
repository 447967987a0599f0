import type { ComponentType } from 'react';
import type { TextProps } from 'react-native';

// By its path: by the package's name, every development build would start with a warning about a deep import.
const PlainText: ComponentType<TextProps> =
  require('../../node_modules/react-native/Libraries/Text/Text').default;

/**
 * On phones the bundler puts this in place of React Native's text (scripts/resolveRequest.cjs), because React no
 * longer reads `defaultProps`. Texts keep their size whatever the system's font size, unless one asks to follow it.
 */
export default function Text({ allowFontScaling = false, ...others }: TextProps) {
  return <PlainText {...others} allowFontScaling={allowFontScaling} />;
}
