// Leaders at home: visible down to the knees, in the wind, holding back a dragon. host_event.mjs shows them.
import {blend, xy} from '../lib/draw.mjs';

import {bustOf, drawHead} from './leader_heads/index.mjs';
import {paintOn} from './card_paint.mjs';
import {flat, ribbon} from './card_scenes/kit.mjs';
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

const sleeveOf = ({palette}) => blend(PALETTES[palette].figure[1], PALETTES[palette].figure[2], 0.12);
/** Fingers over the edge of a card, from the right. Their gloves match the sleeves, so players see whose hands they are. */
function fingers(own, leader) {
  const glove = sleeveOf(leader);
  const [, , , trim] = PALETTES[leader.palette].figure;
  for (const [y, far, wide] of [
    [-21, 18, 12.6],
    [-7.4, 23, 13.4],
    [6.4, 22, 13],
    [19.6, 16, 11.6],
  ]) {
    own(ribbon(xy([10, y * 0.96, 0, y - 1, -far, y + 1.4]), wide, wide, wide * 0.84), leader.skin, {shadow: 4});
    own(ribbon(xy([-far - 1, y + 0.6, -far - 2.4, y + 1]), wide * 0.5, wide * 0.44), '#fff0ea', {...flat, alpha: 0.55});
    own(ribbon(xy([11, y * 0.96, 5, y - 1, 0, y]), wide + 2, wide + 2), trim, {shadow: 3});
    own(ribbon(xy([14, y * 0.96, 8, y - 1, 3, y]), wide + 2, wide + 2), glove, {shadow: 2});
  }
}
// Hands and arms, in units of the screen. The card hides the far arm.
const FAR_HAND = {at: [583, 486], turn: -0.1, flip: -1, size: 1.4};
const NEAR_HAND = {at: [828, 484], turn: 0.08, size: 1.4};
const ARM = xy([1010, 500, 950, 546, 884, 504]);
export const farHand = (cut, leader) => fingers(cut.in(FAR_HAND), leader);
export function nearArm(cut, leader) {
  const own = cut.in(NEAR_HAND);
  const glove = sleeveOf(leader);
  own(ribbon(xy([26, 0, 60, 8]), 44, 34), glove, {shadow: 4});
  own('M2 -27C22 -34 42 -22 46 -2C48 18 32 30 6 28C-2 20 -4 -20 2 -27Z', glove, {shadow: 5});
  fingers(own, leader);
  const sleeve = drawSleeve(cut, ARM, {shoulder: 38, elbow: 31, bell: 1.25, sleeve: glove});
  cuffOn(cut, sleeve, PALETTES[leader.palette].figure[3]);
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
  if (part === 'head') onHead(`mouth_${mouth}`);
  if (part === 'hat') onHead(`brows_${brows}`);
}

/** Leader `id` at home. */
export const hostOf = (id) => ({
  ...bustOf(id, {side: -1, head: 0.84, neck: 158}),
  behind: cloak,
  sleeve: undefined,
  tilt: -0.1,
});
