/*
 * Shows the print sheet for one item, and a notice of how its job went. Separate hooks find the
 * label types on offer, keep the choices for the selected type, and send jobs and hold the latest
 * result. The choices decide which panel covers the main sheet and whether the print button is
 * enabled. A panel's button stores its choice and sends it in one go, while the main button prints
 * at once or first asks for what a backroom label still lacks.
 */
import type { TelemetryFields } from '@velmora/platform/telemetry';
import { useWhenUncovered } from '@velmora/xnr-shared-components/CoveredContext';
import { useEffect, useEffectEvent, useState } from 'react';
import {
  BclCasePackSelector,
  BottomSheet,
  OrderQty,
  PrintComponent,
  ReprintLabel,
  SelectModularLocations,
} from '../components';
import { CASE_PACK_ERROR, Constants } from '../constants';
import { BclLabelTypeConstants, LabelTypes, needsQuantity } from '../services/labelTypes';
import type { PrintOrder } from '../services/printJob';
import { fetchBclCasePackQty } from '../services/printService';
import { TelemetryConstants, telemetryService } from '../services/reporting';
import { type Choices, summarise } from './choices';
import { ResultNotice } from './ResultNotice';
import type { PrintProps } from './types';
import { useChoices } from './useChoices';
import { useLabelTypes } from './useLabelTypes';
import { usePrintJob } from './usePrintJob';

export function Print(hostProps: PrintProps) {
  // A host shows the sheet over the screen with the focus.
  const showPrintModal = useWhenUncovered(hostProps.showPrintModal ?? false);
  // The hooks get this adjusted flag, not the host's own, so that they agree with the sheet on
  // when it is shown.
  const props = { ...hostProps, showPrintModal };
  const { params, onPrintClose, reopenPrint, invokeCameraHandler, countryCode = '', siteId = '' } = props;
  const { gtin = '' } = params;
  const macAddress = props.printMacAddress ?? '';

  const { offered, isSeeking, retry } = useLabelTypes(props);
  const [picked, setPicked] = useState<string>();
  // A single type on offer is selected without a tap. Otherwise this is the user's pick, undefined
  // until there is one.
  const labelType = offered.length === 1 ? offered[0] : picked;
  const { choices, change, load, reset } = useChoices(props, labelType);
  const { result, send } = usePrintJob(props);
  const { locations, quantity, labelId } = choices;
  const { mapping, isPrompting, isComplete } = summarise(labelType, choices);

  const record = (name: string, fields?: TelemetryFields) =>
    telemetryService.event(name, { gtin, ...fields });

  function onClosed() {
    record(TelemetryConstants.PRINT_CLOSED);
    // A message left here would still show when the sheet opens again, and would keep a failure's
    // notice out of it.
    change({ errorMessage: undefined });
    onPrintClose();
  }

  // An effect event reads the current gtin without being a dependency, so a new item under an open
  // sheet records no second opening.
  const onOpened = useEffectEvent(() => record(TelemetryConstants.PRINT_OPENED));
  useEffect(() => {
    if (showPrintModal) onOpened();
  }, [showPrintModal]);

  function submit(latest?: Partial<PrintOrder>, casePacks?: ReturnType<typeof fetchBclCasePackQty>) {
    // Without a printer nothing is sent and nothing is reported, so a panel's button then only
    // stores the choice.
    if (!labelType || !macAddress) return;
    // `latest` comes last because a change shows only in the next render. If the panel confirms 4
    // while quantity is still 0 here, the order takes the 4 from `latest`. An explicit undefined
    // also wins, which is how a new case label drops the old labelId.
    const order = { labelType, macAddress, gtin, locations, quantity, labelId, ...latest };
    void send(order, casePacks);
  }

  /** A panel's button: with a printer it prints too. */
  function confirm(
    chosen: Partial<Pick<Choices, 'locations' | 'quantity' | 'labelId'>>,
    reported: TelemetryFields,
  ) {
    record(TelemetryConstants.LABEL_UPDATED, { labelType, ...reported });
    change({ ...chosen, panel: undefined });
    submit(chosen);
  }

  function printNewCaseLabel() {
    change({ labelId: undefined });
    // One request serves both calls below: load shows its outcome in the sheet, and send waits for
    // it before printing. The answer [12] prints with 12, while [6, 12] or an empty list opens the
    // panel and undefined shows the error.
    const casePacks = fetchBclCasePackQty(countryCode, siteId, gtin);
    void load(casePacks, options => {
      if (!options) change({ errorMessage: CASE_PACK_ERROR });
      else if (options.length !== 1) change({ casePackOptions: options, panel: 'casePack' });
    });
    submit({ labelId: undefined }, casePacks);
  }

  function onPrint() {
    // Only this type has the choice between a new label and a reprint, and a reprint needs its
    // label confirmed in a panel first.
    if (labelType !== LabelTypes.BACKROOMV2) submit();
    else if (choices.bclLabelType === BclLabelTypeConstants.reprintLabel) change({ panel: 'reprint' });
    else printNewCaseLabel();
  }

  function onBackFromPanel() {
    // The only type on offer stays selected: its list could not select it again.
    if (offered.length === 1) return change({ panel: undefined });
    // Without a type the main sheet offers the list again. useChoices would start over only in an
    // effect after the render, so reset closes the panel in this same update.
    setPicked(undefined);
    reset();
  }

  const panels = {
    locations: (
      <SelectModularLocations
        isLoading={false}
        modularLocationsList={choices.locationList}
        selectedModularLocations={locations}
        buttonText={macAddress ? Constants.print : Constants.continue}
        buttonClickHandler={ticked => confirm({ locations: ticked }, { modLocations: ticked.join(',') })}
      />
    ),
    quantity: (
      <OrderQty
        qty={quantity}
        onValueChanged={count => confirm({ quantity: count }, { quantity: count })}
        itemDescription={params.itemDescription}
        itemNumber={params.itemNumber}
        upc={gtin}
        imgUrl={params.imgUrl}
        macAddressAvailable={Boolean(macAddress)}
      />
    ),
    reprint: (
      <ReprintLabel
        labelId={labelId}
        buttonText={Constants.confirm}
        buttonClickHandler={label => confirm({ labelId: label }, { label })}
      />
    ),
    casePack: (
      <BclCasePackSelector
        bclCasePackQuantities={choices.casePackOptions}
        buttonText={Constants.confirm}
        buttonClickHandler={casePackQuantity => {
          // The quantity is now known, so no promise is passed and send has nothing to wait for.
          // It goes into this order only and is not kept in the choices.
          submit({ labelId: undefined, casePackQuantity });
          change({ panel: undefined });
        }}
      />
    ),
  };

  const showDetails =
    reopenPrint &&
    (() => {
      // A missing message is stored as '' and not as undefined, because isFailureInSheet tests for
      // undefined: the notice then gives way once its details are asked for.
      change({ errorMessage: result?.message ?? '' });
      reopenPrint();
    });

  // The spinner and any message of the choices take precedence over the notice.
  const isFailureInSheet =
    showPrintModal && result?.isPrinted === false && !choices.isLoading && choices.errorMessage === undefined;

  return (
    <>
      <BottomSheet
        title={Constants.title}
        visible={showPrintModal}
        childComponent={choices.panel && panels[choices.panel]}
        onClose={onPrintClose}
        onDismiss={onClosed}
        onHandleBackButton={onBackFromPanel}
      >
        {/* The open sheet would cover a failure's notice. A success in here would seem to be the next job's. */}
        {isFailureInSheet && <ResultNotice isPrinted={false} onDetails={showDetails} />}
        <PrintComponent
          labelTypes={offered}
          onRetryLabelTypes={retry}
          selectedLabelType={labelType}
          onSelectLabelType={type => {
            record(TelemetryConstants.LABEL_SELECTED, { labelType: type });
            setPicked(type);
          }}
          bclLabelType={choices.bclLabelType}
          onSelectBclType={bclLabelType => change({ bclLabelType })}
          dynamicLabelMappingVisible={mapping !== undefined}
          dynamicLabelMappingTextContent={mapping?.text}
          dynamicLabelMappingNum={mapping?.count}
          dynamicLabelMappingEditHandler={() =>
            change({ panel: needsQuantity(labelType) ? 'quantity' : 'locations' })
          }
          selectLocationPromptVisible={isPrompting}
          isLocationsError={choices.isLocationsError}
          errorMessage={choices.errorMessage}
          isLoading={choices.isLoading || isSeeking || props.isItemLoading === true}
          gtin={gtin}
          currentMacAddress={macAddress}
          setNewMacAddress={props.onMacAddressChange}
          scanButtonClickListener={
            invokeCameraHandler &&
            (() => {
              record(TelemetryConstants.MAC_SCANNED_BUTTON_CLICKED);
              invokeCameraHandler();
            })
          }
          isSubmitPrintButtonDisabled={!macAddress || !isComplete}
          onSubmitPrintHandler={onPrint}
        />
      </BottomSheet>
      {result && !showPrintModal && (
        <ResultNotice
          isPrinted={result.isPrinted}
          isFloating={props.showErrorToastModal}
          onDetails={showDetails}
        />
      )}
    </>
  );
}
