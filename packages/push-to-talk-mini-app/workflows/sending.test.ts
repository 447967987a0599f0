/*
 * Checks, through the running store and a faked directory answer, on which side of the limit the
 * late-shift warning appears, and that an empty schedule also warns.
 */
import { fakeServer } from '@velmora/platform/testing';
import { HOUR_MS } from '../shared/time';
import { VoiceMessagingActions, VoiceMessagingSelectors } from '../state/voiceMessaging';
import { dispatch, startWalkie, state, until, untilOnAir, walkieForEachTest } from '../testing/store';

walkieForEachTest();

test.each([
  [17.99, false],
  [18, true],
  [undefined, true],
])(
  'a recipient whose next shift starts %s hours later would miss the message: %s',
  async (hours, isMissed) => {
    await startWalkie();
    await untilOnAir();
    // Month 2 is March. So late in the evening, the UTC date is already 3 March in zones well west
    // of Greenwich, yet the request must carry the local day.
    const now = new Date(2027, 2, 2, 23, 30);
    const storeSchedule = hours ? [{ startTime: new Date(+now + hours * HOUR_MS).toISOString() }] : [];
    fakeServer.answer({ operation: 'getAssociateById' }, { data: { getAssociateById: { storeSchedule } } });

    dispatch(VoiceMessagingActions.checkSchedule('bokafor', now));

    // The warning is undefined until the check has finished, so waiting for any value covers
    // `false` as well.
    await until(() => VoiceMessagingSelectors.getDisplayWarning(state()) !== undefined);
    expect(VoiceMessagingSelectors.getDisplayWarning(state())).toBe(isMissed);
    expect(fakeServer.requests({ operation: 'getAssociateById' })[0]?.body).toMatchObject({
      variables: { storeId: '100', userId: 'bokafor', startDate: '2027-03-02', days: 1 },
    });
  },
);
