/*
 * Offers two choices for a label: its type from a dropdown, and whether a backroom label is new or
 * a reprint. The dropdown keeps nothing here and shows what its owner selected. The radio group
 * holds its own choice, reports each pick, and gives way when its owner's value changes.
 */
import { Dropdown, RadioItemGroup, Subheader2 } from '@velmora/xnr-shared-components';
import { useState } from 'react';
import { View } from 'react-native';
import { Constants } from '../constants';
import { type BclLabelType, BclLabelTypeConstants } from '../services/labelTypes';
import { CheckNumBadge } from './CheckNumBadge';
import { shared } from './styles';

interface Props {
  /** Of the badge. */
  readonly size?: number;
  /**
   * Left out, it reaches the badge as undefined, so the badge's own default of 1 applies.
   */
  readonly step?: number;
  readonly completed?: boolean;
  readonly dropdownOptions?: readonly string[];
  readonly selectedLabelType?: string;
  readonly onSelectLabelType?: (type: string) => void;
}

export function PrintLabelType({
  size,
  step,
  completed,
  dropdownOptions = [],
  selectedLabelType,
  onSelectLabelType,
}: Props) {
  // With one type or none there is nothing to choose, so the dropdown is disabled.
  return (
    <View style={shared.step}>
      <View style={shared.row}>
        <CheckNumBadge size={size} step={step} completed={completed} />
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
  /** What it starts with. When its owner changes this, it follows. */
  readonly bclLabelType?: BclLabelType;
  readonly onSelectBclType?: (mode: BclLabelType) => void;
}

export function BackroomLabelRadioSelection({
  bclLabelType = BclLabelTypeConstants.newLabel,
  onSelectBclType,
}: ModeProps) {
  const [mode, setMode] = useState(bclLabelType);
  // The owner's value as last seen, kept apart from the choice so that a pick is not mistaken for
  // a change by the owner.
  const [followed, setFollowed] = useState(bclLabelType);
  // Setting state while rendering makes React render again at once, before the old choice is
  // shown. The comparison ends that loop, because both values are equal the second time. If the
  // owner stays at "new" while "reprint" is picked, the pick stands.
  if (followed !== bclLabelType) {
    setFollowed(bclLabelType);
    setMode(bclLabelType);
  }

  return (
    <RadioItemGroup
      accessibilityLabel={Constants.newOrReprint}
      items={MODES}
      selectedId={mode}
      onSelect={picked => {
        setMode(picked);
        onSelectBclType?.(picked);
      }}
    />
  );
}
