/*
 * Shows the switch that allows location checks on clocking, and keeps its value in the time
 * clock's state. That state records whether the checks are disabled, so the value is negated both
 * ways: the switch stands on while `disabled` is false, and turning it off dispatches true.
 */
import { useDispatch, useSelector } from '@velmora/global-store';
import { ClockAppActions, ClockAppSelectors } from '@velmora/time-clock-mini-app/data';
import { BaseTheme, ColorScale, deepMerge, ThemeProvider, ToggleItem } from '@velmora/xnr-shared-components';
import { useTexts } from '../texts';

/** In line with the fields above it. */
export const toggleItemTheme = deepMerge(BaseTheme.form, {
  form: {
    toggleItem: {
      default: {
        container: { paddingHorizontal: 0, paddingVertical: 6 },
        label: { color: ColorScale.black },
      },
    },
  },
});

export function GeoValidationSwitch() {
  const t = useTexts();
  const dispatch = useDispatch();
  const disabled = useSelector(ClockAppSelectors.getGeoValidationDisabled);
  return (
    <ThemeProvider theme={toggleItemTheme}>
      <ToggleItem
        testID="Toggle-GeoClk"
        value={!disabled}
        onValueChange={on => dispatch(ClockAppActions.setDisableGeoValidation(!on))}
      >
        {t('allowGeoClk')}
      </ToggleItem>
    </ThemeProvider>
  );
}
