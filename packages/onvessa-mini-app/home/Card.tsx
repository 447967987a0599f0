/*
 * Frames a home tile with a caption and a title at the top, an optional element beside them, and
 * the tile's own content below.
 */
import { Caption, SolidCard, Title3 } from '@velmora/xnr-shared-components';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Colors } from '../theme';

interface CardProps {
  readonly caption: string;
  readonly title: string;
  /** A badge or a picture at the right of the heading. */
  readonly aside?: ReactNode;
  readonly children: ReactNode;
}

/**
 * The inset of `SolidCard` is turned off because `styles.card` sets its own padding of 16. The
 * heading takes the width that `aside` leaves, so a long title wraps instead of pushing the badge
 * out.
 */
export const Card = ({ caption, title, aside, children }: CardProps) => (
  <SolidCard contentInset="none" style={styles.card}>
    <View style={styles.top}>
      <View style={styles.heading}>
        <Caption style={styles.caption}>{caption}</Caption>
        <Title3 accessibilityRole="header">{title}</Title3>
      </View>
      {aside}
    </View>
    {children}
  </SolidCard>
);

const styles = StyleSheet.create({
  card: { gap: 12, padding: 16 },
  top: { flexDirection: 'row', alignItems: 'flex-start', gap: 8 },
  heading: { flex: 1, gap: 2 },
  caption: { color: Colors.charcoalGrey },
});
