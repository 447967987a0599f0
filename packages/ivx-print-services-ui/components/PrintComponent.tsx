/*
 * Lays out the print form: messages on top, then the label type with its options, the printer, and
 * the print button. It keeps no state of its own; choices arrive as props and changes leave
 * through the handlers. The label type steers most of what appears, as it decides on the prompt
 * and on the new-or-reprint choice.
 */
import { FontIcon } from '@velmora/ui-components';
import {
  Divider,
  LinkButton,
  MessageError,
  MessageWarning,
  PrimaryButton,
  Spinner,
} from '@velmora/xnr-shared-components';
import { StyleSheet, View } from 'react-native';
import { Colors, Constants } from '../constants';
import { type BclLabelType, LabelTypes, needsLocations, needsQuantity } from '../services/labelTypes';
import { DynamicLabelMapping } from './DynamicLabelMapping';
import { MacAddress, type MacAddressProps } from './MacAddress';
import { BackroomLabelRadioSelection, PrintLabelType } from './PrintLabelType';
import { shared } from './styles';
import { mapPrintError } from './validation';

interface Props extends MacAddressProps {
  readonly labelTypes?: readonly string[];
  /** Given when the store's label types could not be found. */
  readonly onRetryLabelTypes?: () => void;
  readonly selectedLabelType?: string;
  readonly onSelectLabelType?: (type: string) => void;
  /**
   * Used only while the selected type is BACKROOMV2, as the choice is not drawn for other types.
   */
  readonly bclLabelType?: BclLabelType;
  readonly onSelectBclType?: (mode: BclLabelType) => void;
  /** The row under the type list that sums up the locations or the quantity. */
  readonly dynamicLabelMappingVisible?: boolean;
  readonly dynamicLabelMappingTextContent?: string;
  readonly dynamicLabelMappingNum?: number | string;
  readonly dynamicLabelMappingEditHandler?: () => void;
  /** Asks for what the selected type still needs. */
  readonly selectLocationPromptVisible?: boolean;
  readonly isLocationsError?: boolean;
  /** Shown whenever it is set, also when empty. */
  readonly errorMessage?: string;
  readonly isLoading?: boolean;
  /**
   * Disabled unless the owner says otherwise, so a form that gets no word on it cannot print.
   */
  readonly isSubmitPrintButtonDisabled?: boolean;
  readonly onSubmitPrintHandler?: () => void;
}

/**
 * One element, created when the module loads and used by both error messages.
 */
const errorIcon = <FontIcon name="warning-circle" size={16} color={Colors.errorIcon} />;

/**
 * Quantity is tested first, so it wins for a type that needs both. A failed search for locations
 * matters only to a type that needs them: "Produce" then gets the error text, "React" gets no
 * prompt at all.
 */
function promptFor(labelType?: string, isLocationsError = false) {
  if (needsQuantity(labelType)) return Constants.quantityPrompt;
  if (!needsLocations(labelType)) return undefined;
  return isLocationsError ? Constants.locationsError : Constants.locationsPrompt;
}

/**
 * What is not named here is collected in "printer" and handed on to MacAddress, so a new prop of
 * that component passes through without a change here. A new prop of this form must be named, or
 * it ends up there, too.
 */
export function PrintComponent({
  labelTypes,
  onRetryLabelTypes,
  selectedLabelType,
  onSelectLabelType,
  bclLabelType,
  onSelectBclType,
  dynamicLabelMappingVisible = false,
  dynamicLabelMappingTextContent,
  dynamicLabelMappingNum,
  dynamicLabelMappingEditHandler,
  selectLocationPromptVisible = false,
  isLocationsError,
  errorMessage,
  isLoading = false,
  isSubmitPrintButtonDisabled = true,
  onSubmitPrintHandler,
  ...printer
}: Props) {
  // The spinner replaces the whole form, so its parts are unmounted and lose their plain component
  // state. The new-or-reprint choice, for one, starts again from bclLabelType afterwards.
  if (isLoading) return <Spinner style={styles.spinner} />;
  // May be false, undefined or a text; only a text that is not empty draws the warning.
  const prompt = selectLocationPromptVisible && promptFor(selectedLabelType, isLocationsError);

  return (
    <View style={shared.panel}>
      {errorMessage !== undefined && (
        <MessageError icon={errorIcon}>{mapPrintError(errorMessage)}</MessageError>
      )}
      {onRetryLabelTypes && (
        <MessageError
          icon={errorIcon}
          action={
            <LinkButton small onPress={onRetryLabelTypes}>
              {Constants.tryAgain}
            </LinkButton>
          }
        >
          {Constants.noLabelTypes}
        </MessageError>
      )}
      {prompt ? <MessageWarning>{prompt}</MessageWarning> : null}
      <PrintLabelType
        completed={Boolean(selectedLabelType)}
        dropdownOptions={labelTypes}
        selectedLabelType={selectedLabelType}
        onSelectLabelType={onSelectLabelType}
      />
      {selectedLabelType === LabelTypes.BACKROOMV2 && (
        <BackroomLabelRadioSelection bclLabelType={bclLabelType} onSelectBclType={onSelectBclType} />
      )}
      {dynamicLabelMappingVisible && (
        <DynamicLabelMapping
          contentText={dynamicLabelMappingTextContent}
          contentNum={dynamicLabelMappingNum}
          buttonClickHandler={dynamicLabelMappingEditHandler}
        />
      )}
      <Divider />
      <MacAddress {...printer} />
      <PrimaryButton block disabled={isSubmitPrintButtonDisabled} onPress={onSubmitPrintHandler}>
        {Constants.print}
      </PrimaryButton>
    </View>
  );
}

const styles = StyleSheet.create({ spinner: { alignSelf: 'center', marginVertical: 96 } });
