import type { ReactNode } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { ErrorBoundary } from '../components/ErrorBoundary';

export interface GridCell<MetaData = unknown> {
  /** The name of its factory. */
  readonly component?: string;
  /** Its share of the row. */
  readonly width?: number;
  readonly metaData?: MetaData;
}

export type GridLayout<MetaData = unknown> = readonly (readonly GridCell<MetaData>[])[];

interface GridProps<MetaData> extends ViewProps {
  readonly layout?: GridLayout<MetaData> | null;
  readonly childComponents: Readonly<Record<string, (metaData?: MetaData) => ReactNode>>;
  /** Stands in for a cell that throws; the others go on working. */
  readonly failedText: string;
}

const listOf = <Entry,>(list?: readonly Entry[] | null): readonly Entry[] =>
  Array.isArray(list) ? list : [];

/** Rows of widgets inside a page that scrolls. The layout may come from a server: what has no factory is skipped. */
export function Grid<MetaData>({ layout, childComponents, failedText, ...others }: GridProps<MetaData>) {
  function renderCell(cell: GridCell<MetaData> | null, column: number) {
    const name = cell?.component ?? '';
    if (!Object.hasOwn(childComponents, name)) return null;
    return (
      <View key={`${column}-${name}`} style={[styles.cell, { flex: Number(cell?.width) || 1 }]}>
        <ErrorBoundary errorMessage={failedText}>{childComponents[name]?.(cell?.metaData)}</ErrorBoundary>
      </View>
    );
  }

  const renderRow = (cells: readonly GridCell<MetaData>[], row: number) => (
    <View key={row} style={styles.row}>
      {listOf(cells).map(renderCell)}
    </View>
  );

  return <View {...others}>{listOf(layout).map(renderRow)}</View>;
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  cell: { justifyContent: 'center' },
});
