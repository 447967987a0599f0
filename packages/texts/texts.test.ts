/*
 * Tests the texts package through its public entry, with two small bundles. Catalogues and the
 * chosen language live in module state shared by these tests, so each test adds a namespace of its
 * own.
 */
import { changeLanguage, defineTexts, getLanguage, loadTexts } from '.';

const english = {
  tries: '{{count}} try',
  tries_plural: '{{count}} tries',
  kind: { face: 'Face' },
  use: 'Use $t(kind.{{kind}})',
};
const spanish = {
  tries: '{{count}} intento',
  tries_plural: '{{count}} intentos',
  kind: { face: 'Cara' },
  use: 'Usar',
};

afterEach(() => changeLanguage('en-US'));

test('counts choose the plural twin, and a text can hold another', () => {
  const { t } = defineTexts('rules', english);
  expect([0, 1, 2].map(count => t('tries', { count }))).toEqual(['0 tries', '1 try', '2 tries']);
  expect(t('use', { kind: 'face' })).toBe('Use Face');
});

test('a value is shown as it stands, even when it looks like a pattern', () => {
  const { t } = defineTexts('values', english);
  // This count is a string, so no plural twin is looked for, and the pattern inside it is not
  // filled in again.
  expect(t('tries', { count: '$t(kind.face) $& {{count}}' })).toBe('$t(kind.face) $& {{count}} try');
});

test('Spanish is fetched only when chosen; when that fails the texts stay English until the next try', async () => {
  // Two failures, because changeLanguage loads once before it switches and once after.
  const load = jest
    .fn()
    .mockRejectedValueOnce(new Error('offline'))
    .mockRejectedValueOnce(new Error('offline'));
  const { t } = defineTexts('late', english, { 'es-MX': load });
  expect(load).not.toHaveBeenCalled();

  await changeLanguage('es-MX');
  expect(t('use', { kind: 'face' })).toBe('Use Face');

  load.mockResolvedValue({ default: spanish });
  await loadTexts();
  expect(t('use')).toBe('Usar');
});

test('the last choice wins, even when an earlier language is still loading', async () => {
  let arrive = (_bundle: { default: typeof spanish }) => {};
  const loading = new Promise<{ default: typeof spanish }>(resolve => {
    arrive = resolve;
  });
  defineTexts('slow', english, { 'es-MX': () => loading });

  const toSpanish = changeLanguage('es-MX');
  // English has no loader here, so this choice finishes while Spanish still waits, and the Spanish
  // call then finds that it is no longer the latest.
  await changeLanguage('en-US');
  arrive({ default: spanish });
  await toSpanish;

  expect(getLanguage()).toBe('en-US');
});
