import { PullMark, type PullMarkProps } from '@velmora/metrics-mini-app/pullMark';
import { GlimmetIcon } from '@velmora/xnr-shared-components/icons';
import { StyleSheet } from 'react-native';
import { Colors } from '../theme';

/** The background colour of `style` is the mark's own. A white mark is for a dark page, and has no disc behind it. */
export function KorvaniRefreshControl({ style, ...pull }: PullMarkProps) {
  const { backgroundColor: color = Colors.white, ...place } = StyleSheet.flatten(style) ?? {};
  return (
    <PullMark
      {...pull}
      testID={pull.active ? 'homeRefreshing' : undefined}
      style={[styles.mark, color !== Colors.white && styles.disc, place]}
    >
      <GlimmetIcon size={24} color={color} />
    </PullMark>
  );
}

const styles = StyleSheet.create({
  mark: { position: 'absolute', zIndex: 1, alignSelf: 'center', padding: 10, pointerEvents: 'none' },
  disc: { borderRadius: 22, backgroundColor: Colors.white, boxShadow: '0 0 4px rgba(0, 0, 0, 0.3)' },
});
