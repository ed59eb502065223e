// Leaders at home: adults in windy weather, visible down to the knees. Cards of the game float above one hand.
import {blend, circle, polygon, star, xy} from '../lib/draw.mjs';

import {FACES} from './faces.mjs';
import {gown} from './gowns.mjs';
import {paintOn} from './card_paint.mjs';
import {floatingCards, openHand, sparks} from './host_cards.mjs';
import {brows, eyes, face as faceOf, mouth} from './host_faces.mjs';
import {blink, breath} from './leaders.mjs';
import {through} from './menu/beings.mjs';
import {glow, solid} from './menu/stage.mjs';
import {edge, moved} from './paper.mjs';
import {leaderOf, PARTS, placesOf, puppet} from './puppets.mjs';
import {PALETTES} from './scenery.mjs';

const GOLD = '#e6bd62';
const LANTERN = '#ffb765';
const MOON = '#ffe08a';
/** The light of the cards above the open hand. */
const CARDLIGHT = {tint: '#ffe6b0', way: [-0.8, -0.45], shade: '#1a1048'};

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

const both = (draw) => [-1, 1].forEach(draw);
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

/** A finger from its base to its tip. */
const finger = ([ax, ay], [bx, by], wide) => {
  const long = Math.hypot(bx - ax, by - ay);
  return moved(
    `M0 ${-wide / 2}C${long * 0.4} ${-wide * 0.56} ${long - 3} ${-wide * 0.5} ${long} ${-wide * 0.3}C${
      long + 3.4
    } 0 ${long + 2} ${wide * 0.4} ${long - 3} ${wide * 0.46}C${long * 0.4} ${wide * 0.5} 0 ${
      wide * 0.5
    } 0 ${wide / 2}C-4 3 -4 -3 0 ${-wide / 2}Z`,
    ax,
    ay,
    Math.atan2(by - ay, bx - ax),
  );
};
/** A hand around something upright, with the thumb over the fingers. The wrist comes from the lower left. */
function grip(cut, skin) {
  const shade = (by) => blend(skin, '#8a3a4a', by);
  cut('M-30 34C-24 22 -22 14 -21 2C-18 -14 2 -20 14 -16C26 -10 27 12 18 22C8 30 -4 28 -12 42Z', shade(0.12), {
    shadow: 6,
  });
  for (const [y, x, wide] of [
    [18, -5, 10.4],
    [8.4, -9, 11.4],
    [-2, -10, 11.8],
    [-12, -8, 11.4],
  ])
    cut(finger([19 - Math.abs(y - 3) * 0.22, y - 2], [x, y + 1.6], wide), shade(0.02), {shadow: 3, rim: 1.6});
  cut(
    'M-24 14C-28 0 -20 -18 -6 -25C2 -29 11 -27 12 -21C12 -14 4 -14 -2 -11C-9 -7 -9 3 -11 12C-13 20 -22 20 -24 14Z',
    skin,
    {shadow: 5, rim: 2.4},
  );
  cut('M2 -25C7 -28 11 -25 11 -21C7 -19 4 -21 2 -25Z', '#ffe9dc', {shadow: 0});
}
// Sleeves by the position of the elbow: one layer from the shoulder to the wrist, its folds, and the position of the
// cuff.
const SLEEVES = {
  bend: {
    sheet:
      'M44 -74C32 -55 18 -38 5 -30C-3 -35 -11 -45 -18 -56L-43 -39C-38 -22 -31 -6 -20 8C-14 18 -6 21 4 18C30 11 60 -4 82 -20C86 -44 62 -76 44 -74Z',
    folds:
      'M5 -30C4 -16 -4 -4 -17 3C-8 -6 -2 -18 5 -30ZM5 -30C10 -20 10 -8 4 5C4 -8 3 -18 5 -30ZM-20 8C-14 18 -6 21 4 18C30 11 60 -4 82 -20L78 -30C56 -14 28 2 4 9C-6 12 -14 12 -20 8Z',
    cuff: [-31, -47, Math.PI - 0.588],
  },
  elbow: {
    sheet:
      'M-6 -70C-1 -56 2 -44 5 -33L12 -39L35 -22C30 -8 20 7 10 15C2 21 -9 19 -15 10C-26 -8 -39 -30 -47 -53C-44 -76 -16 -84 -6 -70Z',
    folds:
      'M5 -33C6 -20 1 -6 -9 5C-6 -8 -3 -20 5 -33ZM10 15C2 21 -9 19 -15 10C-26 -8 -39 -30 -47 -53L-38 -54C-31 -32 -19 -12 -8 3C-4 10 2 14 10 15Z',
    cuff: [23, -30, Math.PI + 0.64],
  },
};
/** Positions of joints at home, relative to the previous joint: elbows, hands, and the cards above the open one. */
export const JOINTS_AT_HOME = {
  bend: [-58, 46],
  palm: [-61, -91.5],
  elbow: [26, 58],
  hand: [39.3, -52.9],
  aura: [-203, -203],
};
function sleeve(cut, {palette}, {sheet, folds, cuff}) {
  const [dark, middle, light, accent] = PALETTES[palette].figure;
  const cloth = blend(middle, light, 0.12);
  const wrist = (path) => moved(path, ...cuff);
  cut(wrist('M-15 -6L15 -6L21 12L14 24L7 15L0 26L-7 15L-14 23L-21 12Z'), blend(middle, dark, 0.45), {
    shadow: 5,
    rim: 1.6,
  });
  cut(sheet, cloth, {shadow: 7, rim: 3});
  cut(folds, blend(middle, dark, 0.7), {shadow: 0, alpha: 0.36});
  cut(wrist('M-15 -6L15 -6L19 8L12 18L5 10L-2 19L-9 10L-15 16L-19 8Z'), cloth, {shadow: 4, rim: 1.6});
  cut(wrist('M-16 -9C-6 -4 8 -4 16 -9L17 -1C8 5 -8 5 -17 -1Z'), accent, {shadow: 3, rim: 0});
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
const OUTLINED = ['wings', 'hair', 'hat', 'fore', 'mantle'];
/** Draws a part of a leader at home, as `puppet` does. */
export function host(picture, leader, place, pose, face, part) {
  const {x, y, scale} = place;
  if (part === 'cards') drawPart(picture, leader, place, pose, face, part);
  else {
    const {head} = placesOf(leader, place, pose);
    const around = {...head, radius: 60 * leader.build.head * scale};
    paintOn(picture, {light: CARDLIGHT, face: around, size: 0.8 * scale}, (sheet) => {
      if (part === 'palm') sheet.depth = 0.3; // its sheets overlap where no edge shall be seen
      drawPart(sheet, leader, place, pose, face, part);
    });
  }
  if (part === 'cloak' || part === 'lower')
    // a lantern stands on the ground, on the left of the picture
    glow(picture, x - 200 * scale, y + 330 * scale, 270 * scale, '#ff8a20', 0.62);
  if (['cloak', 'lower', 'hair'].includes(part)) edge(picture, solid(picture), LANTERN, 5 * scale, [-0.9, 0.3], 0.9);
  if (OUTLINED.includes(part)) edge(picture, solid(picture), MOON, 4.4 * scale, [0.8, -0.6], 1);
}
function drawPart(picture, leader, place, pose, face, part) {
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
    head: () =>
      faceOf(on(onFace(0)), leader, {dark, middle, light, accent}, () => picture.formFace(onFace(0), [-7, 1], leader)),
    eyes_open: () => eyes(picture, onSkin, leader),
    brows_level: () => brows(picture, onSkin, leader),
    mouth_calm: () => mouth(picture, onSkin),
    fringe: () => fringe(on(onFace(0.35)), leader),
    lower: () => sleeve(on({...at.bend, turn: at.body.turn}), leader, SLEEVES.bend),
    fore: () => sleeve(on({...at.elbow, turn: at.body.turn}), leader, SLEEVES.elbow),
    cards: () => floatingCards(picture, at.aura),
    palm: () => {
      openHand(sheets(picture, {...at.palm, scale: at.palm.scale * 1.16, turn: 0}, at.palm), leader.skin);
      sparks(picture, at.palm);
    },
  }[part];
  if (draw) {
    draw();
    return;
  }
  puppet(picture, leader, place, pose, face, part);
  if (part === 'item') grip(sheets(picture, at.hand, at.hand), leader.skin);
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
/** Leader `id` at home. lit: as in a puppet's pose. */
export const hostOf = (id) => {
  const leader = leaderOf(id);
  return {
    ...leader,
    ...(id === 1 && {hair: '#8fc24e', shade: '#124a3c', skin: '#fad6b2', wears: wreath}), // a colour that stands out from the moon
    build: {head: 1.17, neck: 126, shoulder: 60},
    behind: cloak,
    dress: gown(leader.palette),
    rests: 'merry',
    turned: [-5, 1],
    tilt: -0.1,
  };
};
const isSeenAtHome = (name) => {
  const [kind, look] = name.split('_');
  return !['aura', 'hem', 'hand', 'free', 'arm'].includes(kind) && (!look || FACES.skin_01.includes(look));
};
/** The parts of leaders at home. They have a single expression, and their cards hang on a joint of their own. */
export const PARTS_AT_HOME = PARTS.filter(([name]) => isSeenAtHome(name)).map(([name, joint]) => [
  name,
  name === 'cards' ? 'aura' : joint,
]);
const FACE_AT_HOME = PARTS_AT_HOME.map(([name]) => name).filter((name) => name.includes('_'));
/** The same parts for each face that the game may ask for. */
export const FACES_AT_HOME = Object.fromEntries(Object.keys(FACES).map((face) => [face, FACE_AT_HOME]));
/** The motion at home: the leader looks out over the land, and sometimes shows the cards. */
export function atHome() {
  const length = 14;
  const [wave, end] = [8, 10.4];
  const rest = (value, ...acts) => [[0, value], ...acts, [length, value]];
  const moved = (value, ...acts) => rest(value, [wave, value], ...acts, [end, value]);
  const {body, hair, hat} = breath(length / 4);
  const often = (keys) =>
    [0, 1, 2, 3].flatMap((n) =>
      keys.slice(n ? 1 : 0).map(([t, v]) => [Math.round((t + (n * length) / 4) * 1000) / 1000, v]),
    );
  const each = (part) => Object.fromEntries(Object.entries(part).map(([value, keys]) => [value, often(keys)]));
  const idle = {
    length,
    loop: true,
    parts: {
      body: {...each(body), turn: rest(2, [3, 3], [6, 1], [wave, 2], [end, 3])},
      hair: each(hair),
      hat: each(hat),
      wings: {turn: rest(0, [3.5, 2.4], [7, -0.8], [10.5, 2])},
      head: {turn: rest(4, [2.4, 7], [4.6, 6], [6, -2], [wave + 0.4, -5], [end, 3])},
      eyes: {scaleY: blink(1.6, 4.9, 5.2, 7.4, 11.3, 13)},
      arm: {turn: rest(0, [3.5, 3], [7, -1], [10.5, 3])},
      free: {turn: moved(0, [wave + 0.5, -7], [end - 0.5, -6])},
      palm: {turn: moved(0, [wave + 0.5, 9], [wave + 1, 4], [wave + 1.5, 9], [end - 0.5, 4])},
      aura: {
        y: rest(0, [1.8, 3], [3.6, 0], [5.4, 3], [wave, 0], [wave + 0.6, 6], [end - 0.5, 5]),
        turn: rest(-2, [3, -3], [6, -1], [wave + 0.6, -4], [end, -3]),
      },
    },
  };
  return {idle};
}
