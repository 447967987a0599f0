import { Dropdown, RadioItemGroup, Subheader2 } from '@velmora/xnr-shared-components';
import { View } from 'react-native';
import { Constants } from '../constants';
import { type BclLabelType, BclLabelTypeConstants } from '../services/labelTypes';
import { CheckNumBadge } from './CheckNumBadge';
import { shared } from './styles';

interface Props {
  readonly dropdownOptions: readonly string[];
  readonly selectedLabelType?: string;
  readonly onSelectLabelType: (type: string) => void;
}

export function PrintLabelType({ dropdownOptions, selectedLabelType, onSelectLabelType }: Props) {
  return (
    <View style={shared.step}>
      <View style={shared.row}>
        <CheckNumBadge step={1} completed={Boolean(selectedLabelType)} />
        <Subheader2>{Constants.labelType}</Subheader2>
      </View>
      <Dropdown
        label={Constants.selectType}
        values={dropdownOptions}
        value={selectedLabelType}
        disabled={dropdownOptions.length <= 1}
        onSelect={onSelectLabelType}
      />
    </View>
  );
}

const MODES = [
  { id: BclLabelTypeConstants.newLabel, label: Constants.newLabel },
  { id: BclLabelTypeConstants.reprintLabel, label: Constants.reprintLabel },
];

interface ModeProps {
  readonly bclLabelType: BclLabelType;
  readonly onSelectBclType: (mode: BclLabelType) => void;
}

export const BackroomLabelRadioSelection = ({ bclLabelType, onSelectBclType }: ModeProps) => (
  <RadioItemGroup
    accessibilityLabel={Constants.newOrReprint}
    items={MODES}
    selectedId={bclLabelType}
    onSelect={onSelectBclType}
  />
);
