import { useDispatch, useSelector } from '@velmora/global-store';
import { ClockAppActions, ClockAppSelectors } from '@velmora/time-clock-mini-app/data';
import { ToggleItem } from '@velmora/xnr-shared-components';
import { StyleSheet } from 'react-native';
import { useTexts } from '../texts';

export function GeoValidationSwitch() {
  const t = useTexts();
  const dispatch = useDispatch();
  const disabled = useSelector(ClockAppSelectors.getGeoValidationDisabled);
  return (
    <ToggleItem
      testID="Toggle-GeoClk"
      value={!disabled}
      onValueChange={on => dispatch(ClockAppActions.setDisableGeoValidation(!on))}
      style={styles.flush}
    >
      {t('allowGeoClk')}
    </ToggleItem>
  );
}

const styles = StyleSheet.create({
  flush: { paddingHorizontal: 0, paddingVertical: 6 },
});
