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
/** Fingers over the edge of a card, from the right. They are bare, so players see at once whose hands these are. */
function fingers(own, {skin}) {
  const fold = blend(skin, '#7a2440', 0.5);
  for (const [y, far, wide] of [
    [-22, 21, 13.4],
    [-7.6, 28, 14.4],
    [7, 27, 14],
    [20.6, 20, 12.4],
  ]) {
    const way = xy([13, y * 0.94, 1, y - 1.6, -far * 0.55, y - 0.6, -far, y + 2]);
    own(ribbon(way, wide * 0.94, wide * 1.06, wide, wide * 0.8), skin, {shadow: 5});
    own(ribbon(xy([-far * 0.42, y - 4.6, -far * 0.36, y, -far * 0.42, y + 3.6]), 0.8, 1.7, 0.8), fold, {
      ...flat,
      alpha: 0.6,
    });
    own(ribbon(xy([-far + 1, y + 1.4, -far - 3, y + 2.2]), wide * 0.42, wide * 0.4), blend(skin, '#fff0ea', 0.6), {
      ...flat,
      alpha: 0.7,
    });
  }
}
// Hands and arms, in units of the screen. The card hides the far arm.
const FAR_HAND = {at: [530, 500], turn: 0.02, flip: -1, size: 1.5};
const NEAR_HAND = {at: [851, 496], turn: 0.1, size: 1.5};
const ARM = xy([1016, 506, 984, 566, 920, 510]);
export const farHand = (cut, leader) => fingers(cut.in(FAR_HAND), leader);
export function nearArm(cut, leader) {
  const own = cut.in(NEAR_HAND);
  own(ribbon(xy([24, 0, 56, 8]), 40, 30), leader.skin, {shadow: 4});
  own('M4 -28C22 -33 40 -22 45 -4C47 16 32 29 8 28C0 20 -2 -20 4 -28Z', leader.skin, {shadow: 5});
  fingers(own, leader);
  const sleeve = drawSleeve(cut, ARM, {shoulder: 38, elbow: 31, bell: 1.25, sleeve: sleeveOf(leader)});
  cuffOn(cut, sleeve, PALETTES[leader.palette].figure[3]);
}

/** The fire shines on one side of the face. Brow, cheeks and chin stand out, and the other side lies in shade. */
function formFace(sheet, {skin, build}, {x, y, turn, scale}) {
  const up = (build.lift ?? 0) * scale;
  const place = {x: x + Math.sin(turn) * up, y: y - Math.cos(turn) * up, turn, scale: scale * build.head};
  const [shade, warm, light] = [blend(skin, '#4c1048', 0.66), blend(skin, '#e0703c', 0.4), blend(skin, '#fff0c0', 0.7)];
  for (const [at, size, tone, alpha] of [
    [[-10, 10], [150, 170], warm, 0.5],
    [[84, 20], [78, 140], shade, 0.9],
    [[34, 116], [96, 40], shade, 0.7],
    [[0, -80], [120, 44], shade, 0.6], // below the hair
    [[-62, -12], [38, 30], shade, 0.4], // the eyes lie deeper
    [[28, -6], [38, 30], shade, 0.4],
    [[-66, 46], [30, 22], '#ff5a48', 0.4],
    [[48, 54], [30, 22], '#e83c54', 0.4],
    [[-84, 24], [18, 34], light, 0.8],
    [[-8, 12], [13, 34], shade, 0.55], // beside the nose
    [[-26, 2], [8, 28], light, 0.8],
    [[-20, 46], [22, 9], shade, 0.6],
    [[-20, 87], [24, 8], shade, 0.55], // below the lip
    [[-20, 102], [22, 11], light, 0.7],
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
    if (part === 'head') formFace(sheet, leader, head);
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
