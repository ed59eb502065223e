// The table of each stage: a wooden tray with a paper bay in it, in the light of two lamps. The villages at its rims
// are lit and detailed. The water below the cards is calm and even. Each side has its own colour: the opponent's half
// mirrors the evening sky, the player's half is a clear blue or green.
import {blend, circle, color, down, mix, noise2, Picture, polygon, random, rect, star, xy} from '../../lib/draw.mjs';
import {lighthouse} from '../bay.mjs';

import {coarse, MARGIN, MAT, number} from './field.mjs';
import {bayOf, landmark, OPEN} from './horizons.mjs';

// sides: lights behind the opponent's and the player's cards; sky: from the top to the horizon; sea: from there to the
// front; land: from far to near; light: the moon's
const CLOTHS = {
  1: {
    sides: ['#c88a2c', '#1f967c'],
    sky: ['#0c3440', '#3f8a78', '#f2d890'],
    sea: ['#78a884', '#2f7a78', '#1c5468', '#123c54'],
    land: ['#4f8f74', '#32705e', '#1f5049'],
    light: '#f4ffc0',
    roof: '#e87c5a',
  },
  2: {
    sides: ['#c43c5c', '#2c7ac8'],
    sky: ['#231848', '#7a4790', '#f4a08c'],
    sea: ['#a8668e', '#6a4a94', '#403c82', '#292c68'],
    land: ['#7a5a98', '#56427e', '#3a2f62'],
    light: '#ffd0c4',
    roof: '#d8607c',
  },
  3: {
    sides: ['#e04a1c', '#20789c'],
    sky: ['#2c0f20', '#8e2f34', '#ffa04c'],
    sea: ['#b85844', '#7a3444', '#4c2844', '#33203c'],
    land: ['#8a4038', '#5e2c34', '#40202e'],
    light: '#ffd27a',
    roof: '#ffb04a',
  },
  4: {
    sides: ['#d8562a', '#2f7cc4'],
    sky: ['#1c2050', '#74508c', '#f8b488'],
    sea: ['#a87488', '#5e5690', '#38468a', '#243470'],
    land: ['#86688a', '#5e4e78', '#40395e'],
    light: '#ffe0b0',
    roof: '#d84c48',
  },
  5: {
    sides: ['#d8983c', '#3a96d4'],
    sky: ['#243c88', '#7c8cc8', '#fbe0b4'],
    sea: ['#a8a4c4', '#5c7ab8', '#3a60a4', '#28488a'],
    land: ['#8090c0', '#5c70aa', '#42568c'],
    light: '#fff2cc',
    roof: '#f0b850',
  },
  6: {
    sides: ['#cc5a34', '#2f68b4'],
    sky: ['#241a3c', '#7c4660', '#f8a868'],
    sea: ['#a86a68', '#644a70', '#40406c', '#2a2e58'],
    land: ['#806050', '#5c4850', '#403848'],
    light: '#ffdc9c',
    roof: '#e07c4c',
  },
  7: {
    sides: ['#d8702a', '#159c9c'],
    sky: ['#0e2c48', '#2f7c8c', '#f8c088'],
    sea: ['#7c9c90', '#2c7890', '#1e5680', '#163e68'],
    land: ['#4c8c90', '#306c7c', '#205064'],
    light: '#ffe4b4',
    roof: '#f0904c',
  },
  9: {
    sides: ['#d8562a', '#2b93bd'],
    sky: ['#1a1c54', '#6c4898', '#ffa888'],
    sea: ['#b47090', '#6c509c', '#40468e', '#263474'],
    land: ['#5c8494', '#3e6686', '#2b4a70'],
    light: '#ffd8a8',
    roof: '#e0604f',
  },
};

const [TABLE_W, TABLE_H] = MAT;
const {side: LEFT, above: TOP, below: BELOW} = MARGIN;
const W = TABLE_W + 2 * LEFT;
const H = TABLE_H + TOP + BELOW;
const C = W / 2;
const RIGHT = W - LEFT;
const BOTTOM = H - BELOW;
const CREAM = '#fff2cf';
const NIGHT = '#0b0e34';
const WINDOW = '#ffdf94';
const AMBER = '#ff9b3d';
const EDGE = '#ffdca8';
const HORIZON = TOP + 172;
const BOARD = rect(LEFT + 22, TOP + 18, TABLE_W - 44, TABLE_H - 44, 62);
const SHEET = rect(LEFT + 50, TOP + 50, TABLE_W - 100, TABLE_H - 100, 36);
const GOLD = {
  from: [0, TOP],
  to: [0, BOTTOM],
  stops: [
    [0, '#e0b478'],
    [0.45, '#8c6038'],
    [1, '#c89a5c'],
  ],
};
const whole = (data) => ({x: 0, y: 0, width: W, height: H, data});
const tones = (colors, t) => {
  const at = Math.max(0, Math.min(0.999, t)) * (colors.length - 1);
  const k = Math.floor(at);
  return mix(colors[k], colors[k + 1], at - k);
};
const farness = (y) => Math.max(0, Math.min(1, (y - HORIZON) / (BOTTOM - HORIZON)));
// In pixels: y of both rows of cards, y of the line between the sides, and half the width of the rows' light.
const ROWS = [505, 775];
const SEAM = 640;
const BROAD = 640;
/**
 * A colour of the dark water, in the lights behind both rows of cards. These start at the leaders and end at the seam.
 */
const lit = (sides, tone, x, y, strength) =>
  sides.reduce(
    (c, side, row) => {
      const aside = Math.abs(x - C);
      const [beyond, own] = [ROWS[row], SEAM].map((from) => (y - from) * (row ? 1 : -1));
      const road = beyond > 0 ? 0.85 * Math.exp(-((aside / 210) ** 2)) : 0;
      const shine = Math.exp(-((aside / BROAD) ** 3) - (Math.max(0, beyond) / 420) ** 2);
      const by = strength * Math.max(0, Math.min(1, own / 20 + 0.5)) * Math.max(road, shine);
      return c.map((v, i) => v + (side[i] - v) * by);
    },
    tone.slice(0, 3),
  );

// ---- background
function sky(p, {sky, sides: [ember]}) {
  const tone = sky.map((one, i) => blend(blend(one, ember, 0.16 * i), NIGHT, 0.26 - 0.1 * i));
  const board = p.cover(BOARD, undefined, 90);
  p.paint(p.blur(board, 44), '#ffa04c', {alpha: 0.3}); // light of the table's lamps on the ground
  p.paint(p.blur(board, 12), '#0a0820', {alpha: 0.7, down: 8});
  p.fill(BOARD, down(TOP + 18, HORIZON, ...tone));
  const next = random(5);
  for (let i = 0; i < 70; i++)
    p.fill(circle(LEFT + 70 + next() * (TABLE_W - 140), TOP + 66 + next() * 70, 0.8 + next() * 1.5), CREAM, {
      alpha: 0.4 + next() * 0.5,
    });
  const noise = noise2(17);
  for (const [k, high] of xy([0, 96, 1, 58])) {
    const points = Array.from({length: 121}, (_, i) => {
      const t = i / 120;
      const aside = Math.abs(t - 0.5) * 2;
      return [
        LEFT + 24 + t * (TABLE_W - 48),
        HORIZON + 8 - high * (0.25 + 0.75 * aside) * noise(t * 9 + k * 5, k, 3) * 1.5,
      ];
    });
    p.fill(
      polygon([[LEFT + 24, HORIZON + 20], ...points, [RIGHT - 24, HORIZON + 20]]),
      blend(tone[1], tone[2], 0.28 - k * 0.3 + (k ? 0.12 : 0)),
      {shadow: 8},
    );
  }
}
/** Each layer of waves is in front of the previous one and throws a shadow on it. */
function waves(p, {sea, sky, light, sides: [theirs, mine]}) {
  const sides = [blend(sky[1], theirs, 0.1), mine];
  const water = [blend(sides[0], NIGHT, 0.12), mine].map(color);
  const crests = sides.map((tone) => color(blend(tone, '#fff0d4', 0.12)));
  const colors = sea.map((tone) => color(blend(tone, NIGHT, 0.45)));
  const open = p.union([p.cover(BOARD)]).data;
  const next = random(23);
  const sheets = 5;
  const cut = (mask) => whole(mask.data.map((v, i) => v * open[i]));
  for (let k = 0; k < sheets; k++) {
    const far = k / (sheets - 1);
    const y = HORIZON + (BOTTOM - 50 - HORIZON) * far ** 1.12;
    const long = 100 + 90 * far;
    const high = 9 + 17 * far;
    let x = -long * (k % 2 ? 0.5 : 0.95);
    let path = `M${x} ${H}V${y}`;
    while (x < W) {
      const step = long * (0.8 + next() * 0.4);
      const crest = y + (next() - 0.5) * high * 0.5;
      path += `C${x + step * 0.3} ${y + high * 1.25} ${x + step * 0.74} ${y + high * 1.2} ${x + step} ${crest}`;
      x += step;
    }
    const sheet = p.union([p.cover(`${path}V${H}Z`)]);
    p.paint(cut(p.blur(sheet, 20)), '#0c0c34', {alpha: 0.12});
    const own = tones(colors, far);
    const deep = tones(colors, far + 0.22);
    p.paint(cut(sheet), (px, py) => {
      const low = Math.min(1, Math.max(0, (py - y) / 110));
      return [...lit(water, mix(own, deep, low), px, py, 0.96 - 0.14 * low), 1];
    });
    const edge = cut(whole(sheet.data.map((v, i) => Math.max(0, v - (sheet.data[i - 2 * W] ?? 1)))));
    p.paint(edge, (px, py) => [...lit(crests, mix(tones(colors, far - 0.25), color(light), 0.12), px, py, 0.9), 1], {
      alpha: 0.14,
    });
  }
}
/** The moon's golden reflection on the water, from one leader to the other. It is wider and brighter near the player. */
function moonPath(p, {light}) {
  const next = random(41);
  const gold = blend(light, '#ffcf7a', 0.6);
  const [left, right] = [C - 170, C + 170];
  const haze = ['00', '50', '00'].map((alpha, i) => [i / 2, gold.slice(0, 7) + alpha]);
  p.fill(`M${left} ${SEAM}H${right}V${BOTTOM - 52}H${left}Z`, {from: [left, 0], to: [right, 0], stops: haze});
  for (let y = HORIZON + 24; y < BOTTOM - 56; y += 5 + 4 * farness(y)) {
    const near = farness(y);
    const x = C + (2 * next() - 1) * (34 + 40 * near);
    const long = (24 + 56 * next() ** 2) * (0.7 + 0.6 * near);
    const thick = 3 + 3.5 * near;
    p.fill(`M${x - long} ${y}Q${x} ${y - thick} ${x + long} ${y}Q${x} ${y + thick} ${x - long} ${y}Z`, gold, {
      alpha: (y < SEAM ? 0.12 : 0.3) + 0.24 * next(),
    });
  }
}
/** A thin line where both lights meet. */
function seam(p, {light}) {
  const tone = blend(light, '#ffe2a8', 0.6);
  const wide = 560;
  const crest = [];
  const foot = [];
  for (let i = 0; i <= 80; i++) {
    const t = i / 40 - 1;
    const y = SEAM + 3 * Math.sin(i * 0.55);
    const thick = 2 * (1 - t ** 4) + 0.2;
    crest.push([C + t * wide, y - thick]);
    foot.unshift([C + t * wide, y + thick]);
  }
  const fade = {
    from: [C - wide, 0],
    to: [C + wide, 0],
    stops: [
      [0, `${tone}00`],
      [0.14, tone],
      [0.86, tone],
      [1, `${tone}00`],
    ],
  };
  p.fill(polygon([...crest, ...foot]), fade, {alpha: 0.75, glow: 16, glowColor: `${tone}70`});
}
/** The rim of the tray: planks of warm wood between lines of brass. */
function frame(p) {
  const border = (from, to, r) => {
    const of = (m, r) => p.union([p.cover(rect(LEFT + m, TOP + m, TABLE_W - 2 * m, TABLE_H - 2 * m, r))]);
    const [outer, inner] = [of(from, r), of(to, Math.max(8, r - to + from))];
    return whole(outer.data.map((v, i) => v * (1 - inner.data[i])));
  };
  const grain = noise2(29);
  const [dark, light] = [color('#8a4a28'), color('#d8935a')];
  const wood = border(4, 50, 66);
  const inside = p.union([p.cover(SHEET)]).data;
  const shade = p.blur(wood, 26);
  p.paint(whole(shade.data.map((v, i) => v * inside[i])), '#140a24', {alpha: 0.75, down: 8});
  p.paint(wood, (px, py) => {
    const [left, top] = [Math.min(px - LEFT, RIGHT - px), Math.min(py - TOP, BOTTOM - py)];
    const [along, across] = left < top ? [py, left] : [px, top];
    const plank = 0.12 * (Math.floor(along / 236) % 2);
    const lamp = Math.exp(-(Math.hypot(Math.max(0, left - 27), Math.max(0, top - 27)) / 300));
    const t = 0.2 + 0.45 * grain(along / 90, across / 5, 3) + plank + 0.4 * lamp - 0.004 * Math.abs(across - 20);
    return [...mix(dark, light, Math.max(0, Math.min(1, t))), 1];
  });
  p.paint(border(4, 8, 66), '#ffd9a0', {alpha: 0.8});
  p.paint(border(43, 51, 27), GOLD);
  p.paint(border(50, 53, 20), '#2a1420', {alpha: 0.6});
}
/** Lamps in the far corners of the tray, and their light on everything around them. The near corners have knobs. */
function lamps(p) {
  for (const x of [LEFT + 30, RIGHT - 30])
    p.fill(star(x, BOTTOM - 30, 24, 21, 8), GOLD, {shadow: 7}).fill(circle(x, BOTTOM - 31, 14), '#ffe2ac', {shadow: 3});
  for (const [x, y] of xy([LEFT + 30, TOP + 30, RIGHT - 30, TOP + 30])) {
    const glow = {center: [x, y], radius: 136, stops: xy([0, '#ffb860a0', 0.35, '#ff9b3d40', 1, '#ff9b3d00'])};
    p.fill(circle(x, y, 136), glow, {add: true, alpha: 0.75});
    p.fill(star(x, y, 37, 33, 8), GOLD, {shadow: 9});
    p.fill(circle(x, y, 25), '#5a2c1c').fill(
      circle(x, y, 22),
      {center: [x - 5, y - 7], radius: 30, stops: xy([0, '#fffbe0', 0.5, '#ffd27a', 1, '#f08a3c'])},
      {glow: 18, glowColor: AMBER},
    );
  }
}

// ---- the shores
/** Houses with lit windows. Size 1 is 60 wide. */
function house(p, place, {land, roof}, tone = 0) {
  const wall = blend(land[0], '#fff0d8', 0.42 - tone * 0.16);
  const {x, scale} = place;
  p.fill('M13 -44H22V-18H13Z', blend(roof, '#2a1440', 0.45), {place, shadow: 3});
  p.fill(
    'M-27 30V-12L0 -38L27 -12V30Z',
    {
      center: [x, place.y + 5 * scale],
      radius: 38 * scale,
      stops: [
        [0, '#d08c58'],
        [0.5, '#b8744c'],
        [1, wall],
      ],
    },
    {place, shadow: 5},
  );
  p.fill('M-35 -6L0 -42L35 -6L29 0L0 -29L-29 0Z', blend(roof, land[1], tone * 0.4), {place, shadow: 3});
  p.fill('M-36 -7L0 -44L36 -7L33 -5L0 -39L-33 -5Z', EDGE, {place});
  p.fill('M-16 -2H-5V12H-16ZM5 -2H16V12H5Z', WINDOW, {place, glow: 9 * scale, glowColor: '#ffa040'});
}
function castle(p, place, {land, roof}) {
  const {x, scale} = place;
  const wall = blend(land[0], '#fff0d8', 0.36);
  const stone = {
    from: [x - 60 * scale, 0],
    to: [x + 60 * scale, 0],
    stops: [
      [0, wall],
      [1, blend(wall, land[2], 0.6)],
    ],
  };
  p.fill('M-22 20V-74H22V20Z', stone, {place, shadow: 6});
  p.fill('M-29 -70L0 -122L29 -70Z', roof, {place, shadow: 5}).fill('M-29 -70L0 -122L-24 -70Z', EDGE, {place});
  p.fill(
    'M-62 40V-34H-34V40ZM34 40V-44H62V40ZM-40 40V-8H-30V-16H-20V-8H-10V-16H0V-8H10V-16H20V-8H30V-16H40V40Z',
    stone,
    {place, shadow: 6},
  );
  p.fill('M-68 -30L-48 -72L-28 -30ZM28 -40L48 -84L68 -40Z', roof, {place, shadow: 4});
  p.fill('M-1 -120V-146H20L14 -139L20 -132H1V-120Z', '#ffd27a', {place});
  p.fill('M-11 40V18Q-11 6 0 6Q11 6 11 18V40ZM-5 -58H5V-42H-5ZM-52 -20H-44V-6H-52ZM44 -28H52V-14H44Z', WINDOW, {
    place,
    glow: 10 * scale,
    glowColor: AMBER,
  });
}
const pine = (x, y, s) =>
  `M${x} ${y - s * 2.6}L${x + s * 0.46} ${y - s * 1.3}L${x + s * 0.24} ${y - s * 1.3}` +
  `L${x + s * 0.66} ${y + s * 0.3}L${x - s * 0.66} ${y + s * 0.3}L${x - s * 0.24} ${y - s * 1.3}L${x - s * 0.46} ${
    y - s * 1.3
  }Z`;

/** Land is greener than the water, so that both can be told apart at night. */
const green = (tone) => blend(tone, '#1f7c5c', 0.62);

/** A hill that slopes from the edge of the table down to the water. end: -1 on the left, 1 on the right. */
function hill(p, cloth, {end, top, foot, long, seed, tone}, open) {
  const noise = noise2(seed);
  const edge = end < 0 ? LEFT + 36 : RIGHT - 36;
  const {land, light} = cloth;
  const level = (t) => top + (foot - top) * (1 - Math.sqrt(1 - t ** 2.2)) - 34 * noise(t * 5, 1, 3) * (1 - t);
  const points = Array.from({length: 91}, (_, i) => Math.sin(((i / 90) * Math.PI) / 2)).map((t) => [
    edge - end * long * t,
    level(t),
  ]);
  const cut = (mask) => whole(p.union([mask]).data.map((v, i) => v * open[i]));
  const shape = p.cover(polygon([[edge, foot + 26], ...points, [edge - end * long * 0.6, foot + 16]]), undefined, 50);
  p.paint(cut(p.blur(shape, 22)), '#0c0c34', {alpha: 0.5, down: 8});
  p.paint(
    cut(shape),
    down(
      top - 20,
      foot + 10,
      ...[blend(land[tone], light, 0.2), land[tone], blend(land[2], '#14143c', 0.25)].map(green),
    ),
  );
  for (let i = 0; i < 5 && foot < 900; i++) {
    // reflections of the windows in the water
    const x = edge - end * long * (0.5 + i * 0.14);
    const y = foot + 24 + ((i * 7) % 12);
    p.fill(`M${x - 16} ${y}Q${x} ${y - 3} ${x + 16} ${y}Q${x} ${y + 3} ${x - 16} ${y}Z`, WINDOW, {alpha: 0.5});
  }
  const lit = cut(shape);
  p.paint(whole(lit.data.map((v, i) => Math.max(0, v - (lit.data[i - 3 * W] ?? 1)))), light, {alpha: 0.5});
  return (x) => level(Math.max(0, Math.min(1, ((edge - x) * end) / long)));
}
/** Returns the position of the lighthouse's lamp. */
function shores(p, cloth) {
  const open = p.union([p.cover(SHEET)]).data;
  const {land, light} = cloth;
  const wood = (level, list, tone) =>
    p.fill(
      list.map(([x, s]) => pine(x, level(x) + 12, s)).join(''),
      down(TOP, BOTTOM, green(blend(land[tone], light, 0.12)), green(land[2])),
      {shadow: 4},
    );
  const village = (level, list) => {
    for (const [x, scale, tone, lower = 0] of list) house(p, {x, y: level(x) + lower - 12 * scale, scale}, cloth, tone);
  };
  const l = LEFT;
  const r = RIGHT;
  // far: the castle on the left, peaks on the right
  let level = hill(p, cloth, {end: -1, top: HORIZON + 30, foot: 545, long: 250, seed: 3, tone: 0}, open);
  castle(p, {x: l + 128, y: level(l + 128) + 2, scale: 1.25}, cloth);
  wood(level, xy([l + 44, 34, l + 214, 22, l + 236, 18]), 0);
  level = hill(p, cloth, {end: 1, top: HORIZON + 14, foot: 540, long: 270, seed: 5, tone: 0}, open);
  village(level, [
    [r - 214, 0.72, 0.8, 4],
    [r - 84, 0.95, 0.5],
    [r - 150, 0.9, 0.1, 6],
  ]);
  wood(level, xy([r - 40, 36, r - 246, 20]), 0);
  // middle
  level = hill(p, cloth, {end: -1, top: 560, foot: 745, long: 215, seed: 8, tone: 1}, open);
  wood(level, [[l + 190, 24]], 1);
  village(level, [
    [l + 150, 0.95, 0.7, 8],
    [l + 82, 1.15, 0.1, 14],
  ]);
  level = hill(p, cloth, {end: 1, top: 560, foot: 750, long: 230, seed: 11, tone: 1}, open);
  castle(p, {x: r - 112, y: level(r - 112) + 8, scale: 1.05}, cloth);
  wood(level, xy([r - 196, 26, r - 214, 20]), 1);
  // near: the lighthouse
  level = hill(p, cloth, {end: -1, top: 800, foot: 1010, long: 330, seed: 14, tone: 2}, open);
  village(level, [[l + 210, 1.05, 0.6, 6]]);
  const lamp = [l + 118, level(l + 118) - 20 - 148 * 1.25];
  lighthouse(p, {isNight: true}, l + 118, lamp[1] + 148 * 1.25, 1.25);
  wood(level, xy([l + 56, 32, l + 262, 24, l + 292, 18]), 2);
  level = hill(p, cloth, {end: -1, top: 925, foot: 1040, long: 250, seed: 23, tone: 1}, open);
  village(level, [[l + 108, 1.35, 0, 16]]);
  wood(level, xy([l + 58, 26, l + 172, 30, l + 206, 22]), 1);
  level = hill(p, cloth, {end: 1, top: 800, foot: 1010, long: 330, seed: 19, tone: 2}, open);
  village(level, [
    [r - 220, 1, 0.6, 6],
    [r - 110, 1.3, 0.2, 10],
  ]);
  wood(level, xy([r - 50, 40, r - 165, 28, r - 272, 24]), 2);
  level = hill(p, cloth, {end: 1, top: 925, foot: 1040, long: 240, seed: 31, tone: 1}, open);
  village(level, [[r - 172, 1.15, 0.3, 12]]);
  wood(level, xy([r - 62, 34, r - 112, 26, r - 214, 22]), 1);
  return lamp;
}
function beams(p, lamp) {
  for (const reach of [-90, 380])
    p.fill(
      `M0 0L${reach} ${-0.2 * Math.abs(reach)}V${0.18 * Math.abs(reach)}Z`,
      {
        center: lamp,
        radius: Math.abs(reach),
        stops: [
          [0, '#fff0c060'],
          [0.5, '#ffe6a818'],
          [1, '#ffe6a800'],
        ],
      },
      {place: {x: lamp[0], y: lamp[1]}},
    );
}

/** Draws the shores over the water, at dusk: what shines, such as windows, keeps its light. The near shores are brighter. */
function putBehind({data}, {data: shore}) {
  const [night, lamp] = [color(NIGHT), color('#ffc890')];
  for (let i = 0; i < data.length; i += 4) {
    const a = shore[i + 3];
    if (!a) continue;
    const aside = Math.abs(((i >> 2) % W) - C) / (TABLE_W / 2);
    const shine = Math.max(0, Math.min(1, (shore[i + 1] / a - 0.72) * 6));
    const near = Math.max(0, Math.min(1, ((i >> 2) / W - SEAM) / 160 + 0.5));
    const by = (Math.max(0.26, Math.min(0.46, 1.1 - 0.9 * aside)) - 0.14 * near) * (1 - shine);
    for (let k = 0; k < 3; k++) {
      const warm = (shore[i + k] / a) * (0.78 + 0.22 * lamp[k]);
      data[i + k] = data[i + k] * (1 - a) + (warm * (1 - by) + night[k] * by) * a;
    }
    data[i + 3] += (1 - data[i + 3]) * a;
  }
}

function mat(cloth) {
  const p = new Picture(W, H);
  for (const layer of [sky, waves, moonPath, seam, frame]) layer(p, cloth);
  const land = new Picture(W, H);
  const lamp = shores(land, cloth);
  putBehind(p, land);
  beams(p, lamp);
  lamps(p);
  for (let i = 3; i < p.data.length; i += 4) {
    // fewer steps of transparency are enough for the light around it
    const alpha = p.data[i];
    const step = Math.round(alpha * 64) / 64;
    if (alpha < 1) for (let k = i - 3; k <= i; k++) p.data[k] *= step / (alpha || 1);
  }
  return coarse(p);
}

const pictureOf = (id, clothOf) => [`Bg/3DField${number(id)}/mat.png`, () => mat(clothOf())];
export const PICTURES = Object.fromEntries([
  ...Object.entries(CLOTHS).map(([id, cloth]) => pictureOf(Number(id), () => cloth)),
  ...OPEN.filter(landmark).map((id) => pictureOf(id, () => bayOf(id))),
]);
