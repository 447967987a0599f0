/*
 * Draws the aiming marks over the camera picture: four frame corners, a cross hair, both or
 * neither. They are only a help for the eye and do not limit where a code is read.
 */
import { StyleSheet, View } from 'react-native';

export function Sights({ frame, crossHair }: { readonly frame?: boolean; readonly crossHair?: boolean }) {
  return (
    <View style={styles.layer}>
      <View style={styles.target}>
        {frame &&
          Object.entries(corners).map(([name, corner]) => (
            <View key={name} style={[styles.corner, corner]} />
          ))}
        {crossHair && <View style={[styles.hair, { width: 36, height: 2 }]} />}
        {crossHair && <View style={[styles.hair, { width: 2, height: 36 }]} />}
      </View>
    </View>
  );
}

/**
 * Each corner is a small square with borders on its two outer sides, pinned to the target's edges.
 */
const corners = StyleSheet.create({
  topLeft: { top: 0, left: 0, borderTopWidth: 4, borderLeftWidth: 4, borderTopLeftRadius: 12 },
  topRight: { top: 0, right: 0, borderTopWidth: 4, borderRightWidth: 4, borderTopRightRadius: 12 },
  bottomLeft: { bottom: 0, left: 0, borderBottomWidth: 4, borderLeftWidth: 4, borderBottomLeftRadius: 12 },
  bottomRight: {
    bottom: 0,
    right: 0,
    borderBottomWidth: 4,
    borderRightWidth: 4,
    borderBottomRightRadius: 12,
  },
});

/**
 * The layer lets touches through to what lies below. In a view 400 wide the target is 288 by 180.
 * The hairs have no offsets, so the target's centring makes them cross in the middle.
 */
const styles = StyleSheet.create({
  layer: { flex: 1, alignItems: 'center', justifyContent: 'center', pointerEvents: 'none' },
  target: { width: '72%', aspectRatio: 1.6, alignItems: 'center', justifyContent: 'center' },
  corner: { position: 'absolute', width: 32, height: 32, borderColor: 'white' },
  hair: { position: 'absolute', backgroundColor: '#ffc220' },
});
