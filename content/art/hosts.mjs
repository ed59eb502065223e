// Leaders at home, who look out from behind the card of a dragon. host_event.mjs shows them.
import {blend, rect, xy} from '../lib/draw.mjs';

import {bustOf, drawHead} from './leader_heads/index.mjs';
import {paintOn} from './card_paint.mjs';
import {flat, many, ribbon} from './card_scenes/kit.mjs';
import {glow} from './menu/stage.mjs';
import {placesOf, puppet} from './puppets.mjs';
import {PALETTES} from './scenery.mjs';
import {cuffOn, drawSleeve} from './sleeves.mjs';

/** The light of the dragon's fire. */
export const FIRELIGHT = {tint: '#ffd69a', way: [-0.85, -0.1], shade: '#1a1048', strong: 0.7};

const sleeveOf = ({palette, arms}) =>
  arms?.sleeve ?? blend(PALETTES[palette].figure[1], PALETTES[palette].figure[2], 0.12);
/** Short fingers over an edge at 0, 0, from right to left. */
const FINGERS = xy([-25, 18, -9.4, 23, 6.4, 23, 21.6, 17]);
const finger = ([y, far], wide) => rect(-far, y - wide / 2, far + 20, wide, wide / 2);
/** A hand that holds the edge. Its wrist is at 52, 16. */
function hand(own, {skin}) {
  const shade = blend(skin, '#8a1c34', 0.5);
  const palm = 'M8 -32C26 -34 42 -22 50 -8L68 8L58 34L36 29C26 31 16 31 8 29Z';
  own(palm + many(4, (i) => finger(FINGERS[i], 16.4)), skin, {shadow: 6});
  own(
    many(3, (i) => ribbon(xy([-13, FINGERS[i][0] + 8, 8, FINGERS[i][0] + 8]), 2, 2.8, 1)),
    shade,
    flat,
  );
}
/** The arm whose hand holds the right edge of the card. Places are in units of the screen. */
export function nearArm(cut, leader) {
  const sleeve = drawSleeve(cut, ARM, {shoulder: 30, elbow: 24, bell: 1.2, sleeve: sleeveOf(leader)});
  hand(cut.in({at: [880, 520], turn: 0.16, size: 1.16}), leader);
  cuffOn(cut, sleeve, PALETTES[leader.palette].figure[3]);
}
const ARM = xy([936, 478, 986, 556, 936, 538]);

/** The fire shines on the front of the face. */
function shineOn(sheet, {x, y, turn, scale}, {skin, build}) {
  const up = (build.lift ?? 0) * scale;
  const place = {x: x + Math.sin(turn) * up, y: y - Math.cos(turn) * up, turn, scale: scale * build.head};
  for (const [at, size, tone, alpha] of [
    [[-60, 10], [90, 150], '#ff8a3c', 0.3],
    [[-84, 20], [26, 90], blend(skin, '#ffcf94', 0.7), 0.8],
    [[70, 60], [60, 110], '#6a3a80', 0.2],
  ])
    sheet.dab(place, at, size, tone, alpha);
}

/** Draws a part of a leader at home: one of PARTS in puppets.mjs, or 'eyes'. */
export function host(picture, leader, place, pose, part) {
  const {x, y, scale} = place;
  const {head} = placesOf(leader, place, pose);
  const around = {...head, radius: 60 * leader.build.head * scale};
  paintOn(picture, {light: FIRELIGHT, face: around, size: 0.8 * scale, grain: 0}, (sheet) => {
    sheet.isSmooth = true;
    drawPart(sheet, leader, place, pose, part);
  });
  glow(picture, x - 250 * scale, y + 20 * scale, 540 * scale, '#ff5a10', part === 'eyes' ? 0.15 : 0.42);
}
/** How they look at the animal whose tail burns because of them: eyes, brows and mouth. */
const REACTIONS = {thorn: ['worried', 'sad', 'oh'], banner: ['worried', 'sad', 'smirk'], rune: ['wide', 'sad', 'oh']};
function drawPart(picture, leader, place, pose, part) {
  const [eyes, brows, mouth] = REACTIONS[leader.palette];
  const onHead = (name) => drawHead(picture, leader, place, pose, name);
  if (part === 'eyes') return onHead(`eyes_${eyes}`);
  if (!onHead(part)) puppet(picture, leader, place, pose, 'skin_01', part);
  if (part === 'head') {
    shineOn(picture, placesOf(leader, place, pose).head, leader);
    onHead(`mouth_${mouth}`);
  }
  if (part === 'hat') onHead(`brows_${brows}`);
}

/** Leader `id` at home. */
export const hostOf = (id) => ({
  ...bustOf(id, {side: -1, head: 0.84, neck: 158}),
  behind: undefined,
  sleeve: undefined,
  tilt: -0.1,
});
