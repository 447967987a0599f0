/*
 * Connects the shared data saver card to the store, so that it redraws when the selected option
 * changes, and sends its press to the cellular settings.
 */
import { useSelector } from '@velmora/global-store';
import { getCellularSaverOptValue, navigateToCellularScreen } from '@velmora/settings-mini-app';
import { DataSaverCard } from '@velmora/ui-components/dataSaverCard';
import type { StyleProp, ViewStyle } from 'react-native';

export function DataSaverWidget({ style }: { readonly style?: StyleProp<ViewStyle> }) {
  const dataSaver = useSelector(getCellularSaverOptValue);
  return <DataSaverCard style={style} dataSaver={dataSaver} handleDataSettings={navigateToCellularScreen} />;
}
