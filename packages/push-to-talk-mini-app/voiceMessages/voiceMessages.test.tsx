/*
 * Drives the whole walkie-talkie through its screens, with fakes for the server, the device, its
 * files and the engine. The first group covers recording and sending, including failures, closed
 * sheets, clock-out and sign-out; then come the badge and the page of received messages. Tests
 * often hold a server answer open, change the situation, and then let the answer in.
 */
import { act, configure, fireEvent, screen, within } from '@testing-library/react-native';
import { ssoActionCreators } from '@velmora/global-store';
import { getSendings } from '@velmora/global-store/outbox';
import { fakeDevice, fakeFiles, fakeServer, fakeWalkieTalkie } from '@velmora/platform/testing';
import { goBack, navigate } from '@velmora/shared-navigation';
import { signInAs } from '@velmora/ui-components/testing';
import { Button, Platform } from 'react-native';
import { Hooks } from '../index';
import { ToastNotificationsSelectors } from '../state/toastNotifications';
import { VoiceMessagingActions } from '../state/voiceMessaging';
import {
  aColleague,
  aMessage,
  answer,
  dispatch,
  emit,
  enveloped,
  refuse,
  renderWalkie,
  serveRoster,
  state,
  until,
  untilOnAir,
  walkieForEachTest,
} from '../testing/store';

// Lets the findBy queries and other waits go on for up to 30 seconds before they fail.
configure({ asyncUtilTimeout: 30_000 });
walkieForEachTest();

beforeEach(() => {
  // Marks the introductions as seen, so that a press on "Leave message" leads straight to the
  // recorder.
  for (const key of ['pttOnboarding', 'pttSpotlight', 'pttVmOnboarding'])
    fakeDevice.storage.set(`${key}HasBeenDisplayed`, 'true');
  // Both colleagues are offline. Ben is the one recorded for; Cruz is the one whose sheet is
  // opened afterwards, to see whether anything of Ben's message leaks into it.
  const away = { imPresence: { status: 'Offline' } };
  serveRoster(aColleague('bokafor', 'Ben Okafor', away), aColleague('cdiaz', 'Cruz Diaz', away));
});

const press = async (name: string | RegExp) => fireEvent.press(await screen.findByRole('button', { name }));
/**
 * Counts uploads by method, because downloads of received sounds use the same address.
 */
const uploads = () => fakeServer.requests({ url: '/azure/', method: 'PUT' });
const creations = () => fakeServer.requests({ operation: 'createVoiceMessage' });

describe('leaving a message', () => {
  // Returns once the label has changed, which means the store knows of the recording; a release
  // before that would test something else.
  async function holdForBen() {
    await press('Leave message: Ben Okafor');
    fireEvent(await screen.findByTestId('recordButton'), 'pressIn');
    await screen.findByText('Release to end');
  }

  // The title changes when the metadata has arrived, so "Send message" is there for the next step.
  async function release() {
    fireEvent(screen.getByTestId('recordButton'), 'pressOut');
    await screen.findByText('Message recorded');
  }

  async function startHolding() {
    await renderWalkie();
    await untilOnAir();
    await holdForBen();
  }

  const record = () => startHolding().then(release);

  test('an expired address is renewed, a second try does not upload again, and no log holds a secret', async () => {
    await record();
    // Set after the recording, when the first signature has already been fetched: the next request
    // for one gets the second.
    answer('getSasToken', 'sig=second');
    // The error text repeats the signature on purpose, so the check of the logs below has
    // something to catch.
    fakeServer.fail('sig=first', 403, 'Expired: sig=first');
    // With the upload through, the first try now fails at the creation, so the second try has a
    // stored sound to reuse.
    refuse('createVoiceMessage');
    await press('Send message');
    await screen.findByText('Voice message failed to send.');

    answer('createVoiceMessage', [{ voiceMessageId: 'new' }]);
    await press('Send message');
    await screen.findByText('Voice message has been sent!');

    // Two uploads over two tries: the refused one and its renewal, both from the first press. The
    // second press adds none.
    expect(uploads().map(({ url }) => url.split('?')[1])).toEqual(['sig=first', 'sig=second']);
    // The metadata travels as a JSON string, hence the text match; the recording's path on the
    // device must not go with it.
    expect(creations().at(-1)?.body).toMatchObject({
      variables: {
        parameter: {
          fromUser: 'areyes',
          toUser: 'bokafor',
          metadata: expect.stringContaining('"filePath":null'),
        },
      },
    });
    expect(JSON.stringify([fakeDevice.logs, fakeDevice.telemetry])).not.toMatch(/sig=|token-of-/);
    await until(() => fakeFiles.stored.size === 0);
  });

  test('closing the recorder mid-hold closes the microphone and keeps nothing', async () => {
    await startHolding();
    await press('Close');
    // Checked right after the press, without waiting: the microphone may not stay open for a while
    // after the sheet is closed.
    expect(fakeWalkieTalkie.isMicrophoneOpen).toBe(false);
    await until(() => fakeFiles.stored.size === 0);

    await press('Leave message: Cruz Diaz');
    expect(await screen.findByText('Hold to record')).toBeVisible();
  });

  test('a recording left by the back key cannot go to someone else', async () => {
    await record();
    act(goBack);
    // Makes the recording for Cruz fail, so a "Send message" button could come from nothing but
    // the one left for Ben.
    fakeWalkieTalkie.failures.startRecording = Object.assign(new Error('Denied'), {
      name: 'MicrophoneError',
    });

    await press('Leave message: Cruz Diaz');
    fireEvent(await screen.findByTestId('recordButton'), 'pressIn');
    fireEvent(screen.getByTestId('recordButton'), 'pressOut');

    expect(await screen.findByText(/^The microphone could not be opened/)).toBeVisible();
    expect(screen.queryByText('Send message')).toBeNull();
  });

  test('when the engine ends a recording that is too long, it can be sent', async () => {
    await startHolding();
    // The engine reports the end by itself; no pressOut is fired, as the finger is still on the
    // button.
    emit('isRecording', { recording: false });
    expect(await screen.findByText('Send message')).toBeVisible();
  });

  test('a message whose sheet was closed on the way still tells its outcome, and not in the next sheet', async () => {
    await record();
    // A placeholder until the server is asked, when the handler puts the real resolver here. That
    // is why the test waits for the request before it goes on.
    let finish = (_: unknown) => {};
    fakeServer.answer({ operation: 'createVoiceMessage' }, () => new Promise(resolve => (finish = resolve)));
    await press('Send message');
    await until(() => creations().length);
    await press('Close');
    await press('Leave message: Cruz Diaz');

    finish(enveloped('createVoiceMessage', [{ voiceMessageId: 'new' }]));

    // The toast may be hidden from accessibility by the sheet on top, so hidden elements are
    // searched too.
    await screen.findByText('Voice message has been sent!', { includeHiddenElements: true });
    // Ben's success must not dismiss the sheet that is now open for Cruz.
    expect(screen.getByText('Hold to record')).toBeVisible();
  });

  // Each row gives a way to leave and a way back. Closing the recorder abandons the recording, so
  // that way back records anew; behind another screen the sheet and its recording are still there.
  test.each([
    ['has closed the recorder', () => press('Close'), () => holdForBen().then(release)],
    [
      'is on another screen',
      async () => act(() => navigate('PTTDndConfirmation')),
      async () => act(() => goBack()),
    ],
  ])('a message that fails when its sender %s is told until they try again', async (_, goOn, comeBack) => {
    await record();
    let finish = (_: unknown) => {};
    fakeServer.answer({ url: '/azure/', method: 'PUT' }, () => new Promise(resolve => (finish = resolve)));
    await press('Send message');
    await until(() => uploads().length);
    // The sending is listed under a readable name, which the notice below repeats.
    expect(getSendings(state()).map(({ name }) => name)).toEqual(['your voice message to Ben Okafor']);

    await goOn();
    finish(fakeServer.reply(400));

    const notice = within(await screen.findByTestId('unsentNotice'));
    expect(
      notice.getByText('Your voice message to Ben Okafor: It was not sent. Please try again.'),
    ).toBeVisible();
    // The failure is told in one place: the sheet's own toast must not appear as well, not even
    // behind another screen.
    expect(screen.queryByText('Voice message failed to send.', { includeHiddenElements: true })).toBeNull();

    await comeBack();
    fakeServer.answer({ url: '/azure/', method: 'PUT' }, {});
    await press('Send message');
    expect(screen.queryByTestId('unsentNotice')).toBeNull();
  });

  test('a recording that could not be kept is told', async () => {
    await startHolding();
    // Fires pressOut directly, since release() would wait for "Message recorded", which never
    // comes here.
    fakeWalkieTalkie.failures.stopRecording = new Error('The device is full');
    fireEvent(screen.getByTestId('recordButton'), 'pressOut');

    expect(await screen.findByText('Nothing was recorded. Please try again.')).toBeVisible();
  });

  const clockOut = () => dispatch(ssoActionCreators.clockCheckSuccess({ clockStatus: '2' }));

  test('a recording can still be sent after a clock-out', async () => {
    await record();
    clockOut();
    // Waits until the clock-out has stopped the engine; otherwise the message might be sent before
    // it took effect.
    await until(() => !fakeWalkieTalkie.running);

    await press('Send message');

    await screen.findByText('Voice message has been sent!');
  });

  test('a message on its way goes on when its sender clocks out, and is forgotten when they sign out', async () => {
    await record();
    let finish = (_: unknown) => {};
    // Serves both requests, and finish belongs to whichever came last: first it answers the upload
    // and, once the creation is under way, the creation.
    const hold = () => new Promise(resolve => (finish = resolve));
    fakeServer.answer({ url: '/azure/', method: 'PUT' }, hold);
    fakeServer.answer({ operation: 'createVoiceMessage' }, hold);
    await press('Send message');
    await until(() => uploads().length);

    clockOut();
    await until(() => !fakeWalkieTalkie.running);
    finish(fakeServer.reply(201));
    await until(() => creations().length);

    // Signs out while the creation is still unanswered, so its success arrives when the sender is
    // gone.
    act(() => signInAs(null));
    finish(enveloped('createVoiceMessage', [{ voiceMessageId: 'new' }]));
    // Gives the late answer time to be handled; without it the list would be empty simply because
    // nothing had run yet.
    await act(async () => {});
    expect(ToastNotificationsSelectors.getAllNotifications(state())).toEqual([]);
  });
});

// Two messages give 2, and a press overrides that with 0 though both are still unread. Changing
// the flag of one moves the real count from 2 to 1, and the badge follows it again.
test('the badge counts the unread messages, and shows another number until that count changes', async () => {
  function Badge() {
    const [count, setCount] = Hooks.useVMBadgesCount(0);
    return <Button title={`${count} unread`} onPress={() => setCount(0)} />;
  }
  answer('getAllIncomingVoiceMessages', [aMessage('one'), aMessage('two')]);
  await renderWalkie({}, Badge);

  // The patterns ignore case because React Native's Button writes its title in capitals on
  // Android.
  await press(/^2 unread$/i);
  await screen.findByText(/^0 unread$/i);

  dispatch(VoiceMessagingActions.toggleMessageNewFlag('one'));
  await screen.findByText(/^1 unread$/i);
});

describe('the messages page', () => {
  // Takes null as well, so a test can serve a list with an entry that is no message at all.
  async function openMessages(...messages: (object | null)[]) {
    answer('getAllIncomingVoiceMessages', messages);
    await renderWalkie();
    await untilOnAir();
    await press(/^Messages/);
  }
  const played = () => fakeWalkieTalkie.callsOf('playRecording');
  // The index counts only the buttons that now say "Play". A playing card says "Pause" and drops
  // out, so index 0 means another card after each press.
  const playButton = (index: number) => screen.getAllByRole('button', { name: 'Play' })[index] as never;

  test('one message plays at a time, is read after three seconds, and resumes where it was', async () => {
    await openMessages(
      aMessage('old', { createdAt: '1' }),
      aMessage('new'),
      aMessage('x', { fromUser: 'stranger' }),
    );
    expect(screen.getAllByRole('img', { name: 'Unread' })).toHaveLength(2);

    fireEvent.press(playButton(0));
    await until(() => played().length === 1);
    // The id comes in capitals once, to show that case does not matter. Both positions are past
    // three seconds, yet the message may be marked as read just once.
    emit('audioPlayback', { id: 'SOUND-NEW', currentPosition: 3100, status: 'playing' });
    emit('audioPlayback', { id: 'sound-new', currentPosition: 3200, status: 'playing' });
    expect(screen.getByText('0:04')).toBeVisible();
    expect(screen.getAllByRole('img', { name: 'Unread' })).toHaveLength(1);

    // The first card is playing, so this press starts the older message, and the next one returns
    // to the newer.
    fireEvent.press(playButton(0));
    await until(() => played().length === 2);
    fireEvent.press(playButton(0));
    await until(() => played().length === 3);
    // Leaving the page pauses the message that is still playing, which accounts for the third
    // pause below.
    await press('Recent calls');

    expect(played()).toEqual([
      ['sound-new', 0],
      ['sound-old', 0],
      ['sound-new', 3200],
    ]);
    expect(fakeWalkieTalkie.callsOf('pauseRecording').flat()).toEqual([
      'sound-new',
      'sound-old',
      'sound-new',
    ]);
    // Three plays but two downloads: the return to the first message uses the sound that was
    // already fetched.
    expect(fakeServer.requests({ url: '/azure/' })).toHaveLength(2);
    expect(fakeServer.requests({ operation: 'markVoiceMessageAsRead' })).toHaveLength(1);
  });

  // The last column is the number of downloads expected. The first two messages are turned down
  // before any request; the third is fetched, and its content is then refused.
  test.each([
    ['an id that is a path', JSON.stringify({ uuid: '../../secrets' }), 0],
    ['no description', '', 0],
    ['a web page for its sound', undefined, 1],
  ])('a message with %s is not stored or played', async (_, metadata, downloads) => {
    fakeServer.answer('/azure/', '<html>Welcome to the guest Wi-Fi</html>');
    // An undefined metadata leaves the helper's own in place, so in that row the downloaded
    // content is the sole thing wrong.
    await openMessages(aMessage('odd', metadata === undefined ? {} : { metadata }));

    await press('Play');

    await screen.findByText(/^There was an error trying to play/);
    expect(fakeServer.requests('/azure/')).toHaveLength(downloads);
    expect(fakeFiles.stored.size).toBe(0);
    expect(played()).toEqual([]);
  });

  test('a message that cannot be read hides no other', async () => {
    // Of three entries one is null and one has metadata cut off in the middle of its JSON; the
    // remaining one must still get its card.
    await openMessages(null, aMessage('broken', { metadata: '{"uuid":' }), aMessage('fine'));
    expect(await screen.findAllByTestId('voiceMessageCard')).toHaveLength(1);
  });

  test('a list that fails keeps the messages, says so, and can be tried again', async () => {
    await openMessages(aMessage('kept'));
    await press('Recent calls');
    // Refuses from here on, after a first fetch that succeeded, so there is a message to keep when
    // the page is opened again.
    await act(async () => refuse('getAllIncomingVoiceMessages'));
    await press(/^Messages/);

    await screen.findByText('Oops. There was a problem getting the list.');
    expect(screen.getByTestId('voiceMessageCard')).toBeVisible();
    expect(fakeDevice.telemetry.map(({ name }) => name)).toContain('vm_list_fetch_failure');

    // The retry succeeds with an empty list, which now replaces the kept message and brings up the
    // empty note.
    answer('getAllIncomingVoiceMessages', []);
    await press('Try again');
    await screen.findByText('You don’t have any voice messages');
  });

  test('only Android needs the storage permission', async () => {
    fakeFiles.allowed = false;
    await openMessages(aMessage('one'));
    await press('Play');

    // Elsewhere the message plays although the files report no permission, and the test ends here;
    // the warning and its link are checked on Android.
    if (Platform.OS !== 'android') return until(() => played().length);
    fireEvent.press(await screen.findByText('Update device settings'));
    expect(fakeDevice.openedUrls).toEqual(['app-settings:']);
    expect(fakeDevice.storage.get('ANDROID_PERMISSION_KEY')).toBe('false');
  });
});
