import type { ReactNode } from 'react';
import { Platform, ScrollView, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { ErrorBoundary } from '../components/ErrorBoundary';
import { RefreshControl } from '../refreshControl/RefreshControl';

export interface LayoutCell {
  /** The kind, which names a factory in any letter case. */
  readonly component?: string;
  /** The cell's share of its row. */
  readonly width?: number;
  readonly metaData?: unknown;
  /** "android" or "ios": elsewhere the cell keeps its place and stays empty. */
  readonly platform?: string;
}

interface LayoutProps {
  readonly layout?: readonly (readonly LayoutCell[])[] | null;
  readonly style?: StyleProp<ViewStyle>;
  readonly containerMargin?: number;
  readonly enableSwipeRefresh?: boolean;
  readonly refreshing?: boolean;
  readonly onRefresh?: () => void;
  /** Every other property is the factory of a kind: a function of a cell's `metaData`. */
  readonly [kind: string]: unknown;
}

/** Renders rows of cells that may come from a server, so a kind without a factory is skipped quietly. */
export function Layout(props: LayoutProps) {
  return (
    <ErrorBoundary errorMessage="error in rendering layout component" testID="layout_testID">
      <Rows {...props} />
    </ErrorBoundary>
  );
}

const transformComponentKey = (record: Readonly<Record<string, unknown>>) =>
  Object.fromEntries(
    Object.entries(record).map(([key, value]) => {
      const lowerCase = key.toLowerCase();
      return [lowerCase, Object.hasOwn(record, lowerCase) ? record[lowerCase] : value];
    }),
  );

Layout.transformComponentKey = transformComponentKey;

function Rows({
  layout,
  style,
  containerMargin,
  enableSwipeRefresh,
  refreshing = false,
  onRefresh,
  ...others
}: LayoutProps) {
  const factories = transformComponentKey(others);
  const margin = typeof containerMargin === 'number' ? containerMargin : 8;

  const renderCell = ({ component, width, metaData, platform }: LayoutCell, row: number, column: number) => {
    const kind = component?.toLowerCase() ?? '';
    if (!Object.hasOwn(factories, kind)) return null;
    const factory = factories[kind];
    const shown = typeof factory === 'function' && (!platform || platform === Platform.OS);
    const id = `${component}-${row}-${column}`;
    return (
      <View key={id} style={{ flex: width || 1 }} testID={id}>
        {shown ? (factory(metaData) as ReactNode) : null}
      </View>
    );
  };

  const renderRow = (cells: readonly LayoutCell[], row: number) => (
    <View key={row} style={[styles.row, { margin }]}>
      {cells.map((cell, column) => renderCell(cell, row, column))}
    </View>
  );

  return (
    <ScrollView
      testID="layout-scroll-view"
      style={style}
      refreshControl={
        enableSwipeRefresh ? <RefreshControl refreshing={refreshing} onRefresh={onRefresh} /> : undefined
      }
    >
      {Array.isArray(layout) && layout.map(renderRow)}
    </ScrollView>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row' } });
