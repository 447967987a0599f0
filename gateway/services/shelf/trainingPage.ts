/*
 * Serves a page that plays its captions in an endless loop with CSS animation alone, no script and
 * no video. The times are all computed from the list of scenes, so a caption can be added or
 * removed without touching the styles.
 */
import { type Desk, Refusal, Reply } from '../../desk';

const SCENES = [
  'Pick a department',
  'Walk to the shelf on the card',
  'Scan its shelf label',
  'Scan the item that stands there',
  'No item? Check top stock, plugs and nearby shelves',
  'Still none? Press “Can’t find item”',
];
const SCENE_SECONDS = 3;
/**
 * One full round: 6 scenes of 3 seconds make 18.
 */
const SECONDS = SCENES.length * SCENE_SECONDS;

/**
 * Every caption runs the same animation, started later by its place: 0s for the first, 15s for the
 * sixth.
 */
const scene = (text: string, index: number) =>
  `<p style="animation-delay:${index * SCENE_SECONDS}s"><b>${index + 1}</b>${text}</p>`;

/**
 * With six scenes a caption is visible for 100 / 6, about 16.7%, of the 18 seconds, which is its
 * 3. `step-end` holds it fully visible until then, with no fading.
 */
const PAGE = `<!doctype html><html lang="en"><meta charset="utf-8"><meta name="viewport" content="width=device-width">
<title>How to use Vantra</title>
<style>
body{margin:0;height:100vh;overflow:hidden;background:#002242;color:#fff;font:600 20px system-ui;text-align:center}
p{position:absolute;inset:0 24px;margin:0;display:grid;place-content:center;gap:12px;opacity:0;animation:scene ${SECONDS}s step-end infinite}
b{font-size:44px;color:#ffc220}
div{position:absolute;bottom:0;height:5px;background:#ffc220;animation:time ${SECONDS}s linear infinite}
@keyframes scene{0%{opacity:1}${100 / SCENES.length}%{opacity:0}}
@keyframes time{from{width:0}to{width:100%}}
</style>${SCENES.map(scene).join('')}<div></div></html>`;

/** Stands in for the company's video player, with a few captions in place of the film. */
export function addTrainingPage(desk: Desk) {
  desk.open('GET', '/training/player', ({ query }) => {
    if (query.videoId !== 'vantra') throw new Refusal(404, 'No such video');
    return Reply.html(PAGE);
  });
}
