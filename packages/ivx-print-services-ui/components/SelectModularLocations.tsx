import { Body, CheckboxItem, Headline, PrimaryButton } from '@velmora/xnr-shared-components';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Constants } from '../constants';
import type { ModularLocation } from '../services/labelTypes';
import { shared } from './styles';

type Locations = readonly ModularLocation[];

interface ListProps {
  readonly optionArray: Locations;
  readonly selectedItems: Locations;
  /** With the ticked ones, in the order of the options. */
  readonly getSelectedlist: (ticked: Locations) => void;
}

function CheckboxList({ optionArray, selectedItems, getSelectedlist }: ListProps) {
  const isTicked = (option: ModularLocation) => selectedItems.includes(option);
  return (
    <>
      <CheckboxItem
        label={Constants.allLocations}
        value={optionArray.every(isTicked)}
        onChange={all => getSelectedlist(all ? optionArray : [])}
      />
      {optionArray.map(option => (
        <CheckboxItem
          key={option}
          label={String(option)}
          value={isTicked(option)}
          onChange={ticked =>
            getSelectedlist(optionArray.filter(other => (other === option ? ticked : isTicked(other))))
          }
        />
      ))}
    </>
  );
}

interface Props {
  readonly modularLocationsList?: Locations;
  readonly selectedModularLocations?: Locations;
  readonly onSelect: (locations: Locations) => void;
  readonly buttonText: string;
  readonly buttonClickHandler: () => void;
}

export function SelectModularLocations({
  modularLocationsList = [],
  selectedModularLocations = [],
  onSelect,
  buttonText,
  buttonClickHandler,
}: Props) {
  return (
    <View style={shared.panel}>
      <Headline style={shared.panelTitle}>{Constants.locationsTitle}</Headline>
      {modularLocationsList.length === 0 ? (
        <Body style={[shared.centred, styles.list]}>{Constants.noLocations}</Body>
      ) : (
        <>
          <ScrollView nestedScrollEnabled style={styles.list}>
            <CheckboxList
              optionArray={modularLocationsList}
              selectedItems={selectedModularLocations}
              getSelectedlist={onSelect}
            />
          </ScrollView>
          <PrimaryButton block disabled={selectedModularLocations.length === 0} onPress={buttonClickHandler}>
            {buttonText}
          </PrimaryButton>
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ list: { minHeight: 200, maxHeight: 500 } });
