// Leaders at home: visible down to the knees, in the wind, holding back a dragon. host_event.mjs shows them.
import {blend, xy} from '../lib/draw.mjs';

import {paintOn} from './card_paint.mjs';
import {flat, ribbon} from './card_scenes/kit.mjs';
import {gown} from './gowns.mjs';
import {brows, eyes, mouth} from './host_faces.mjs';
import {lookOf} from './large_leaders.mjs';
import {drawHead, LANTERN, MOON, onHead} from './leader_heads.mjs';
import {GOLD} from './leader_looks.mjs';
import {glow, solid} from './menu/stage.mjs';
import {edge} from './paper.mjs';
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

/** Fingers over the edge of a card. They come from the right. */
function fingers(own, skin) {
  for (const [y, far, wide] of [
    [-21, 15, 12.6],
    [-7.4, 20, 13.4],
    [6.4, 19, 13],
    [19.6, 13, 11.6],
  ]) {
    own(ribbon(xy([10, y * 0.96, 0, y - 1, -far, y + 1.4]), wide, wide, wide * 0.84), skin, {shadow: 4});
    own(ribbon(xy([-far - 1, y + 0.6, -far - 2.4, y + 1]), wide * 0.5, wide * 0.44), '#fff0ea', {...flat, alpha: 0.55});
  }
}
// Hands and arms, in units of the screen. The card hides the far arm.
const FAR_HAND = {at: [597, 492], turn: -0.1, flip: -1, size: 1.2};
const NEAR_HAND = {at: [790, 506], turn: 0.08, size: 1.2};
const ARM = xy([962, 492, 974, 572, 846, 526]);
export const farHand = (cut, {skin}) => fingers(cut.in(FAR_HAND), skin);
export function nearArm(cut, {skin, palette}) {
  const own = cut.in(NEAR_HAND);
  own(ribbon(xy([26, 0, 60, 8]), 44, 34), skin, {shadow: 4});
  own('M2 -27C22 -34 42 -22 46 -2C48 18 32 30 6 28C-2 20 -4 -20 2 -27Z', skin, {shadow: 5});
  fingers(own, skin);
  const [, middle, light, accent] = PALETTES[palette].figure;
  const sleeve = drawSleeve(cut, ARM, {shoulder: 38, elbow: 31, bell: 1.25, sleeve: blend(middle, light, 0.12)});
  cuffOn(cut, sleeve, accent);
}

/** Parts that the moon outlines from behind. */
const OUTLINED = ['wings', 'hair', 'hat', 'mantle'];
/** Draws a part of a leader at home: one of PARTS in puppets.mjs, or 'eyes'. */
export function host(picture, leader, place, pose, part) {
  const {x, y, scale} = place;
  const {head} = placesOf(leader, place, pose);
  const around = {...head, radius: 60 * leader.build.head * scale};
  paintOn(picture, {light: FIRELIGHT, face: around, size: 0.8 * scale}, (sheet) =>
    drawPart(sheet, leader, place, pose, part),
  );
  if (part !== 'wings') glow(picture, x - 210 * scale, y + 150 * scale, 330 * scale, '#ff8a20', 0.5);
  if (['cloak', 'hair'].includes(part)) edge(picture, solid(picture), LANTERN, 5 * scale, [-0.9, 0.3], 0.9);
  if (OUTLINED.includes(part)) edge(picture, solid(picture), MOON, 4.4 * scale, [0.8, -0.6], 1);
}
function drawPart(picture, leader, place, pose, part) {
  const {at} = onHead(picture, leader, place, pose);
  if (part === 'eyes') eyes(picture, at, leader);
  else if (!drawHead(picture, leader, place, pose, part)) puppet(picture, leader, place, pose, 'skin_01', part);
  if (part !== 'head') return;
  brows(picture, at, leader);
  mouth(picture, at, leader);
}

/** Leader `id` at home. */
export const hostOf = (id) => {
  const leader = lookOf(id, -1);
  return {
    ...leader,
    build: {head: 1.17, neck: 126, shoulder: 60},
    behind: cloak,
    dress: gown(leader.palette),
    shoulder: undefined,
    sleeve: undefined,
    ...(id === 3 && {cut: 'wild', hasGlasses: false, mark: 'star'}), // in the wind
    tilt: -0.1,
  };
};
