/*
 * Shows the entries below the selected top-level entry. When that entry belongs to the host app,
 * the host may take over the whole list or the single rows; otherwise the rows are drawn here.
 * Presses go to `subMenuItemPress` together with whether the entry may be used now.
 */
import type { GlobalNavMenuItem } from '@velmora/config-components';
import { Fragment } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { ListSeperator } from '../../components/ListSeperator';
import { PressArea } from '../../components/PressArea';
import { getDisplayTitle, isAllowed } from '../menuEntries';
import type { EntryPressHandler, GlobalNavigationProps } from '../types';
import { rowStyles } from './styles';

export interface SubMenuProps
  extends Pick<GlobalNavigationProps, 'appId' | 'subMenuComponent' | 'subMenuItem'> {
  readonly locale: string;
  readonly clockIn: boolean;
  readonly subMenu?: readonly GlobalNavMenuItem[];
  readonly selectedAppId?: string;
  readonly subMenuOverridden?: boolean;
  readonly subMenuItemPress: EntryPressHandler;
}

export function SubMenu({
  locale,
  clockIn,
  subMenu = [],
  appId,
  selectedAppId = '',
  subMenuOverridden,
  subMenuComponent,
  subMenuItem,
  subMenuItemPress,
}: SubMenuProps) {
  const isHostApp = selectedAppId === appId;
  // The host's component gets the list unfiltered, with disabled entries still in it.
  if (isHostApp && subMenuOverridden && subMenuComponent) return subMenuComponent(subMenu);

  const renderEntry = (entry: GlobalNavMenuItem, index: number) => {
    if (entry.enabled !== true) return null;
    // The fragment carries the key, so the host need not set one on its node. Separators pass
    // through the host's function too, since this comes before the check of the type.
    if (isHostApp && subMenuItem) return <Fragment key={index}>{subMenuItem(entry)}</Fragment>;

    const title = getDisplayTitle(entry, locale);
    // Spelt with an "A" here, and with an "E" in the flat menu.
    if (entry.menuType === 'SEPARATOR') {
      return (
        <View key={index} testID={`SEPERATOR-${title}`}>
          <ListSeperator />
        </View>
      );
    }

    // A faded row still reports its press, with `allowed` false, so that the handler can respond
    // to it.
    const allowed = isAllowed(entry, clockIn);
    return (
      <View key={index} aria-disabled={!allowed} style={!allowed && rowStyles.notAllowed}>
        <PressArea
          style={rowStyles.row}
          onPress={() => subMenuItemPress(entry, allowed)}
          testID={`sub-nav-${title}`}
        >
          <Text style={rowStyles.title} testID={`sub-nav-text-${title}`}>
            {title}
          </Text>
        </PressArea>
      </View>
    );
  };

  return <ScrollView>{subMenu.map(renderEntry)}</ScrollView>;
}
