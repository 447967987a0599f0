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
  readonly text: string;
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
  const [anchor, setAnchor] = useState<Anchor>();
  const open = () =>
    triggerRef.current?.measureInWindow((x, y, width, height) => setAnchor({ x, y, width, height }));
  const close = () => setAnchor(undefined);

  return (
    <>
      <Touchable {...trigger} ref={triggerRef} aria-expanded={Boolean(anchor)} onPress={open} />
      {anchor ? (
        <ModalWindow
          transparent
          statusBarTranslucent
          accessibilityLabel={trigger.accessibilityLabel}
          onRequestClose={close}
        >
          <Backdrop testID={trigger.testID} onPress={close} />
          <ScrollView
            accessibilityRole="menu"
            alwaysBounceVertical={false}
            onAccessibilityEscape={close}
            style={[theme.part('container'), placeMenu(anchor, screen)]}
          >
            {items.map(({ text, onSelect, disabled }) => (
              <OptionRow
                key={text}
                accessibilityRole="menuitem"
                disabled={disabled}
                onPress={() => {
                  close();
                  onSelect();
                }}
              >
                {text}
              </OptionRow>
            ))}
          </ScrollView>
        </ModalWindow>
      ) : null}
    </>
  );
}
