/*
 * Answers requests for a person's permissions with an HMAC-signed JWT. The route finds the
 * subject, checks that the asker may see them, derives the claims from pay type, groups and job
 * title, and signs the result with a key shared by all requests.
 */
import { createHmac, randomBytes } from 'node:crypto';
import { findPerson, type Person } from '../company';
import { ptt } from '../content/ptt';
import { CORE_SERVICES, type Desk, Refusal } from '../desk';

const ITEM_INFO_APP_ID = '3b5d7f9b-1d3f-4d0e-9cf5-a7c9e1a3c5e7';

const VALIDITY_MS = 3_600_000;

const ON_THE_CLOCK = [{ k: 'CLOCKED_IN_STATUS', v: 'true' }];

/**
 * Salaried people get both item permissions without conditions, and everyone else gets manual
 * orders only, tied to being clocked in. Both applications receive the same groups and role.
 */
function appClaimsOf({ payType, groups, title }: Person) {
  const isSalaried = payType === 'S';
  const membership = { grps: groups.map(gn => ({ tag: 'directory', gn })), rls: [{ tag: 'job', rn: title }] };
  const itemInfo = isSalaried
    ? [
        { rn: '/place_manual_orders', a: 'ALLOW' },
        { rn: '/show_profit_margin', a: 'ALLOW' },
      ]
    : [{ rn: '/place_manual_orders', a: 'ALLOW', cnds: ON_THE_CLOCK }];
  const walkieTalkie = isSalaried ? [{ rn: '/ptt/weekly_schedule_link', a: 'VIEW' }] : [];
  return [
    { appId: ITEM_INFO_APP_ID, prns: itemInfo, ...membership },
    { appId: ptt.pvqAppId, prns: walkieTalkie, ...membership },
  ];
}

const encoded = (value: object) => Buffer.from(JSON.stringify(value)).toString('base64url');

/** The role service: a signed token that lists what a person may do in each application. */
export function addRbac(desk: Desk) {
  // Made anew at each start, so tokens signed before a restart no longer match.
  const signingKey = randomBytes(32);

  function sign(claims: object) {
    // The signature covers both encoded parts and the dot between them, so the exact text must be
    // sent on unchanged.
    const content = `${encoded({ alg: 'HS256', typ: 'JWT' })}.${encoded(claims)}`;
    return `${content}.${createHmac('sha256', signingKey).update(content).digest('base64url')}`;
  }

  desk.route('GET', `${CORE_SERVICES}/rbac/token`, ({ headers, person, impersonating }) => {
    if (!headers['pvq-appid']) throw new Refusal(400, 'pvq-appId is missing');
    const subject = findPerson(headers['x-userid']?.replace(/@korvani\.example$/, '') ?? '');
    if (!subject) throw new Refusal(404, 'X-userid names nobody');
    // Compares objects, not logins, so the look-up has to return the very object that the request
    // carries.
    if (subject !== person && !impersonating) throw new Refusal(403, 'Not your permissions');

    const now = desk.clock.now();
    // The claims count in seconds and the reply in milliseconds: a validity of 3,600,000 puts
    // "exp" 3,600 after "iat". A reader has to parse "act" a second time, as it is a string within
    // the JSON.
    const token = sign({
      sub: subject.login,
      iat: Math.floor(now / 1000),
      exp: Math.floor((now + VALIDITY_MS) / 1000),
      act: JSON.stringify([{ appClaims: appClaimsOf(subject) }]),
    });
    return { token, validity: VALIDITY_MS };
  });
}
