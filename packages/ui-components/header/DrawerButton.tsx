/*
 * A header button that opens or closes the drawer around the current screen, with a label for
 * screen readers.
 */
import { DrawerActions, useNavigation } from '@react-navigation/native';
import { FontIcon } from '../components/FontIcon';
import { PressArea } from '../components/PressArea';
import { useTexts } from '../texts';
import type { HeaderButtonProps } from './types';

export function DrawerButton({ style, iconStyle, onPress }: HeaderButtonProps) {
  const t = useTexts();
  const navigation = useNavigation();

  // The toggle is dispatched before the caller's onPress runs, which keeps the order promised by
  // HeaderButtonProps.
  const toggleDrawer = () => {
    navigation.dispatch(DrawerActions.toggleDrawer());
    onPress?.();
  };

  return (
    <PressArea
      testID="DrawerButton"
      accessibilityLabel={t('labels.menu')}
      hitSlop={12}
      style={style}
      onPress={toggleDrawer}
    >
      <FontIcon name="menu" size={24} color="white" style={iconStyle} />
    </PressArea>
  );
}
