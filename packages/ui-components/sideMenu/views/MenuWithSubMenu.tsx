/*
 * Joins the strip of top-level entries to the sub-menu beside it and holds the selection they
 * share. A press in `MenuList` comes back as an index, is looked up in `menuList` and fixes what
 * `SubMenu` shows.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { MenuList, type MenuListProps } from './MenuList';
import { SubMenu, type SubMenuProps } from './SubMenu';

type Selection = Pick<SubMenuProps, 'subMenu' | 'selectedAppId' | 'subMenuOverridden'> &
  Pick<MenuListProps, 'selectedIndex'>;

/**
 * What the parent must pass: the props of both columns, less those that the selection and the
 * press handler here supply.
 */
type MenuWithSubMenuProps = Omit<MenuListProps & SubMenuProps, keyof Selection | 'menuItemPress'>;

export function MenuWithSubMenu(props: MenuWithSubMenuProps) {
  const { menuList } = props;
  const [chosen, setChosen] = useState<Selection>();
  // Until the user chooses, the first entry's sub-menu shows, also when the menu arrives late.
  const selection = chosen ?? { selectedIndex: 0, subMenu: menuList[0]?.subMenus };

  const menuItemPress = (selectedIndex: number, allowed: boolean) => {
    const entry = menuList[selectedIndex];
    // A press that is not allowed, or an index without an entry, leaves the current selection
    // standing.
    if (!allowed || !entry) return;
    const { subMenus, appId, subMenuOverridden } = entry;
    setChosen({ selectedIndex, subMenu: subMenus, selectedAppId: appId, subMenuOverridden });
  };

  return (
    <View style={styles.columns}>
      <MenuList {...props} selectedIndex={selection.selectedIndex} menuItemPress={menuItemPress} />
      <View style={styles.subMenu}>
        <SubMenu {...props} {...selection} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  columns: { flex: 1, flexDirection: 'row' },
  subMenu: { flex: 1 },
});
