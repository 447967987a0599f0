import { Body, CheckboxItem, Headline, PrimaryButton } from '@velmora/xnr-shared-components';
import { ScrollView, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Constants } from '../constants';
import type { ModularLocation } from '../services/labelTypes';
import { shared } from './styles';

type Locations = readonly ModularLocation[];

interface ListProps {
  readonly optionArray?: Locations;
  readonly selectedItems?: Locations;
  /** With the ticked ones, in the order of the options. */
  readonly getSelectedlist: (ticked: Locations) => void;
  readonly checkboxItemStyle?: StyleProp<ViewStyle>;
}

export function CheckboxList({
  optionArray = [],
  selectedItems = [],
  getSelectedlist,
  checkboxItemStyle,
}: ListProps) {
  const isTicked = (option: ModularLocation) => selectedItems.includes(option);
  return (
    <>
      <CheckboxItem
        style={checkboxItemStyle}
        label={Constants.allLocations}
        value={optionArray.every(isTicked)}
        onChange={all => getSelectedlist(all ? optionArray : [])}
      />
      {optionArray.map(option => (
        <CheckboxItem
          key={option}
          style={checkboxItemStyle}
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
  /** Only the title shows. */
  readonly isLoading?: boolean;
  readonly modularLocationsList?: Locations;
  readonly selectedModularLocations?: Locations;
  readonly onSelect: (locations: Locations) => void;
  readonly buttonText?: string;
  readonly buttonClickHandler: () => void;
}

export function SelectModularLocations({
  isLoading = true,
  modularLocationsList = [],
  selectedModularLocations = [],
  onSelect,
  buttonText = Constants.continue,
  buttonClickHandler,
}: Props) {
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
