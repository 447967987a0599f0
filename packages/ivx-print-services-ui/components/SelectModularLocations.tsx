/*
 * Lets someone tick the locations to print labels for. The panel draws the list once the locations
 * are loaded, and keeps a copy of the ticks for its button. The list owns the checkboxes and
 * reports its ticks upwards, first when it is mounted and then after each change.
 */
import { Body, CheckboxItem, Headline, PrimaryButton } from '@velmora/xnr-shared-components';
import { useEffect, useEffectEvent, useState } from 'react';
import { ScrollView, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Constants } from '../constants';
import type { ModularLocation } from '../services/labelTypes';
import { useKeptState } from './keptState';
import { shared } from './styles';

/**
 * A location may be a text or a number and is compared strictly, so 3 and "3" are different ones.
 */
type Locations = readonly ModularLocation[];

interface ListProps {
  readonly optionArray?: Locations;
  /** Those that are ticked at first. */
  readonly selectedItems?: Locations;
  /** With the ticked ones, in the order of the options: at first, and after each change. */
  readonly getSelectedlist?: (ticked: Locations) => void;
  readonly checkboxItemStyle?: StyleProp<ViewStyle>;
}

/**
 * Its options double as React keys, so none may occur twice. Options and ticks are read into state
 * at mounting, so the options should be there by then.
 */
export function CheckboxList({
  optionArray = [],
  selectedItems = [],
  getSelectedlist,
  checkboxItemStyle,
}: ListProps) {
  // Filtering the options, not the selected items, gives the order of the options and drops a
  // selected location that is no longer offered.
  const [ticked, setTicked] = useState(() => optionArray.filter(option => selectedItems.includes(option)));
  // Without the first test an empty list would start as all ticked, since 0 equals 0.
  const [isAll, setAll] = useState(ticked.length > 0 && ticked.length === optionArray.length);

  // An effect event lets the effect call the latest handler without naming it as a dependency,
  // which would report again whenever the handler changed.
  const report = useEffectEvent(() => getSelectedlist?.(ticked));
  useEffect(() => report(), []);

  // Walks through the options anew for each change, so the order of ticking does not matter: 3 and
  // then "A1" gives "A1", 3.
  function tick(isTicked: (option: ModularLocation) => boolean) {
    const next = optionArray.filter(isTicked);
    setTicked(next);
    if (next.length > 0) setAll(next.length === optionArray.length);
    getSelectedlist?.(next);
  }

  return (
    <>
      <CheckboxItem
        style={checkboxItemStyle}
        label={Constants.allLocations}
        value={isAll}
        onChange={all => {
          setAll(all);
          tick(() => all);
        }}
      />
      {optionArray.map(option => (
        <CheckboxItem
          key={option}
          style={checkboxItemStyle}
          label={String(option)}
          value={ticked.includes(option)}
          onChange={isTicked => tick(other => (other === option ? isTicked : ticked.includes(other)))}
        />
      ))}
    </>
  );
}

interface Props {
  /** Only the title shows. */
  readonly isLoading?: boolean;
  readonly modularLocationsList?: Locations;
  /** Those that are ticked at first. */
  readonly selectedModularLocations?: Locations;
  readonly buttonText?: string;
  readonly buttonClickHandler?: (locations: Locations) => void;
}

export function SelectModularLocations({
  isLoading = true,
  modularLocationsList = [],
  selectedModularLocations = [],
  buttonText = Constants.continue,
  buttonClickHandler,
}: Props) {
  // Passed down as the first ticks of the list, whose report then replaces it. That removes
  // locations that are not on offer before the button can send them.
  const [ticked, setTicked] = useKeptState('locations', selectedModularLocations);
  // The list is mounted only after loading, when its options are known. An empty result shows a
  // message and no button.
  return (
    <View style={shared.panel}>
      <Headline style={shared.panelTitle}>{Constants.locationsTitle}</Headline>
      {!isLoading && modularLocationsList.length === 0 && (
        <Body style={[shared.centred, styles.list]}>{Constants.noLocations}</Body>
      )}
      {!isLoading && modularLocationsList.length > 0 && (
        <>
          <ScrollView nestedScrollEnabled style={styles.list}>
            <CheckboxList
              optionArray={modularLocationsList}
              selectedItems={ticked}
              getSelectedlist={setTicked}
            />
          </ScrollView>
          <PrimaryButton block disabled={ticked.length === 0} onPress={() => buttonClickHandler?.(ticked)}>
            {buttonText}
          </PrimaryButton>
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ list: { minHeight: 200, maxHeight: 500 } });
