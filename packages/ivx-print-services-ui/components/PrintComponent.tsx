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
import { type BclLabelType, LabelTypes } from '../services/labelTypes';
import { DynamicLabelMapping } from './DynamicLabelMapping';
import { MacAddress, type MacAddressProps } from './MacAddress';
import { BackroomLabelRadioSelection, PrintLabelType } from './PrintLabelType';
import { shared } from './styles';
import { mapPrintError } from './validation';

interface Props extends MacAddressProps {
  readonly labelTypes: readonly string[];
  /** Given when the store's label types could not be found. */
  readonly onRetryLabelTypes?: () => void;
  readonly selectedLabelType?: string;
  readonly onSelectLabelType: (type: string) => void;
  readonly bclLabelType: BclLabelType;
  readonly onSelectBclType: (mode: BclLabelType) => void;
  /** The row under the type list that sums up the locations or the quantity. */
  readonly mapping?: { readonly contentText: string; readonly contentNum: number };
  readonly dynamicLabelMappingEditHandler: () => void;
  readonly prompt?: string;
  /** Shown whenever it is set, also when empty. */
  readonly errorMessage?: string;
  readonly isLoading: boolean;
  readonly isSubmitPrintButtonDisabled: boolean;
  readonly onSubmitPrintHandler: () => void;
}

const errorIcon = <FontIcon name="warning-circle" size={16} color={Colors.errorIcon} />;

export function PrintComponent(props: Props) {
  const { errorMessage, prompt, selectedLabelType, mapping, onRetryLabelTypes } = props;
  if (props.isLoading) return <Spinner style={styles.spinner} />;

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
        dropdownOptions={props.labelTypes}
        selectedLabelType={selectedLabelType}
        onSelectLabelType={props.onSelectLabelType}
      />
      {selectedLabelType === LabelTypes.BACKROOMV2 && (
        <BackroomLabelRadioSelection
          bclLabelType={props.bclLabelType}
          onSelectBclType={props.onSelectBclType}
        />
      )}
      {mapping && (
        <DynamicLabelMapping {...mapping} buttonClickHandler={props.dynamicLabelMappingEditHandler} />
      )}
      <Divider />
      <MacAddress
        gtin={props.gtin}
        currentMacAddress={props.currentMacAddress}
        setNewMacAddress={props.setNewMacAddress}
        typedMacAddress={props.typedMacAddress}
        setTypedMacAddress={props.setTypedMacAddress}
        scanButtonClickListener={props.scanButtonClickListener}
      />
      <PrimaryButton block disabled={props.isSubmitPrintButtonDisabled} onPress={props.onSubmitPrintHandler}>
        {Constants.print}
      </PrimaryButton>
    </View>
  );
}

const styles = StyleSheet.create({ spinner: { alignSelf: 'center', marginVertical: 96 } });
