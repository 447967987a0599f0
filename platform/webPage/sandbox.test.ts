import { isWebAddress, sandboxFor } from './sandbox';

const APP = 'https://app.korvani.example';

test.each([
  ['a page held in memory', '', false],
  ["a page of the app's own site", `${APP}/pages/help`, false],
  ['the same site in capitals, with its port', 'HTTPS://APP.korvani.example:443/', false],
  ["another site's page", 'https://portal.korvani.example/', true],
])('whether %s keeps its origin', (_page, uri, keeps) => {
  expect(sandboxFor(uri, APP).includes('allow-same-origin')).toBe(keeps);
});

test.each(['javascript:alert(1)//http://', 'data:text/html,hi', '/relative', 'http://'])(
  '%s is not loaded',
  uri => expect(isWebAddress(uri)).toBe(false),
);
