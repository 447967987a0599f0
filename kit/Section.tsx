/*
 * Gives the pages their common frame: a Section is a titled block, and each Example in it puts a
 * caption above the components it shows. The title also goes into the testID, so renaming a
 * section changes what tests look for.
 */
import { Caption, ColorScale, Title } from '@velmora/xnr-shared-components';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

export const Section = ({ title, children }: { readonly title: string; readonly children: ReactNode }) => (
  <View testID={`section-${title}`} style={styles.section}>
    <Title accessibilityRole="header" aria-level={2}>
      {title}
    </Title>
    {children}
  </View>
);

interface ExampleProps {
  readonly name: string;
  /** Side by side, in place of one below the other. */
  readonly row?: boolean;
  /** The colour behind a component that is made for a dark surface. */
  readonly on?: string;
  readonly children: ReactNode;
}

/**
 * Without `row` or `on` the style array holds undefined and null, which React Native skips. A
 * colour also brings a padding of 8, so that it shows around the component.
 */
export const Example = ({ name, row, on, children }: ExampleProps) => (
  <View style={styles.example}>
    <Caption style={styles.name}>{name}</Caption>
    <View style={[styles.stage, row && styles.row, on ? { backgroundColor: on, padding: 8 } : null]}>
      {children}
    </View>
  </View>
);

const styles = StyleSheet.create({
  section: { gap: 16, padding: 16, borderBottomWidth: 8, borderColor: ColorScale.gray[10] },
  example: { gap: 6 },
  name: { color: ColorScale.gray[120] },
  stage: { gap: 8 },
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center' },
});
