/*
 * Keeps the choices for the selected label type and item in one state object. A new type or item
 * resets them, then opens the quantity panel or fetches the locations if the type needs it. Each
 * load and each reset starts a new question on one shared guard, so a late answer to an earlier
 * one is dropped. Further effects copy later changes of the host's props into the choices.
 */
import { latestOnly } from '@velmora/global-store';
import { useEffect, useEffectEvent, useState } from 'react';
import { BclLabelTypeConstants, needsLocations, needsQuantity } from '../services/labelTypes';
import { fetchModSections } from '../services/printService';
import { TelemetryConstants, telemetryService } from '../services/reporting';
import { type Choices, freshChoices } from './choices';
import type { PrintProps } from './types';

/** The choices for the selected label type. They start afresh with each type and each item. */
export function useChoices(
  { params, showPrintModal, countryCode = '', siteId = '' }: PrintProps,
  labelType?: string,
) {
  const { gtin = '', modLocation, backroomCaseLabelId } = params;
  const [choices, setChoices] = useState(() => freshChoices(params));
  const [startQuestion] = useState(latestOnly);

  // Merging into the current state lets several changes in a row add up instead of overwriting
  // each other.
  const change = (fields: Partial<Choices>) => setChoices(current => ({ ...current, ...fields }));

  /** Shows the spinner while it waits. An answer for an earlier type or item is dropped. */
  async function load<Answer>(request: Promise<Answer>, onAnswer: (answer: Answer) => void) {
    const { isLatest } = startQuestion();
    change({ isLoading: true, errorMessage: undefined });
    const answer = await request;
    if (!isLatest()) return;
    change({ isLoading: false });
    onAnswer(answer);
  }

  function reset() {
    // Nobody uses this question: it only outdates a pending load, whose spinner the fresh choices
    // then clear.
    startQuestion();
    setChoices(freshChoices(params));
  }

  const prepare = useEffectEvent((type: string | undefined, code: string) => {
    reset();
    // The reset has already taken over the host's location, so there is nothing to look up.
    if (!code || modLocation) return;
    if (needsQuantity(type) && showPrintModal) change({ panel: 'quantity' });
    if (!needsLocations(type)) return;
    void load(fetchModSections(countryCode, siteId, code), locationList => {
      change({ locationList, isLocationsError: !locationList });
      // A single location leaves nothing to choose, so it is selected and recorded as if it had
      // been ticked.
      if (locationList?.length !== 1) return;
      change({ locations: locationList });
      telemetryService.event(TelemetryConstants.LABEL_UPDATED, {
        gtin: code,
        labelType: type,
        modLocations: locationList.join(','),
      });
    });
  });

  useEffect(() => {
    prepare(labelType, gtin);
    return () => void startQuestion();
  }, [labelType, gtin, startQuestion]);

  const follow = useEffectEvent(change);
  useEffect(() => {
    if (modLocation) follow({ locations: [modLocation] });
  }, [modLocation]);
  useEffect(() => follow({ labelId: backroomCaseLabelId }), [backroomCaseLabelId]);
  useEffect(() => {
    if (showPrintModal) follow({ bclLabelType: BclLabelTypeConstants.newLabel });
  }, [showPrintModal]);

  return { choices, change, load, reset };
}
