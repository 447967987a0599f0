/*
 * Puts a section into the real store and checks what `remoteSection` makes of it: a null inside a
 * section, and a section that is no object.
 */
import { appConfigActions, getStore, remoteSection } from '.';

/**
 * 0 and '' are falsy but given, so they must win over 20 and 'Roster'.
 */
const given = { enabled: null, pageSize: 0, title: '' };
const defaults = { enabled: true, pageSize: 20, title: 'Roster', unnamed: 1 };

test.each([
  ['a missing one', {}, { ...given, enabled: true, unnamed: 1 }],
  ['a value, where the section says so', { nullIsValue: true }, { ...given, unnamed: 1 }],
])('a null on the remote console is %s', (_, options, values) => {
  appConfigActions.appConfigFetchSuccess({ roster: given } as object);
  const getConfig = remoteSection('roster', defaults, options);

  expect(getConfig(getStore().getState())).toEqual(values);
});

test.each([null, 'off', undefined])('a section that is %j has its defaults', roster => {
  appConfigActions.appConfigFetchSuccess({ roster } as object);
  expect(remoteSection('roster', defaults, { nullIsValue: true })(getStore().getState())).toEqual(defaults);
});
