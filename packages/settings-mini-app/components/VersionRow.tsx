/*
 * Draws a name and its version at opposite ends of a line. The same component makes the heading
 * line of such a list, with a heavier text component and a section background, so headings and
 * entries keep the same padding and alignment.
 */
import { Body, Subheader2 } from '@velmora/xnr-shared-components';
import { StyleSheet, View } from 'react-native';
import { colors } from '../theme';

interface Props {
  readonly version: { readonly title: string; readonly version: string };
  readonly header?: boolean;
}

export function VersionRow({ version, header = false }: Props) {
  // Picks a component, not an element; the capital letter is needed for JSX to treat `Text` as a
  // variable and not as a tag name. Both cells use it, so title and version match.
  const Text = header ? Subheader2 : Body;
  return (
    <View style={[styles.row, header && styles.header]}>
      <Text>{version.title}</Text>
      <Text>{version.version}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-between', padding: 16 },
  header: { backgroundColor: colors.sectionBackground },
});
