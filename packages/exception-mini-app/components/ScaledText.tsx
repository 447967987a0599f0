/*
 * Draws Body text whose size is normalized first and whose line height follows from that result.
 * TitleText is the same component with heading defaults.
 */
import { normalizeFontSize } from '@velmora/ui-components/sizes';
import { Body, type BodyProps, ColorScale } from '@velmora/xnr-shared-components';

interface Props extends BodyProps {
  /** On a window 375 wide. */
  readonly size?: number;
  readonly bold?: boolean;
  readonly centered?: boolean;
  readonly color?: string;
}

/**
 * The caller's `style` comes last and so wins over the size, colour and alignment set here, while
 * `weight` follows `others`, so `bold` alone decides it. A normalized size of 14 gives a line
 * height of 19 (18.9 rounded).
 */
export function ScaledText({
  size = 14,
  bold,
  centered,
  color = ColorScale.gray[160],
  style,
  ...others
}: Props) {
  const fontSize = normalizeFontSize(size);
  return (
    <Body
      {...others}
      weight={bold ? 'bold' : 'regular'}
      style={[
        { fontSize, lineHeight: Math.round(fontSize * 1.35), color },
        centered && { textAlign: 'center' },
        style,
      ]}
    />
  );
}

/**
 * The props are spread last, so a caller can still override the role, size, weight or centring.
 */
export const TitleText = (props: Props) => <ScaledText role="heading" size={18} bold centered {...props} />;
