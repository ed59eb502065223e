// Leaders at home: adults in windy weather, visible down to the knees, who hold back a dragon.
import {blend, circle, polygon, star, xy} from '../lib/draw.mjs';

import {paintOn} from './card_paint.mjs';
import {flat, ribbon} from './card_scenes/kit.mjs';
import {gown} from './gowns.mjs';
import {brows, eyes, face as faceOf, mouth} from './host_faces.mjs';
import {through} from './menu/beings.mjs';
import {glow, solid} from './menu/stage.mjs';
import {edge} from './paper.mjs';
import {leaderOf, placesOf, puppet} from './puppets.mjs';
import {PALETTES} from './scenery.mjs';
import {cuffOn, drawSleeve} from './sleeves.mjs';

const GOLD = '#e6bd62';
const LANTERN = '#ffb765';
const MOON = '#ffe08a';
/** The light of the dragon's fire. */
export const FIRELIGHT = {tint: '#ffd69a', way: [-0.85, -0.1], shade: '#1a1048', strong: 0.7};

/** Cuts layers of paper for a leader at `from`, who is lit by a lantern on the left and the moon on the right. */
const sheets =
  (picture, place, from) =>
  (shape, tone, {shadow = 7, rim = shadow && 3.4, alpha} = {}) => {
    const {x, y, scale} = from;
    const lit = {
      from: [x - 120 * scale, y + 110 * scale],
      to: [x + 120 * scale, y + 30 * scale],
      stops: [
        [0, blend(tone, LANTERN, 0.34)],
        [0.5, tone],
        [1, blend(tone, '#8a86d8', 0.2)],
      ],
    };
    picture.fill(shape, lit, {place, shadow: shadow * scale, alpha});
    if (!rim) return;
    const sheet = picture.cover(shape, place, 2);
    edge(picture, sheet, MOON, rim * scale, [0.8, -0.55], 0.9);
    edge(picture, sheet, LANTERN, rim * scale, [-0.85, 0.15], 0.9);
  };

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
/** A strip of paper along a curve through these points. It is widest before its middle, and its end is pointed. */
function strip(places, wide) {
  const at = through(places);
  const side = (s) =>
    Array.from({length: 33}, (_, i) => {
      const t = i / 32;
      const [x, y] = at(t);
      const [[ax, ay], [bx, by]] = [Math.max(0, t - 0.02), Math.min(1, t + 0.02)].map(at);
      const w = (s * wide * Math.sin(Math.PI * (0.2 + 0.8 * t)) ** 0.8) / Math.hypot(bx - ax, by - ay);
      return [x - (by - ay) * w, y + (bx - ax) * w];
    });
  return polygon([...side(1), ...side(-1).reverse()]);
}
// Locks of hair from back to front, around the middle of a face: points, width, tone (0: shaded, 3: lit).
const BACK = [
  [xy([30, -64, 60, -14, 66, 34, 90, 62, 116, 62]), 15, 2],
  [xy([34, -50, 58, 18, 70, 70, 98, 98, 126, 106]), 17, 1],
  [xy([28, -40, 52, 30, 56, 82, 80, 122, 110, 140]), 17, 3],
  [xy([18, -30, 40, 50, 38, 100, 56, 136, 84, 152]), 15, 2],
  [xy([-30, -64, -58, -18, -60, 26, -78, 56, -108, 62]), 14, 2],
  [xy([-30, -50, -54, 14, -54, 60, -72, 92, -104, 104]), 15, 1],
  [xy([-22, -40, -44, 30, -42, 76, -54, 108, -80, 126]), 15, 3],
];
const BOB = [
  [xy([30, -60, 58, -16, 60, 24, 78, 46, 100, 44]), 15, 1],
  [xy([22, -50, 50, 4, 50, 40, 62, 60, 82, 64]), 15, 2],
  [xy([-30, -60, -58, -16, -58, 22, -70, 42, -92, 42]), 15, 1],
  [xy([-22, -50, -48, 4, -46, 38, -56, 58, -76, 62]), 15, 2],
];
// parted above the raised brow
const FRINGE = [
  [xy([16, -87, -10, -80, -36, -60, -47, -26, -49, 14, -60, 48]), 10, 1],
  [xy([16, -87, 38, -76, 51, -50, 53, -14, 50, 22, 63, 58]), 9, 1],
  [xy([16, -87, -4, -78, -28, -62, -42, -36, -47, -4]), 12, 2],
  [xy([15, -88, 33, -74, 45, -50, 49, -20, 45, 10]), 10, 2],
  [xy([17, -88, 4, -74, -16, -60, -33, -44, -44, -20]), 12, 3],
  [xy([14, -88, 28, -72, 39, -52, 45, -28]), 9, 3],
  [xy([18, -88, 12, -72, -4, -58, -22, -48, -37, -38]), 11, 2],
  [xy([18, -88, 16, -70, 6, -57, -8, -50, -23, -46]), 8, 1],
];
const tonesOf = (hair, shade = '#3a1650') => [
  blend(hair, shade, 0.74),
  blend(hair, shade, 0.4),
  hair,
  blend(hair, '#fff6c8', 0.4),
];
function locks(cut, {hair, shade}, list, rim) {
  const tones = tonesOf(hair, shade);
  for (const [places, wide, tone] of list) {
    cut(strip(places, wide), tones[tone], {shadow: 7, rim});
    const light = places.slice(0, -1).map(([x, y]) => [x + wide * 0.22, y - 1]);
    cut(strip(light, wide * 0.2), blend(tones[tone], '#fffbe0', 0.55), {shadow: 0, alpha: 0.55});
  }
}
const CAP = 'M-47 -26C-56 -82 -22 -92 4 -90C30 -92 58 -80 50 -24C42 -50 24 -62 4 -62C-18 -62 -40 -50 -47 -26Z';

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
// The arms, in units of the screen. One of them is hidden behind the card.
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

function backHair(cut, leader) {
  cut(
    'M-50 -30C-58 -98 58 -98 54 -30C62 10 60 40 46 62C26 76 -28 76 -44 60C-60 38 -58 6 -50 -30Z',
    tonesOf(leader.hair, leader.shade)[0],
    {shadow: 9},
  );
  locks(cut, leader, leader.cut === 'bob' ? BOB : BACK, 2.4);
}
/** Hair over the brow, with its shadow. */
function fringe(cut, leader) {
  cut(
    'M-41 -40C-40 -70 40 -70 43 -40C43 -26 40 -20 38 -16C30 -34 14 -30 8 -26C-6 -28 -26 -26 -38 -10C-42 -20 -42 -32 -41 -40Z',
    blend(leader.skin, '#a04a48', 0.6),
    {shadow: 0, alpha: 0.34},
  );
  cut(CAP, leader.hair, {shadow: 5});
  locks(cut, leader, FRINGE, 1.2);
}
// Parts that the moon outlines from behind.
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
  const at = placesOf(leader, place, pose);
  const {head: zoom} = leader.build;
  const on = (base) => sheets(picture, base, place);
  /** depth: how much it follows the turn of the face. */
  const onFace = (depth) => {
    const {x, y, turn, scale} = at.head;
    const [aside, down] = leader.turned.map((v) => v * depth * zoom * scale);
    return {
      x: x + aside * Math.cos(turn) - down * Math.sin(turn),
      y: y + aside * Math.sin(turn) + down * Math.cos(turn),
      turn,
      scale: scale * zoom,
    };
  };
  /** Converts a position on the face to the picture's. wide, tall: size; a negative width mirrors. */
  const onSkin = ([px, py], {turn = 0, wide = 1, tall = 1} = {}) => {
    const base = onFace(0);
    const [cos, sin] = [Math.cos(base.turn) * base.scale, Math.sin(base.turn) * base.scale];
    return {
      x: base.x + px * cos - py * sin,
      y: base.y + px * sin + py * cos,
      turn: base.turn + turn,
      sx: base.scale * wide,
      sy: base.scale * tall,
    };
  };
  const [dark, middle, light, accent] = PALETTES[leader.palette].figure;
  const draw = {
    hair: () => backHair(on(onFace(-0.4)), leader),
    head: () => {
      faceOf(on(onFace(0)), leader, {dark, middle, light, accent}, () => picture.formFace(onFace(0), [-7, 1], leader));
      [brows, mouth].forEach((one) => one(picture, onSkin, leader));
    },
    eyes: () => eyes(picture, onSkin, leader),
    fringe: () => fringe(on(onFace(0.35)), leader),
  }[part];
  if (draw) draw();
  else puppet(picture, leader, place, pose, 'skin_01', part);
}

/** Leaves in two rows, with berries between them. */
const wreath = (cut, c) => {
  const leaf = 'M0 4C13 -7 13 -25 0 -40C-13 -25 -13 -7 0 4Z';
  const vein = 'M-1 0H1L0.4 -33H-0.4Z';
  const put = (at, turn, tone) => {
    cut(leaf, tone, {at, turn, shadow: 5});
    cut(vein, blend(tone, '#f6ffc0', 0.6), {at, turn, shadow: 0, alpha: 0.8});
  };
  for (const [x, y, turn] of [
    [-48, -52, -1.4],
    [48, -52, 1.4],
    [-38, -66, -0.9],
    [38, -66, 0.9],
    [-21, -76, -0.45],
    [21, -76, 0.45],
    [0, -80, 0],
  ])
    put([x, y], turn, blend(c.middle, c.dark, 0.42));
  for (const [x, y, turn] of [
    [-46, -56, -1.1],
    [46, -56, 1.1],
    [-31, -69, -0.7],
    [31, -69, 0.7],
    [-12, -76, -0.24],
    [12, -76, 0.24],
  ])
    put([x, y], turn, blend(c.middle, '#d8f08a', 0.22));
  cut(
    xy([-41, -57, -24, -69, 24, -69, 41, -57])
      .map(([x, y]) => circle(x, y, 4))
      .join(''),
    '#ffc25a',
    {shadow: 4},
  );
  cut(star(0, -73, 13, 6.5, 5), '#fff0c0', {shadow: 5});
  cut(circle(0, -73, 4.4), c.accent, {shadow: 0});
};
/** A pointed hat whose tip has fallen over. A higher one would reach the buttons. */
const foldedHat = (cut, c) => {
  cut('M-104 -46C-56 -78 56 -78 108 -40C60 -34 -56 -34 -104 -46Z', c.dark, {shadow: 9});
  cut('M-50 -58C-46 -100 -20 -130 18 -132C56 -134 92 -112 104 -70C84 -92 62 -98 46 -90C50 -80 52 -68 52 -56C20 -70 -20 -70 -50 -58Z', c.middle); // prettier-ignore
  cut('M46 -90C36 -104 20 -112 2 -110C22 -104 36 -92 42 -74Z', c.dark, {shadow: 0, alpha: 0.4});
  cut('M-50 -60C-18 -74 18 -74 52 -58L50 -72C18 -88 -16 -88 -46 -74Z', c.accent, {shadow: 2});
  cut(star(-12, -100, 14, 5, 4), '#fff2c4', {glow: 12, glowColor: c.accent});
};
/** Leader `id` at home. */
export const hostOf = (id) => {
  const leader = leaderOf(id);
  return {
    ...leader,
    ...(id === 1 && {hair: '#8fc24e', shade: '#124a3c', skin: '#fad6b2', wears: wreath}), // a colour that stands out from the moon
    ...(id === 3 && {wears: foldedHat}),
    build: {head: 1.17, neck: 126, shoulder: 60},
    behind: cloak,
    dress: gown(leader.palette),
    turned: [-5, 1],
    tilt: -0.1,
  };
};
