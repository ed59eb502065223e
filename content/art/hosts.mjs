// Leaders at home: visible down to the knees, in the wind, holding back a dragon. host_event.mjs shows them.
import {blend, xy} from '../lib/draw.mjs';

import {bustOf, drawHead} from './leader_heads/index.mjs';
import {paintOn} from './card_paint.mjs';
import {gripEdge} from './grips.mjs';
import {GOLD} from './leader_looks.mjs';
import {glow} from './menu/stage.mjs';
import {placesOf, puppet} from './puppets.mjs';
import {PALETTES} from './scenery.mjs';
import {cuffOn, drawSleeve} from './sleeves.mjs';

/** The light of the dragon's fire. */
export const FIRELIGHT = {tint: '#ffd69a', way: [-0.85, -0.1], shade: '#1a1048', strong: 0.7};

/** A cloak that blows to the right. */
const cloak = (cut, c) => {
  const shade = blend(c.dark, '#0a0624', 0.3);
  cut('M-48 -24C-70 40 -84 130 -96 250H96C112 210 146 176 176 100C142 112 114 88 96 50C84 20 70 -10 44 -26Z', shade, {
    shadow: 12,
  });
  cut(
    'M40 -10C62 20 76 60 100 84C122 106 146 112 164 108C140 160 108 200 92 240L40 250Z',
    blend(shade, c.middle, 0.36),
    {shadow: 0},
  );
  cut('M44 -26C70 -10 84 20 96 50C114 88 142 112 176 100L173 107C138 116 110 92 92 53C80 22 66 -6 42 -20Z', GOLD, {
    shadow: 3,
  });
};

const sleeveOf = ({palette, arms}) =>
  arms?.sleeve ?? blend(PALETTES[palette].figure[1], PALETTES[palette].figure[2], 0.12);
// Both hands hold the right edge of the card, one above the other. Places are in units of the screen.
const FAR = {hand: {at: [884, 431], turn: 0.2, size: 1.2}, arm: xy([1000, 516, 972, 540, 936, 469])};
const NEAR = {hand: {at: [882, 504], turn: 0.12, size: 1.28}, arm: xy([1046, 540, 1000, 600, 940, 530])};
function armOf(cut, leader, {hand, arm}) {
  const sleeve = drawSleeve(cut, arm, {shoulder: 30, elbow: 25, bell: 1.2, sleeve: sleeveOf(leader)});
  gripEdge(cut.in(hand), leader);
  cuffOn(cut, sleeve, PALETTES[leader.palette].figure[3]);
}
export const farArm = (cut, leader) => armOf(cut, leader, FAR);
export const nearArm = (cut, leader) => armOf(cut, leader, NEAR);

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
  if (part !== 'wings')
    glow(picture, x - 250 * scale, y + 20 * scale, 540 * scale, '#ff5a10', part === 'eyes' ? 0.15 : 0.42);
}
/** How they look at the animal whose tail burns because of them: eyes, brows and mouth. */
const REACTIONS = {thorn: ['worried', 'sad', 'hurt'], banner: ['wild', 'angry', 'hurt'], rune: ['wide', 'sad', 'cry']};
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
  behind: cloak,
  sleeve: undefined,
  tilt: -0.1,
});
