/*
 * Draws a search button that opens the `PttSearchScreen` route. Its spoken label comes from the
 * two languages given here, not from the mini app's own texts.
 */
import { navigate } from '@velmora/shared-navigation';
import { getValueForLanguage, useLanguage } from '@velmora/texts';
import { FontIcon } from '@velmora/ui-components';
import { Touchable } from '@velmora/xnr-shared-components';

const LABEL = { 'en-US': 'Search', 'es-MX': 'Buscar' };

export function HeaderSearchIcon() {
  const label = getValueForLanguage(LABEL, useLanguage());
  return (
    <Touchable aria-label={label} onPress={() => navigate('PttSearchScreen')} hitSlop={12}>
      <FontIcon name="search" size={24} color="white" />
    </Touchable>
  );
}
