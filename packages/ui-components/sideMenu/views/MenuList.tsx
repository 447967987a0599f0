/*
 * Draws the narrow strip of top-level entries in the two-level menu, with sign-out beneath it. The
 * parent owns the selection: a press reports the entry's index and whether it is allowed, and
 * `selectedIndex` comes back to mark the entry. Sign-out stands outside the scroll view, so it
 * does not scroll away with a long list.
 */
import type { GlobalNavMenuItem } from '@velmora/config-components';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { FontIcon } from '../../components/FontIcon';
import { PressArea } from '../../components/PressArea';
import { TextLink } from '../../components/TextLink';
import { Black, Navy, PrimaryColor, SeperatorGray, TARNEL_REGULAR, White } from '../../constants';
import { getDisplayTitle, isAllowed } from '../menuEntries';
import { rowStyles } from './styles';

export interface MenuListProps {
  readonly locale: string;
  readonly clockIn: boolean;
  readonly menuList: readonly GlobalNavMenuItem[];
  /**
   * A position in the whole `menuList`, counting entries that are not shown.
   */
  readonly selectedIndex: number;
  readonly menuItemPress: (index: number, allowed: boolean) => void;
  readonly onSignOut: () => void;
}

export function MenuList({
  locale,
  clockIn,
  menuList,
  selectedIndex,
  menuItemPress,
  onSignOut,
}: MenuListProps) {
  const renderEntry = (entry: GlobalNavMenuItem, index: number) => {
    // Hidden entries give null instead of being filtered out first, so the indices still match
    // `menuList`. If entry 1 of three is disabled, the last one still reports 2.
    if (entry.enabled !== true) return null;
    const allowed = isAllowed(entry, clockIn);
    const selected = index === selectedIndex;
    const color = selected ? White : Black;
    // An entry that is not allowed looks faded and is announced as disabled, yet it can still be
    // pressed. The decision lies with `menuItemPress`, which gets `allowed`.
    return (
      <View key={index} aria-disabled={!allowed} style={!allowed && rowStyles.notAllowed}>
        <PressArea
          aria-expanded={selected}
          style={[styles.block, selected && styles.selected]}
          onPress={() => menuItemPress(index, allowed)}
          testID={`nav-item-${index}`}
        >
          {selected && <View testID="strip-view" style={styles.bar} />}
          <FontIcon name={entry.icon ?? ''} size={20} color={color} />
          <Text style={[styles.title, { color }]}>{getDisplayTitle(entry, locale)}</Text>
        </PressArea>
      </View>
    );
  };

  return (
    <View style={styles.strip}>
      <ScrollView>{menuList.map(renderEntry)}</ScrollView>
      <TextLink style={styles.signOut} textStyle={styles.title} onPress={onSignOut}>
        Sign out
      </TextLink>
    </View>
  );
}

/**
 * `title` has no colour because each entry adds its own, white on the selected block and black
 * elsewhere. The bar is positioned absolutely, so selecting an entry does not shift its icon and
 * title.
 */
const styles = StyleSheet.create({
  strip: { width: 100, backgroundColor: SeperatorGray },
  block: { minHeight: 80, alignItems: 'center', justifyContent: 'center', gap: 6, paddingHorizontal: 6 },
  selected: { backgroundColor: Navy },
  bar: { position: 'absolute', top: 0, bottom: 0, left: 0, width: 5, backgroundColor: PrimaryColor },
  title: { maxWidth: '100%', fontFamily: TARNEL_REGULAR, fontSize: 15, textAlign: 'center' },
  signOut: { alignSelf: 'center', marginTop: 16, marginBottom: 32 },
});
