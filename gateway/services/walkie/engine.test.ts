/*
 * Runs the real engine against the gateway's broker, and against a bare one, and checks what each
 * device hears, records and reports. handheldOf wraps a session around a fake device: hum feeds
 * its open microphone, the frames travel over MQTT, and the other sessions' outputs collect them
 * in heard. Sound and presence arrive asynchronously, so the tests wait with until before they
 * assert. Sessions, clients and brokers put their teardown into the shared cleanUps, which is
 * emptied after each test.
 */
import { randomUUID } from 'node:crypto';
import type { AddressInfo } from 'node:net';
import type { PttEvents } from '@velmora/platform/walkieTalkie';
import {
  FRAME_SAMPLES,
  SAMPLE_RATE,
  type SessionSettings,
  startSession,
} from '@velmora/platform/walkieTalkie/engine';
import { Aedes } from 'aedes';
import mqtt from 'mqtt';
import { createWebSocketStream, WebSocketServer } from 'ws';
import { type Person, people } from '../../company';
import { gatewayForEachTest } from '../../testing';
import { BROKER_PATH } from './broker';
import { baseIdOf } from './talkers';

const { gateway } = gatewayForEachTest();
/**
 * Only the first "http" is replaced, so http becomes ws and https would become wss.
 */
const brokerUrl = () => gateway().url.replace('http', 'ws') + BROKER_PATH;

const cleanUps: (() => unknown)[] = [];
// splice(0) empties the list while handing it over, so no teardown runs again after the next test.
afterEach(() => Promise.all(cleanUps.splice(0).map(cleanUp => cleanUp())));

/**
 * Polls every 10 ms for up to 30 seconds. The error prints the source of the check, which tells
 * which wait failed.
 */
async function until(check: () => unknown) {
  const deadline = Date.now() + 30_000;
  while (!check()) {
    if (Date.now() > deadline) throw new Error(`It never came to pass: ${check}`);
    await new Promise(resolve => setTimeout(resolve, 10));
  }
}

/**
 * Counts the steps from below zero to zero or above, one for each period, and scales them to a
 * second. The sample before the first counts as 0, so a tone that starts at zero loses its first
 * period: one second of 440 Hz gives 439. Callers therefore round or allow a tolerance.
 */
const hertzOf = (samples: readonly number[]) =>
  (samples.filter((sample, at) => sample >= 0 && (samples[at - 1] ?? 0) < 0).length * SAMPLE_RATE) /
  samples.length;

/** The real engine, on a device whose microphone, speaker and files are the test's. */
async function handheldOf(
  person: Person,
  settings: Partial<SessionSettings> = {},
  { token = gateway().tokens.issue(person), url = brokerUrl() } = {},
) {
  // Each event is appended to the list under its name. A name has no list until its first event,
  // so undefined means that it was never emitted.
  const events: { [Name in keyof PttEvents]?: PttEvents[Name][] } = {};
  const files = new Map<string, Uint8Array>();
  // The tests steer the engine through these fields and read the results from them. They must
  // change this same object, since the callbacks below look its fields up at each call.
  const device = {
    heard: [] as number[],
    cutOff: 0,
    microphone: undefined as ((samples: Float32Array) => void) | undefined,
    allowMicrophone: async () => {},
    inBackground: false,
    appStateChanged: () => {},
  };

  // The limits of a minute keep the time-outs out of tests that are not about them. A test's own
  // settings are spread last and win.
  const session = startSession(
    {
      user: {
        userId: baseIdOf(person.login),
        fullName: person.firstName,
        countryCode: 'US',
        siteId: person.store?.number ?? '',
        token,
      },
      dndActive: false,
      longestMs: 60_000,
      restAfterMs: 60_000,
      qosPublish: 0,
      qosSubscribe: 0,
      ...settings,
    },
    {
      brokerUrl: url,
      createId: randomUUID,
      // Issues a fresh token each time, so a session can return after its first token was revoked.
      renewToken: async () => gateway().tokens.issue(person),
      emit: (name, event) => Object.assign(events, { [name]: [...(events[name] ?? []), event] }),
      isInBackground: () => device.inBackground,
      onAppStateChange(listener) {
        device.appStateChanged = listener;
        return () => {};
      },
      files: {
        read: async path => files.get(path) as Uint8Array,
        write: async (path, bytes) => void files.set(path, bytes),
      },
      device: {
        async listen(onFrame) {
          // Waits before the microphone is set, so a test can delay the permission or reject it.
          await device.allowMicrophone();
          device.microphone = onFrame;
          return async () => {
            device.microphone = undefined;
          };
        },
        output: {
          get currentTime() {
            return performance.now() / 1000;
          },
          playAt(_time, samples) {
            // Samples count as heard as soon as they are scheduled, not when their time comes.
            // cutOff counts the calls that stop a scheduled piece.
            device.heard.push(...samples);
            return () => device.cutOff++;
          },
        },
        close: async () => {},
      },
    },
  );
  // Registered before the wait below, so a session that never connects is destroyed too.
  cleanUps.push(session.destroy);

  const last = <Name extends keyof PttEvents>(name: Name) =>
    events[name]?.at(-1) as PttEvents[Name] | undefined;
  // No test gets a handheld before its engine has reported that it can talk.
  await until(() => last('isPTTAvailable')?.available);

  /** One second of a tone. */
  function hum(hertz: number) {
    // The sine runs on from start + index, so the tone has no jump between frames. The whole
    // second is delivered at once, and nothing is sent while the microphone is closed.
    for (let start = 0; start < SAMPLE_RATE; start += FRAME_SAMPLES) {
      const at = (index: number) => Math.sin((2 * Math.PI * hertz * (start + index)) / SAMPLE_RATE) / 2;
      device.microphone?.(Float32Array.from({ length: FRAME_SAMPLES }, (_, index) => at(index)));
    }
  }

  return { ...session, device, events, last, hum };
}

test('a talk is heard at its pitch by those it is for, and by nobody else', async () => {
  // Ana speaks. Ben is called by name, dev is in group 3, switchedOff is in that group but on dnd,
  // and elsewhere has joined group 3 in another store.
  const ana = await handheldOf(people.hourly);
  const ben = await handheldOf(people.colleague);
  const dev = await handheldOf(people.salaried);
  const switchedOff = await handheldOf(people.manager, { dndActive: true });
  const elsewhere = await handheldOf(people.otherStore);
  for (const member of [dev, switchedOff, elsewhere])
    await member.joinGroup({ groupsToSubscribe: [3], joiningNewGroups: true });

  // The name is in capitals although the id is bokafor, so the case must not matter. Each talk has
  // its own pitch, which later tells who heard which.
  for (const [start, hertz] of [
    [() => ana.startConversation(['BOKAFOR']), 440],
    [() => ana.startGroupConversation({ groupId: 3 }), 660],
    [ana.startStoreConversation, 880],
  ] as const) {
    await start();
    ana.hum(hertz);
    await ana.stopConversation();
  }
  // Ben gets the direct and the store talk, dev the group and the store talk: two seconds each.
  await until(() => [ben, dev].every(({ device }) => device.heard.length === 2 * SAMPLE_RATE));
  // The silent device must have seen a busy status for each of the three talks. Only then does its
  // empty heard list mean something.
  await until(
    () => switchedOff.events.updatePresence?.filter(({ status }) => status === 'busy').length === 3,
  );

  // The first second is the first talk heard, the second the next. Rounding to tens turns 439 into
  // 440.
  const pitchesOf = ({ device: { heard } }: typeof ben) =>
    [heard.slice(0, SAMPLE_RATE), heard.slice(SAMPLE_RATE)].map(part => Math.round(hertzOf(part) / 10) * 10);
  expect(pitchesOf(ben)).toEqual([440, 880]);
  expect(pitchesOf(dev)).toEqual([660, 880]);
  // A talk to the whole store carries groupId -1, and the direct talk to Ben does not appear here.
  expect(dev.events.receivedConversation).toEqual([
    { userId: 'areyes', groupId: 3, isStore: false },
    { userId: 'areyes', groupId: -1, isStore: true },
  ]);
  expect([ana, switchedOff, elsewhere].flatMap(({ device }) => device.heard)).toEqual([]);
  expect(ben.events.updateActiveGroup).toContainEqual({
    userId: 'dpatel',
    action: 'join-group',
    groupId: [3],
  });
  await until(() => ben.last('isAudioPlaying')?.playing === false);
});

test('switching off cuts what is being heard, and is remembered after the app has gone', async () => {
  const ana = await handheldOf(people.hourly);
  const ben = await handheldOf(people.colleague);
  await ana.startConversation(['bokafor']);
  ana.hum(440);
  // The second of sound was sent in an instant, so most of it is still waiting to be played when
  // dnd comes.
  await until(() => ben.device.heard.length === SAMPLE_RATE);

  await ben.updatePresence('dnd');

  expect(ben.device.cutOff).toBeGreaterThan(0);
  expect(ben.last('isAudioPlaying')).toEqual({ playing: false });
  await expect(ben.startStoreConversation()).rejects.toThrow('switched off');
  // The gateway learns of the switch through the broker, so this has to be waited for before the
  // engine is destroyed.
  await until(() => gateway().walkie.presenceOf(people.colleague).status === 'Dnd');
  await ben.destroy();
  await until(() => ana.last('updatePresence')?.status === 'offline');
});

test('a stopped engine cuts its sound, closes its microphone, and is not woken by a push', async () => {
  const ana = await handheldOf(people.hourly);
  const ben = await handheldOf(people.colleague);
  // Dev is the control: his device shows that Ana's talk goes on after Ben's engine has stopped.
  const dev = await handheldOf(people.salaried);
  await ana.startStoreConversation();
  ana.hum(440);
  await until(() => ben.device.heard.length === SAMPLE_RATE);
  // Opens Ben's microphone, so that there is one for destroy to close.
  await ben.startRecording();

  await ben.destroy();
  expect(ben.device.cutOff).toBeGreaterThan(0);
  expect(ben.device.microphone).toBeUndefined();

  await ben.processPushNotification({});
  await until(() => gateway().walkie.presenceOf(people.colleague).status === 'Offline');
  ana.hum(440);
  // Once dev has the second hum, it has passed the broker, and Ben's count may be compared: it
  // must still be one second.
  await until(() => dev.device.heard.length === 2 * SAMPLE_RATE);
  expect(ben.device.heard).toHaveLength(SAMPLE_RATE);
  expect(ben.last('isPTTAvailable')).toEqual({ available: false });
});

test('the microphone does not stay open: released early, refused, held too long, or sent to the background', async () => {
  const ana = await handheldOf(people.hourly, { longestMs: 200 });

  // Takes the resolver of the pending permission, so the test decides when it is granted.
  let allow = () => {};
  ana.device.allowMicrophone = () => new Promise(resolve => (allow = resolve));
  const starting = ana.startStoreConversation();
  // Lets the engine run as far as its request for the microphone. Without this turn, allow could
  // still be the empty function.
  await new Promise(resolve => setImmediate(resolve));
  // The button is released while the permission is pending. Granting it afterwards must leave no
  // open microphone and no recording event.
  await ana.stopConversation();
  allow();
  await starting;
  expect(ana.device.microphone).toBeUndefined();
  expect(ana.events.isRecording).toBeUndefined();

  ana.device.allowMicrophone = () => Promise.reject(new Error('Permission denied'));
  await expect(ana.startStoreConversation()).rejects.toMatchObject({ name: 'MicrophoneError' });

  ana.device.allowMicrophone = async () => {};
  await ana.startStoreConversation();
  // Nobody stops this talk: the limit of 200 ms has to close the microphone.
  await until(() => !ana.device.microphone);

  await ana.startRecording();
  // The flag is set before the listener is called, because the engine reads the state through
  // isInBackground.
  ana.device.inBackground = true;
  ana.device.appStateChanged();
  expect(ana.device.microphone).toBeUndefined();
  // One pair is from the talk that ran too long, one from the recording. The released and the
  // refused start left no event.
  expect(ana.events.isRecording?.map(({ recording }) => recording)).toEqual([true, false, true, false]);
});

test('a lost line ends the talk, and comes back with its groups although the token has run out', async () => {
  const token = gateway().tokens.issue(people.hourly);
  const ana = await handheldOf(people.hourly, {}, { token });
  await ana.joinGroup({ groupsToSubscribe: [3], joiningNewGroups: false });
  await ana.startStoreConversation();

  // Revoked before the sockets drop, so the old token cannot be used to reconnect and a renewed
  // one is needed.
  gateway().tokens.revoke(token);
  gateway().dropSockets();
  await until(() => !ana.last('isPTTAvailable')?.available);
  expect(ana.device.microphone).toBeUndefined();
  await expect(ana.startStoreConversation()).rejects.toThrow('no connection');

  await until(() => ana.last('isPTTAvailable')?.available);
  const ben = await handheldOf(people.colleague);
  // Ana has not joined again, so hearing this shows that her membership of group 3 was restored
  // with the line.
  await ben.startGroupConversation({ groupId: 3 });
  ben.hum(440);
  await until(() => ana.device.heard.length === SAMPLE_RATE);
});

test('the line rests after long in the background, until a push comes', async () => {
  const ana = await handheldOf(people.hourly, { restAfterMs: 10 });
  ana.device.inBackground = true;
  ana.device.appStateChanged();
  await until(() => gateway().walkie.presenceOf(people.hourly).status === 'Offline');

  // appStateChanged is not called here, so it is the push that brings the line back.
  ana.device.inBackground = false;
  await ana.processPushNotification({});
  await until(() => gateway().walkie.presenceOf(people.hourly).status === 'Online');
});

test('a recording is played back from any point to its end', async () => {
  const ana = await handheldOf(people.hourly);
  await expect(ana.stopRecording()).rejects.toThrow('Nothing was recorded');
  await ana.startRecording();
  ana.hum(440);
  const { uuid, duration } = await ana.stopRecording();

  // Starts 750 ms into a recording of 1000 ms, which leaves 250 ms, a quarter of SAMPLE_RATE.
  await ana.playRecording(uuid, 750);
  await until(() => ana.last('audioPlayback')?.status === 'stopped');

  expect(duration).toBe(1000);
  // The position counts from the start of the recording, not from where playback began.
  expect(ana.last('audioPlayback')).toMatchObject({ id: uuid, currentPosition: 1000 });
  expect(ana.device.heard).toHaveLength(SAMPLE_RATE / 4);
  // A precision of -1 allows a difference below 5. One missed period in a quarter of a second
  // costs 4 Hz, giving 436, which still passes.
  expect(hertzOf(ana.device.heard)).toBeCloseTo(440, -1);
  await expect(ana.playRecording('../secrets', 0)).rejects.toThrow('Not the id');
});

// This broker has no authorization hooks, so the engine itself must cope with messages that the
// gateway's would refuse.
describe('on a broker that checks nothing', () => {
  async function startBroker() {
    // Port 0 lets the system pick a free port, which the url below reads back.
    const sockets = new WebSocketServer({ port: 0 });
    let broker: Aedes | undefined;
    // While the broker is down the port still answers, but each new socket is cut at once, so the
    // engines keep trying.
    sockets.on('connection', socket =>
      broker ? broker.handle(createWebSocketStream(socket)) : socket.terminate(),
    );
    async function start() {
      broker = await Aedes.createBroker();
    }
    /** What it knew is gone, and so are the last wills. */
    function crash() {
      // The broker is unset before the sockets are cut, so a client that reconnects at once finds
      // none.
      broker?.close();
      broker = undefined;
      for (const client of sockets.clients) client.terminate();
    }
    cleanUps.push(() => {
      crash();
      sockets.close();
    });
    await start();
    return { url: `ws://localhost:${(sockets.address() as AddressInfo).port}`, start, crash };
  }

  test('retained talk calls nobody, and a frame of many seconds is not played', async () => {
    const { url } = await startBroker();
    const stranger = await mqtt.connectAsync(url);
    cleanUps.push(() => stranger.endAsync(true));
    const shout = (frame: Buffer, retain: boolean) =>
      stranger.publishAsync('walkie/US-100/talk/store/all/areyes', frame, { retain, qos: 1 });
    // With qos 1 this resolves once the broker has acknowledged the message, so the frame is
    // retained before Ben subscribes.
    await shout(Buffer.alloc(323, 0x77), true);

    const ben = await handheldOf(people.colleague, {}, { url });
    const dev = await handheldOf(people.salaried, {}, { url });
    // Sent ahead of the real talk, so once that talk is heard the oversized frame has had its
    // turn. Exactly one second may then be in heard.
    await shout(Buffer.alloc(50_000, 0x77), false);
    await dev.startStoreConversation();
    dev.hum(440);

    await until(() => ben.device.heard.length >= SAMPLE_RATE);
    expect(ben.device.heard).toHaveLength(SAMPLE_RATE);
    expect(ben.events.receivedConversation).toEqual([{ userId: 'dpatel', groupId: -1, isStore: true }]);
  });

  test('after its crash, whoever left meanwhile is offline, and a switch that did not reach it has failed', async () => {
    const { url, crash, start } = await startBroker();
    const ana = await handheldOf(people.hourly, {}, { url });
    const ben = await handheldOf(people.colleague, { dndActive: true }, { url });
    const dev = await handheldOf(people.salaried, {}, { url });
    const presencesSeen = (userId: string) =>
      dev.events.updatePresence?.filter(event => event.userId === userId).map(({ status }) => status);
    // Dev must know both as present first, or there would be nothing to correct after the crash.
    await until(() => presencesSeen('areyes') && presencesSeen('bokafor'));

    crash();
    // Ana leaves while there is no broker, so no message can tell dev. His engine has to notice
    // her absence after the restart.
    await ana.destroy();
    await expect(ben.updatePresence('online')).rejects.toThrow('no connection');
    // The failed switch must leave Ben off, and dev must see dnd again at the end.
    await expect(ben.startStoreConversation()).rejects.toThrow('switched off');
    await start();

    await until(() => presencesSeen('areyes')?.at(-1) === 'offline');
    expect(presencesSeen('bokafor')?.at(-1)).toBe('dnd');
  });
});

describe('the broker', () => {
  async function connect(username: string, password: string, more: mqtt.IClientOptions = {}) {
    // With reconnectPeriod 0 a refused or dropped client stays away, so the tests see the refusal
    // itself.
    const client = await mqtt.connectAsync(brokerUrl(), { username, password, reconnectPeriod: 0, ...more });
    cleanUps.push(() => client.endAsync(true));
    return client;
  }
  const connectAsAna = (more?: mqtt.IClientOptions) =>
    connect('areyes', gateway().tokens.issue(people.hourly), more);

  test("refuses the fallback token, and another person's name", async () => {
    await expect(connect('areyes', 'stub-grant')).rejects.toThrow('Not authorized');
    await expect(connect('bokafor', gateway().tokens.issue(people.hourly))).rejects.toThrow('Not authorized');
  });

  test('refuses a lasting session, which would collect talks for filters that were refused', async () => {
    // A session that is not clean needs a clientId to be known by.
    await expect(connectAsAna({ clean: false, clientId: 'collector' })).rejects.toThrow('Not authorized');
  });

  // In turn: the talks to another person, another store, everything in the own store, and
  // everything on the broker.
  test.each(['walkie/US-100/talk/user/bokafor/+', 'walkie/US-5260/talk/store/all/+', 'walkie/US-100/#', '#'])(
    'lets nobody listen in on %s',
    async filter => {
      await expect((await connectAsAna()).subscribeAsync(filter)).rejects.toThrow();
    },
  );

  // The first topic ends in another person's id and the second lies in another store. The third is
  // Ana's own, but 20,000 bytes exceed the broker's limit of 1000.
  test.each([
    ['walkie/US-100/talk/store/all/bokafor', 5],
    ['walkie/US-5260/talk/store/all/areyes', 5],
    ['walkie/US-100/talk/store/all/areyes', 20_000],
  ])('throws out whoever publishes to %s %i bytes', async (topic, length) => {
    const client = await connectAsAna();
    // A publish at the default qos 0 gets no answer, so the closed connection is the only sign of
    // refusal.
    client.publish(topic, Buffer.alloc(length));
    await until(() => !client.connected);
  });
});
