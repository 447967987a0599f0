/*
 * Draws a setting with a title, an optional icon and a switch, or a spinner in place of the switch
 * while a change is running. It keeps no state: the position of the switch comes from `value`, and
 * a flip is only reported through onChange. The owner must therefore pass the new value back for
 * the change to show.
 */
import { FontIcon } from '@velmora/ui-components';
import { Spinner, Subheader2, ToggleItem } from '@velmora/xnr-shared-components';
import { StyleSheet, View } from 'react-native';
import { colors } from '../theme';

interface Props {
  readonly title: string;
  readonly icon?: string;
  readonly value: boolean;
  /** A spinner stands in for the switch, so that one change runs at a time. */
  readonly busy?: boolean;
  /**
   * Receives the wanted new value, not the present one.
   */
  readonly onChange: (value: boolean) => void;
  readonly testID?: string;
  /**
   * Finds the switch itself, whereas testID finds the row. While busy there is no element with
   * this ID, since the spinner has taken the switch's place.
   */
  readonly switchTestID: string;
}

export function SwitchRow({ title, icon, value, busy, onChange, testID, switchTestID }: Props) {
  // Built once for both branches, so the title looks the same with the switch and with the
  // spinner. It fills the free width, which pushes the spinner to the far end.
  const label = <Subheader2 style={styles.fill}>{title}</Subheader2>;
  // When busy, the switch is not merely disabled but absent, so onChange cannot be called again
  // until the owner clears the flag. The row and its icon stay mounted through the change.
  return (
    <View style={styles.row} testID={testID}>
      {icon && <FontIcon name={icon} size={24} color={colors.icon} style={styles.icon} />}
      {busy ? (
        <View style={[styles.fill, styles.busy]}>
          {label}
          <Spinner small />
        </View>
      ) : (
        <ToggleItem
          value={value}
          onValueChange={onChange}
          accessibilityLabel={title}
          testID={switchTestID}
          style={styles.fill}
        >
          {label}
        </ToggleItem>
      )}
    </View>
  );
}

/**
 * The fixed minHeight keeps a row with a one-line title from jumping when switch and spinner trade
 * places. The horizontal padding in `busy` is for the spinner's view alone; ToggleItem gets only
 * `fill`.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 64 },
  icon: { marginStart: 16 },
  fill: { flex: 1 },
  busy: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: 16 },
});
