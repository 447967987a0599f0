import { readFile, writeFile } from 'node:fs/promises';
import { chromium } from '@playwright/test';
import { createGateway } from '@velmora/gateway';
import { measureOpenings, measureRoadToHome } from './bench/dailyRoad';
import { type Figures, measure, medianOf } from './bench/measure';
import { measureWalkieTalkie } from './bench/walkie';
import { exportWeb } from './lib/bundle';
import { requireChromium } from './lib/chromium';

const ROUNDS = Number(process.env.ROUNDS ?? 21);

const SIGN_IN_SCREEN = { press: 'Sign in', answer: '[aria-busy=true]' };

const builds = {
  baseline: {
    settings: { VELMORA_ENTRY: 'scripts/bench/baseline.tsx' },
    press: 'Press',
    answer: '[aria-busy=true]',
  },
  app: { settings: {}, ...SIGN_IN_SCREEN },
  shell: { settings: { VELMORA_WITHOUT_MINI_APPS: '1' }, ...SIGN_IN_SCREEN },
};
type Build = keyof typeof builds;

const BUDGETS: readonly [label: string, figure: keyof Figures, against: Build, atMost: number][] = [
  ['first paint, ms', 'firstPaintMs', 'baseline', 0.5],
  ['a press is answered, ms', 'answerMs', 'baseline', 2.8],
  ['memory, kB', 'memoryKb', 'baseline', 2.7],
  ['script loaded until then, kB', 'scriptKb', 'baseline', 3.2],
  ['a press is answered, ms', 'answerMs', 'shell', 1.1],
];

/** The splash is the app's own doing: the baseline paints when its script has run. */
async function removeSplash(folder: string) {
  const page = await readFile(`${folder}/index.html`, 'utf8');
  await writeFile(`${folder}/index.html`, page.replace(/<div id="splash".*?<\/div>/s, ''));
}

const browser = await chromium.launch({ executablePath: await requireChromium() });
const subjects = [];
for (const [name, { settings, press, answer }] of Object.entries(builds)) {
  const webFolder = `dist/bench/${name}`;
  await exportWeb(webFolder, settings);
  if (name === 'baseline') await removeSplash(webFolder);
  subjects.push({ name: name as Build, press, answer, ...(await createGateway({ webFolder })) });
}

const rounds: Record<Build, Figures>[] = [];
// The first round only warms up. Each starts with another build, so that none is always first.
for (let round = 0; round <= ROUNDS; round++) {
  const figures = {} as Record<Build, Figures>;
  const first = round % subjects.length;
  for (const subject of [...subjects.slice(first), ...subjects.slice(0, first)]) {
    figures[subject.name] = await measure(browser, subject);
  }
  if (round > 0) rounds.push(figures);
}
const road = await measureRoadToHome(browser, 'dist/bench/app');
const openings = await measureOpenings(browser, 'dist/bench/app');
await Promise.all([browser, ...subjects].map(each => each.close()));

const median = (pick: (round: Record<Build, Figures>) => number) => medianOf(rounds.map(pick));

const results = BUDGETS.map(([label, figure, against, atMost]) => {
  const ratio = median(round => round.app[figure] / round[against][figure]);
  return {
    'at the sign-in screen': label,
    app: Math.round(median(round => round.app[figure])),
    against: `${against} ${Math.round(median(round => round[against][figure]))}`,
    ratio: Number(ratio.toFixed(2)),
    'at most': atMost,
    kept: ratio <= atMost,
  };
});

console.log(
  `\nMedians of ${ROUNDS} rounds. The baseline is an app of one text; the shell is the app without mini apps.`,
);
console.table(results);

const baseline = (figure: keyof Figures) => median(round => round.baseline[figure]);
const onTheRoad = (label: string, figure: number, unit: number, atMost: number) => ({
  'on the daily road': label,
  app: Math.round(figure),
  ratio: Number((figure / unit).toFixed(2)),
  'at most': atMost,
  kept: figure / unit <= atMost,
});
const roadResults = [
  onTheRoad('script until the PIN pad, kB', road.untilPinKb, baseline('scriptKb'), 3.6),
  onTheRoad('script until "Clock in", kB', road.untilClockInKb, baseline('scriptKb'), 6.2),
  onTheRoad('script over the wire, kB, against 600', road.wireKb, 600, 1),
  onTheRoad('heap at home, kB', road.heapKb, baseline('memoryKb'), 7),
  ...Object.entries(openings).map(([name, ms]) =>
    onTheRoad(`opening ${name}, ms`, ms, baseline('workMs'), 2),
  ),
];
console.table(roadResults);

const walkieResults = await measureWalkieTalkie('dist/bench/app');
console.table(walkieResults);

process.exitCode = [...results, ...roadResults, ...walkieResults].every(({ kept }) => kept) ? 0 : 1;
