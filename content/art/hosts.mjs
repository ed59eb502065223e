// Leaders at home: visible down to the knees, in the wind, holding back a dragon. host_event.mjs shows them.
import {blend, circle, xy} from '../lib/draw.mjs';

import {boldLookOf, drawBoldHead} from './bold_leaders/index.mjs';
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

/** A plain dress with a belt, as wide as the arms and the head are large. */
const frock = (cut, c) => {
  const pale = blend(c.middle, c.light, 0.4);
  cut('M-44 40C-66 110 -104 190 -128 290H128C104 190 66 110 44 40Z', c.middle, {shadow: 10});
  cut('M-20 44C-34 120 -44 200 -46 290H40C40 200 32 120 20 44Z', pale, {shadow: 7});
  cut('M-14 -98H14L18 -66L34 -60L0 -16L-34 -60L-18 -66Z', blend(c.skin, '#8a3a4a', 0.14), {shadow: 0});
  cut('M-34 -62C-56 -58 -68 -44 -66 -26C-58 0 -50 24 -46 58H46C50 24 58 0 66 -26C68 -44 56 -58 34 -62L0 -16Z', c.middle, {shadow: 9}); // prettier-ignore
  cut(ribbon(xy([-36, -64, 0, -14, 36, -64]), 10, 12, 10), c.accent, {shadow: 4});
  cut('M-50 38C-18 50 18 50 50 38L53 60C18 72 -18 72 -53 60Z', c.accent, {shadow: 6});
  cut(circle(0, 56, 15), GOLD, {shadow: 4});
};
/** One large leaf, or plate, on the shoulder. */
const pad = (cut, c) => {
  cut('M20 -76C62 -92 108 -64 122 -8C88 -2 58 -8 44 -18C46 -42 36 -62 20 -76Z', blend(c.middle, c.dark, 0.3), {
    shadow: 8,
  });
  cut(ribbon(xy([34, -68, 74, -56, 108, -16]), 3, 6, 2), blend(c.middle, c.light, 0.6), flat);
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
  const onHead = (...kind) => drawBoldHead(picture, leader, place, pose, ...kind);
  if (part === 'eyes') return onHead(part, eyes);
  if (!onHead(part)) puppet(picture, leader, place, pose, 'skin_01', part);
  if (part === 'head') onHead('mouth', mouth);
  if (part === 'hat') onHead('brows', brows);
}

/** Leader `id` at home. */
export const hostOf = (id) => ({
  ...boldLookOf(id, -1, {head: 0.84, neck: 158}),
  behind: cloak,
  dress: frock,
  shoulder: pad,
  sleeve: undefined,
  tilt: -0.1,
});
