/*
 * Reads two alert lists and their two switches from the store, and draws a card for each list that
 * is switched on and not empty. The cards do not depend on each other, so both, one or neither may
 * appear.
 */
import { useSelector } from '@velmora/global-store';
import { FontIcon } from '@velmora/ui-components';
import { TEXTS } from '../../constants/texts';
import { AlertsCard, Colors } from '../../kit';
import { alertExpandablesSelector, itemAttributeAlertsSelector } from '../../state/selectors';
import { appConfigSelector } from '../../state/shellSelectors';

/** The cards "Alerts" and "Item Disposal", each only when it has something to say. */
export function ItemAlerts() {
  const { enableAlerts, enableItemAttributes } = useSelector(appConfigSelector);
  const alerts = useSelector(alertExpandablesSelector);
  const attributes = useSelector(itemAttributeAlertsSelector);
  // The lengths are compared with 0 because a bare length of 0 would itself be rendered, and React
  // Native accepts no number outside a Text.
  return (
    <>
      {enableAlerts && alerts.length > 0 && (
        <AlertsCard
          title={`${TEXTS.ALERTS} (${alerts.length})`}
          data={alerts}
          leftIndicator
          leftIcon={<FontIcon name="bell" color={Colors.blackText} />}
        />
      )}
      {enableItemAttributes && attributes.length > 0 && (
        <AlertsCard
          title={TEXTS.ITEM_DISPOSAL}
          data={attributes}
          leftIndicator
          leftIcon={<FontIcon name="trash" color={Colors.blackText} />}
        />
      )}
    </>
  );
}
