/*
 * Turns entries in the clocks' format into punches and passes them to the ledger. An entry that
 * cannot be read, or that the sender may not send, refuses the whole request, while an objection
 * of the ledger becomes the answer for that entry alone.
 */
import { moment } from '@velmora/dates';
import { type Desk, Refusal, SERVICES, type SignedRequest } from '../../desk';
import type { Ledger, Objection } from './ledger';
import { associateNamed, fieldsIn, storeNamed } from './requests';
import { homeStoreOf, type Punch, type PunchKind } from './timeCard';

/** By punch type and time code: both meal punches travel as "06". */
const KINDS: Readonly<Record<string, PunchKind | undefined>> = {
  '01/': 'clockIn',
  '02/': 'clockOut',
  '06/MEAL': 'mealStart',
  '06/WRK': 'mealEnd',
};

const TIMESTAMP = 'YYYYMMDDHHmmss';

/**
 * Beyond checking the form, this ensures that an offset is present, which `instantOf` needs to
 * tell doubled hours apart.
 */
const EXTRA_DATA =
  /^Dst=[TF]&TZNAME=GMT[+-]\d\d:\d\d[YN]&Actiontime=\d{14}&DKT=\d{5,}&S=[YN](&g=-?[\d.]+,-?[\d.]+\^)?&PN=\w+\^(&VL=[YN])?&W=[YN]$/;

/**
 * The type demands an entry for each objection, so a new one in the ledger will not compile until
 * it has an answer here.
 */
const ANSWERS: Readonly<Record<Objection | 'accepted', { respCode: number; respMsg: string }>> = {
  accepted: { respCode: 200, respMsg: 'Punch accepted' },
  doesNotClock: { respCode: 403, respMsg: 'The associate does not clock' },
  future: { respCode: 400, respMsg: 'The punch lies in the future' },
  sameMinute: { respCode: 409, respMsg: 'There is a punch in that minute' },
  beforePrevious: { respCode: 409, respMsg: 'There is a later punch' },
  outOfSequence: { respCode: 409, respMsg: 'The punch cannot follow the last one' },
};

/** When daylight saving ends an hour comes twice. The sender's offset tells which of the two is meant. */
function instantOf(wallClock: string, extraData: string, zone: string) {
  const offset = /GMT([+-][\d:]+)/.exec(extraData)?.[1];
  // The offset is trusted only if it gives the same wall clock at the store. For 01:10 at -08:00 a
  // store at -06:00 would show 03:10, so the text is then read in the store's zone instead.
  const byOffset = moment(wallClock + offset, `${TIMESTAMP}Z`).tz(zone);
  return byOffset.format(TIMESTAMP) === wallClock ? byOffset : moment.tz(wallClock, TIMESTAMP, zone);
}

function readEntry(request: SignedRequest, entry: unknown) {
  const fields = fieldsIn(entry);
  const person = associateNamed(request, fields.text('qinNbr'));
  // The time code is part of the key, and it must be empty for clocking in or out: "01" with MEAL
  // names no punch.
  const kind = KINDS[`${fields.text('punchType')}/${fields.text('timeCode', /^\w*$/)}`];
  if (!kind) throw new Refusal(400, 'punchType and timeCode name no punch');
  const store = storeNamed(
    fields.text('clockName', /^HBX95\.S\d{5,}\.US$/).slice('HBX95.S'.length, -'.US'.length),
  );
  const extraData = fields.text('extraData', EXTRA_DATA);
  const time = instantOf(fields.text('punchDateTime', /^\d{14}$/), extraData, homeStoreOf(person).timeZone);
  if (!time.isValid()) throw new Refusal(400, 'punchDateTime is no time');
  // Seconds are cut off, since a punch's time is a whole minute and the clock rules compare by it.
  const punch: Punch = {
    kind,
    time: time.startOf('minute').valueOf(),
    store: store.number,
    source: 'Me@Korvani',
    extraData,
  };
  return { person, punch };
}

/** Takes punches in the form of the stores' own clocks. Status 200 says only that they were understood. */
export function addTransporter(desk: Desk, ledger: Ledger) {
  desk.route(
    'POST',
    `${SERVICES}/Punch-Transporter/External/v1/PunchTransporter/web/sendPunchInfo`,
    request => {
      if (!Array.isArray(request.body) || request.body.length === 0)
        throw new Refusal(400, 'The body must list punches');
      // Two passes, so that every entry has been read before the first is recorded; one bad entry
      // then leaves the ledger untouched. Answers keep the order of the entries.
      return request.body
        .map(entry => readEntry(request, entry))
        .map(({ person, punch }) => ANSWERS[ledger.record(person, punch) ?? 'accepted']);
    },
  );
}
