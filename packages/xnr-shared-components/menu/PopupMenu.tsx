/*
 * Opens a menu next to the element that was pressed. A press measures the trigger in the window,
 * and only then is the menu shown, placed by placeMenu from that measure and the screen size.
 * Choosing an item notes it and closes the menu; its onSelect runs later, when the window reports
 * that it is gone.
 */
import { measureInWindow } from '@velmora/platform/window';
import { useRef, useState } from 'react';
import { ScrollView, useWindowDimensions, type View } from 'react-native';
import { OptionRow } from '../form/OptionRow';
import { Backdrop } from '../sheets/Backdrop';
import { ModalWindow } from '../sheets/ModalWindow';
import { composed } from '../surfaces/theme';
import { useTheme } from '../theme/ThemeProvider';
import { Touchable, type TouchableProps } from '../touch/Touchable';
import { type Anchor, placeMenu } from './placeMenu';

export interface MenuItem {
  /**
   * Also the row's key, so two items of one menu must not have the same text.
   */
  readonly text: string;
  /** Called once the menu is gone, so a sheet or picker may open from it. */
  readonly onSelect: () => void;
  readonly disabled?: boolean;
}

export interface PopupMenuProps extends Omit<TouchableProps, 'onPress' | 'ref'> {
  readonly items: readonly MenuItem[];
}

/** Makes its children a button that opens a menu beside them. "Back" and a tap outside close it. */
export function PopupMenu({ items, ...trigger }: PopupMenuProps) {
  const theme = useTheme(composed, 'layout.menu.default');
  const screen = useWindowDimensions();
  const triggerRef = useRef<View>(null);
  // The item to run after closing; undefined if the menu is closed without a choice. A ref will
  // do, as nothing on the screen depends on it.
  const chosen = useRef<MenuItem>(undefined);
  // Unset until the first opening, and kept after closing: the window must stay mounted to finish
  // and call onDismiss.
  const [anchor, setAnchor] = useState<Anchor>();
  const [visible, setVisible] = useState(false);

  // Measured at each press, since the trigger may have moved with a scroll or a turn of the
  // screen.
  const open = () =>
    measureInWindow(triggerRef.current, (x, y, width, height) => {
      // Otherwise a tap outside would run the item chosen the time before.
      chosen.current = undefined;
      setAnchor({ x, y, width, height });
      setVisible(true);
    });
  const close = () => setVisible(false);

  return (
    <>
      <Touchable {...trigger} ref={triggerRef} aria-expanded={visible} onPress={open} />
      {anchor ? (
        <ModalWindow
          visible={visible}
          transparent
          accessibilityLabel={trigger.accessibilityLabel}
          onRequestClose={close}
          onDismiss={() => chosen.current?.onSelect()}
        >
          <Backdrop testID={trigger.testID && `${trigger.testID}-backdrop`} onPress={close} />
          <ScrollView
            accessibilityRole="menu"
            alwaysBounceVertical={false}
            onAccessibilityEscape={close}
            style={[theme.part('container'), placeMenu(anchor, screen)]}
          >
            {items.map(item => (
              <OptionRow
                key={item.text}
                accessibilityRole="menuitem"
                disabled={item.disabled}
                onPress={() => {
                  // Noted before closing, so that onDismiss finds it.
                  chosen.current = item;
                  close();
                }}
              >
                {item.text}
              </OptionRow>
            ))}
          </ScrollView>
        </ModalWindow>
      ) : null}
    </>
  );
}
