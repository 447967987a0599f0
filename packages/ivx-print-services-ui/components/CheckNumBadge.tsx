/*
 * Draws a round outlined badge for one step of a form: the step's number while it is open, a check
 * once it is completed, with border and check in the same colour.
 */
import { CheckIcon, Subheader2 } from '@velmora/xnr-shared-components';
import { StyleSheet, View } from 'react-native';
import { Colors } from '../constants';

interface Props {
  readonly size?: number;
  readonly step?: number;
  readonly completed?: boolean;
}

export function CheckNumBadge({ size = 32, step = 1, completed = false }: Props) {
  const color = completed ? Colors.completedStep : Colors.openStep;
  // Half the size as radius makes the square a circle: 32 gives a radius of 16 and a check of
  // 19.2.
  return (
    <View style={[styles.badge, { width: size, height: size, borderRadius: size / 2, borderColor: color }]}>
      {completed ? <CheckIcon size={size * 0.6} color={color} /> : <Subheader2>{step}</Subheader2>}
    </View>
  );
}

const styles = StyleSheet.create({
  badge: { borderWidth: 1.5, alignItems: 'center', justifyContent: 'center' },
});
