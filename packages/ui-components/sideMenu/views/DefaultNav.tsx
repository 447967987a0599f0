/*
 * Lays out the menu as one scrolling list: the configured entries first, then sign-out, an
 * optional component from the host and an optional developers link. Sign-out is a row of its own
 * rather than a configured entry, so it shows even when `menuList` is empty.
 */
import type { GlobalNavMenuItem } from '@velmora/config-components';
import { LinkButton } from '@velmora/xnr-shared-components/buttons';
import { Platform, ScrollView, StyleSheet, View } from 'react-native';
import type { GlobalNavigationProps } from '../types';
import { MenuItem, MenuItemButton, type MenuItemProps } from './MenuItem';

/**
 * `entry` is left out because the list supplies it row by row; the other row props pass through
 * `itemProps` unchanged.
 */
interface DefaultNavProps
  extends Omit<MenuItemProps, 'entry'>,
    Pick<
      GlobalNavigationProps,
      | 'onSignOut'
      | 'signOutText'
      | 'updateComponent'
      | 'enableDevelopersOption'
      | 'developersText'
      | 'onDevelopersOptionClick'
    > {
  readonly menuList: readonly GlobalNavMenuItem[];
}

// Rendered as a component, so that the hooks of the function are its own.
const renderUpdateComponent = (Update: DefaultNavProps['updateComponent']) =>
  typeof Update === 'function' ? <Update /> : Update;

/**
 * The default texts stand in for an undefined prop, not for an empty string.
 */
export function DefaultNav({
  menuList,
  onSignOut,
  signOutText = 'Sign out',
  updateComponent,
  enableDevelopersOption,
  developersText = 'Developers',
  onDevelopersOptionClick,
  ...itemProps
}: DefaultNavProps) {
  return (
    <ScrollView alwaysBounceVertical={false} contentContainerStyle={styles.list}>
      {menuList.map((entry, index) => (
        <MenuItem key={index} entry={entry} {...itemProps} />
      ))}
      <MenuItemButton icon="sign-out" title={signOutText} onPress={onSignOut} />
      {renderUpdateComponent(updateComponent)}
      {enableDevelopersOption && (
        <View style={styles.developers}>
          <LinkButton small onPress={() => onDevelopersOptionClick?.()} testID="developer-option">
            {developersText}
          </LinkButton>
        </View>
      )}
    </ScrollView>
  );
}

/**
 * `flexGrow` stretches a short list to the full height, which gives the automatic top margin the
 * room to push the developers link to the bottom.
 */
const styles = StyleSheet.create({
  list: { flexGrow: 1, paddingTop: 8 },
  developers: {
    flexDirection: 'row',
    marginTop: 'auto',
    marginBottom: Platform.OS === 'ios' ? 90 : 110,
    paddingTop: 16,
    paddingHorizontal: 16,
  },
});
