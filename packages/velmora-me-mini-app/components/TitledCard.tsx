/*
 * Gives cards a common look with a heading on top. Callers can override the colour and elevation,
 * while their style is merged over the card's own.
 */
import { Headline, SolidCard, type SolidCardProps } from '@velmora/xnr-shared-components';
import { StyleSheet } from 'react-native';

export function TitledCard({
  title,
  style,
  children,
  ...others
}: SolidCardProps & { readonly title: string }) {
  return (
    <SolidCard color="white" elevation={1} {...others} style={[styles.card, style]}>
      <Headline role="heading">{title}</Headline>
      {children}
    </SolidCard>
  );
}

const styles = StyleSheet.create({ card: { alignItems: 'flex-start', gap: 8, borderRadius: 8 } });
