/*
 * Turns one configured entry of the flat menu into a row: a switch, a separator or a button.
 * `MenuItem` chooses by the entry's type, and the button and the switch share `BaseMenuItem` for
 * icon and title. `MenuItemButton` also serves rows that have no entry behind them, such as
 * sign-out.
 */
import type { GlobalNavMenuItem } from '@velmora/config-components';
import { Platform, StyleSheet, Switch, Text, View } from 'react-native';
import { FontIcon } from '../../components/FontIcon';
import { ListSeperator } from '../../components/ListSeperator';
import { PressArea } from '../../components/PressArea';
import { Blue100, Gray10, Gray100, Gray140, PrimaryColor, SecondaryColor } from '../../constants';
import { getActionType, getDisplayTitle } from '../menuEntries';
import type { EntryPressHandler } from '../types';
import { rowStyles } from './styles';

export interface MenuItemProps {
  readonly entry: GlobalNavMenuItem;
  readonly locale: string;
  readonly clockIn: boolean;
  readonly onPress: EntryPressHandler;
  readonly dndSwitch: boolean;
  readonly toggleDndSwitch: () => void;
}

export function MenuItem({ entry, locale, clockIn, onPress, dndSwitch, toggleDndSwitch }: MenuItemProps) {
  // The entry comes from a server, so nothing but a real `true` shows it; a missing value or the
  // text "true" hides it.
  if (entry.enabled !== true) return null;
  const row = { icon: entry.icon, title: getDisplayTitle(entry, locale) };

  switch (entry.menuType) {
    case 'TOGGLE':
      // While clocked out this yields `false`, which React renders as nothing, so the switch
      // disappears rather than being greyed out.
      return clockIn && <MenuItemSwitch {...row} value={dndSwitch} onValueChange={toggleDndSwitch} />;
    case 'SEPERATOR':
      return (
        <View testID="seperator">
          <ListSeperator />
        </View>
      );
    default:
      // Types not named above end up here, so an unfamiliar entry still gives a button. `allowed`
      // is constantly true, as this form does not work out `isAllowed` for its rows.
      return <MenuItemButton {...row} action={entry.action} onPress={() => onPress(entry, true)} />;
  }
}

interface RowProps {
  readonly icon?: string;
  readonly title: string;
}

function BaseMenuItem({ icon = '', title }: RowProps) {
  return (
    <>
      <FontIcon name={icon} size={24} color={Gray140} />
      <Text style={rowStyles.title} testID={`menu-item-${title}`}>
        {title}
      </Text>
    </>
  );
}

/**
 * `action` is optional because the sign-out row has none.
 */
interface MenuItemButtonProps extends RowProps, Partial<Pick<GlobalNavMenuItem, 'action'>> {
  readonly onPress: () => void;
}

/**
 * `getActionType` returns upper case, so "deeplink" from the server gets the mark too; without an
 * action it returns an empty text and no mark shows.
 */
export function MenuItemButton({ icon, title, action, onPress }: MenuItemButtonProps) {
  return (
    <PressArea style={rowStyles.row} onPress={onPress} testID={`touchable-menu-${title}`}>
      <BaseMenuItem icon={icon} title={title} />
      {getActionType({ action }) === 'DEEPLINK' && (
        <FontIcon
          name="deep-link"
          size={16}
          color={Blue100}
          style={styles.deepLink}
          testID={`deeplink-${title}`}
        />
      )}
    </PressArea>
  );
}

interface MenuItemSwitchProps extends RowProps {
  readonly value: boolean;
  readonly onValueChange: () => void;
}

// The browser's switch has a property of its own for the thumb while it is on.
const webThumb = Platform.OS === 'web' && { activeThumbColor: SecondaryColor };

/**
 * The switch keeps no state: its position follows `value`, so the parent has to change that after
 * `onValueChange`.
 */
function MenuItemSwitch({ icon, title, value, onValueChange }: MenuItemSwitchProps) {
  return (
    <View testID="toggle-switch-item" style={rowStyles.row}>
      <BaseMenuItem icon={icon} title={title} />
      <Switch
        testID="toggle-switch"
        {...webThumb}
        accessibilityLabel={title}
        value={value}
        trackColor={{ false: Gray100, true: PrimaryColor }}
        thumbColor={value ? SecondaryColor : Gray10}
        style={styles.switch}
        onValueChange={onValueChange}
      />
    </View>
  );
}

/**
 * The row puts a gap of 16 between its parts; the margin of -8 brings the mark to 8 from the
 * title. The automatic margin moves the switch to the row's far end.
 */
const styles = StyleSheet.create({
  deepLink: { marginLeft: -8 },
  switch: {
    marginLeft: 'auto',
    transform: [{ scale: 0.8 }],
    ...(Platform.OS === 'web' && { width: 52, height: 30 }),
  },
});
