import { Body, Title3 } from '@velmora/xnr-shared-components';
import { createElement, Fragment, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Section } from '../whatsNewContent';
import { useLocalized } from './useLocalized';

interface Props<Item> {
  readonly sections: readonly Section<Item>[];
  readonly renderItem: (item: Item) => ReactNode;
  /** Between the items of a section. */
  readonly gap: number;
}

const EmptyState = () => <Body>Not found</Body>;

/** The lists are short and their entries have no ids, so they are rendered whole, as children in fixed places. */
const listOf = (entries: readonly ReactNode[]) =>
  entries.length > 0 ? createElement(Fragment, null, ...entries) : <EmptyState />;

export function Sections<Item>({ sections, renderItem, gap }: Props<Item>) {
  const localized = useLocalized();
  const renderSection = ({ title, data }: Section<Item>) => (
    <View style={{ gap }}>
      <Title3 role="heading">{localized(title)}</Title3>
      {listOf(data.map(renderItem))}
    </View>
  );
  return <View style={styles.sections}>{listOf(sections.map(renderSection))}</View>;
}

const styles = StyleSheet.create({ sections: { gap: 24 } });
