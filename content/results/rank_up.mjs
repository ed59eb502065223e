// A new rank: its medal rises from clouds of paper. The leader looks out from behind it, and a fox bites into its rim.
// The new emblem jumps out of the old one, into the medal. src/battle/view/result/rank/rank_changes.cpp moves the
// parts.
import {many} from '../art/card_scenes/kit.mjs';
import {lay, moved} from '../art/paper.mjs';
import {MASTER, rankIcon} from '../art/rank_icons.mjs';
import {emboss, facets} from '../art/relief.mjs';
import {ribbon as line} from '../art/ribbons.mjs';
import {blend, circle, down, Picture, polygon, random, rect, star, xy} from '../lib/draw.mjs';
import {nightWindow, picture, sprite} from '../lib/parts.mjs';
import {GOLDEN, words} from './layouts.mjs';
import {RANK_UP_SIZE} from './lettering.mjs';
import {BITE, FOX, fox} from './medal_fox.mjs';
import {GRIP, HAND, PEEK} from './medal_leaders.mjs';

const TAU = Math.PI * 2;
const DENSITY = 1920 / 1138; // pixels for each unit of the layout
const units = (pixels) => Math.round(pixels / DENSITY);

// ---- the medal
const MEDAL = [740, 740];
const RIM = 336; // its radius
/** Embossed gold and enamel. The emblem of a rank covers its middle. */
function medal() {
  const p = new Picture(...MEDAL);
  const [x, y] = MEDAL.map((v) => v / 2);
  const around = (count, r, make) =>
    many(count, (i) => {
      const a = ((i + 0.5) * TAU) / count;
      return make(x + Math.sin(a) * r, y - Math.cos(a) * r, a);
    });
  const notch = (u, v, a) => moved('M-4 -15L4 -15L4 15L-4 15Z', u, v, a);
  const leaf = (u, v, a) => moved('M0 -20C12 -9 12 9 0 20C-12 9 -12 -9 0 -20Z', u, v, a + 0.9);
  emboss(
    p,
    [
      [circle(x, y, RIM), 11, 9],
      [around(72, RIM - 23, notch), -5, 2.4],
      [circle(x, y, RIM - 44), -10, 4],
    ],
    {shadow: 16},
  );
  p.fill(circle(x, y, RIM - 46), '#5c0c30');
  p.fill(circle(x, y + 3, RIM - 50), down(y - RIM, y + RIM, '#d0304c', '#a01c48'));
  emboss(p, [[around(30, RIM - 74, leaf), 6, 5]], {shadow: 4});
  facets(p, [x, y], 240, 204, 18, {shadow: 12});
  p.fill(circle(x, y, 196), {center: [x, y], radius: 196, stops: [[0, '#c83048'], [1, '#5c0c30']]}); // prettier-ignore
  for (const [a, size] of xy([-0.86, 62, -0.62, 26, 0.1, 40])) {
    const [u, v] = [x + Math.sin(a) * (RIM - 14), y - Math.cos(a) * (RIM - 14)];
    p.fill(star(u, v, size, size * 0.13, 4), '#fffdf0', {glow: 12, glowColor: '#ffc860'});
  }
  return bitten(p, [x, y]);
}
const BITTEN = 0.98; // where, as an angle from the top
/** Takes a bite out of the medal's rim. Through it, the paper behind is seen in the medal's shadow. */
function bitten(p, [x, y]) {
  const from = [x + Math.sin(BITTEN) * (RIM + 4), y - Math.cos(BITTEN) * (RIM + 4)];
  const tooth = (i) => {
    const a = BITTEN + Math.PI + (i - 1.5) * 0.74;
    return [from[0] + Math.sin(a) * 58, from[1] - Math.cos(a) * 58];
  };
  const bite = (more) =>
    p.union([p.cover(circle(...from, 56 + more) + many(4, (i) => circle(...tooth(i), 33 + more)))]);
  const disc = p.union([p.cover(circle(x, y, RIM))]);
  const within = (mask, other) => ({...mask, data: mask.data.map((part, i) => part * other.data[i])});
  const hole = bite(0);
  p.paint(within(bite(12), disc), '#7c3410');
  p.paint(within(bite(9), disc), down(from[1] - 90, from[1] + 90, '#ffd070', '#fff6c8'));
  for (let i = 0; i < p.data.length; i++) p.data[i] *= 1 - hole.data[i >> 2];
  const rest = {...disc, data: disc.data.map((part, i) => part * (1 - hole.data[i]))};
  return p.paint(within(p.blur(rest, 40), hole), '#4c0420');
}
/** The emblem of a rank, as large as the medal needs it. The golden star around it is on the medal. */
const EMBLEM = 500;
function emblem(rank) {
  const size = 2 * EMBLEM;
  const p = new Picture(size, size);
  const steps = rect(size * 0.235, size * 0.79, size * 0.53, size * 0.18, size * 0.09);
  const shape = circle(size / 2, size / 2, size * 0.41) + (rank < MASTER ? steps : '');
  p.fill(shape, '#a85420', {shadow: 24});
  lay(p, rankIcon(rank, size), p.cover(shape));
  const glow = {center: [size / 2, size * 0.45], radius: size * 0.35, stops: [[0, '#ffe0a0'], [1, '#ffe0a000']]}; // prettier-ignore
  return p.paint(p.cover(circle(size / 2, size / 2, size * 0.35)), glow, {add: true, alpha: 0.11}).half();
}
const EMBLEMS = Object.fromEntries(
  Array.from({length: MASTER + 1}, (_, i) => [
    `app/Images/Results/emblem_${String(i + 1).padStart(2, '0')}.png`,
    () => emblem(i + 1),
  ]),
);

// ---- paper
/** Pleated paper around the medal, like that of a rosette: a golden ring in front of a violet one. */
const SUN = 1130;
function sun() {
  const p = new Picture(SUN, SUN);
  const c = SUN / 2;
  const at = (a, r) => [c + Math.sin(a) * r, c - Math.cos(a) * r];
  for (const [count, r, tones, more] of [
    [36, 0.89 * c, ['#6c4cc8', '#4a30a0'], {glow: 34, glowColor: '#7a3c7c'}],
    [36, 0.745 * c, ['#ffb648', '#e87a24'], {glow: 50, glowColor: '#a04a10'}],
  ]) {
    const outline = Array.from({length: 2 * count}, (_, i) => at((i * Math.PI) / count, i % 2 ? r : r * 0.93));
    p.fill(polygon(outline), tones[0], {shadow: 20, ...more});
    for (let i = 0; i < 2 * count; i++) {
      const [a, b] = [i, i + 1].map((k) => at((k * Math.PI) / count, k % 2 ? r : r * 0.93));
      p.fill(polygon([[c, c], a, b]), {center: [c, c], radius: r, stops: [[0.6, blend(tones[i % 2], '#fff4c8', 0.3)], [1, tones[i % 2]]]}); // prettier-ignore
    }
  }
  return p;
}

// ---- the night
const night = () => new Picture(16, 512, down(0, 512, '#0c0c3c', '#18165c', '#2a2280', '#40309c', '#6444ac'));

/** The right half of the sky. The left half mirrors it. */
const STARS = [1290, 1112];
function stars() {
  const p = new Picture(...STARS);
  const next = random(12);
  const from = [0, STARS[1] - 283]; // rays start behind the medal
  for (let i = 0; i < 5; i++) {
    const [a, half] = [(i * Math.PI) / 8, 0.09];
    const at = (turn) => [from[0] + Math.sin(a + turn) * 1400, from[1] - Math.cos(a + turn) * 1400];
    p.fill(polygon([from, at(-half), at(half)]), '#8a68e0', {alpha: 0.14});
  }
  for (let i = 0; i < 80; i++) {
    const [x, y, r] = [next() * STARS[0], next() * STARS[1] * 0.9, 1.4 + next() ** 3 * 3];
    if (r > 3.4) p.fill(star(x, y, r * 3.4, r * 0.7, 4), '#fff2c8', {glow: 8, glowColor: '#a8a0ff'});
    else p.fill(circle(x, y, r), '#e8e0ff', {alpha: 0.3 + next() * 0.6});
  }
  return p;
}
/** A firework in white, so that it can be coloured: sparks with tails, in a haze of light. */
function firework() {
  const c = 230;
  const p = new Picture(2 * c, 2 * c);
  const next = random(5);
  p.fill(circle(c, c, c), {center: [c, c], radius: c, stops: [[0, '#ffffffe0'], [0.2, '#ffffff80'], [0.5, '#ffffff30'], [0.86, '#ffffff00']]}); // prettier-ignore
  for (let i = 0; i < 84; i++) {
    const a = ((i + next() * 0.8) * TAU) / 84;
    const far = [0.92, 0.6, 0.78, 0.42][i % 4] * (0.86 + next() * 0.16);
    const at = (r, by = 0) => [c + Math.sin(a) * r * c + Math.cos(a) * by, c - Math.cos(a) * r * c + Math.sin(a) * by];
    const tail = {center: [c, c], radius: far * c, stops: [[0.25, '#ffffff00'], [0.8, '#ffffffc0'], [1, '#ffffff']]}; // prettier-ignore
    const tip = at(far * 0.95);
    p.fill(circle(...tip, 17), {center: tip, radius: 17, stops: [[0, '#ffffff90'], [0.4, '#ffffff38'], [1, '#ffffff00']]}); // prettier-ignore
    p.fill(polygon([at(far * 0.2), at(far * 0.95, 3), at(far * 0.95, -3)]), tail);
    p.fill(circle(...tip, 3.4), '#ffffff');
    if (i % 3 === 0) p.fill(circle(...at(Math.min(0.97, far * 1.09)), 2), '#ffffff', {glow: 6});
  }
  return p;
}
/** A lantern of pleated paper. */
const LANTERN = [150, 200];
function lantern() {
  const p = new Picture(...LANTERN);
  const x = LANTERN[0] / 2;
  const body = 'M-34 -62C-66 -40 -66 32 -34 56H34C66 32 66 -40 34 -62Z';
  const place = {x, y: 92};
  p.fill(body, {center: [x, 104], radius: 86, stops: [[0, '#fffbd0'], [0.4, '#ffd468'], [1, '#f0702c']]}, {place, glow: 10, glowColor: '#c04810'}); // prettier-ignore
  for (const [to, alpha] of xy([-38, 0.3, -14, 0.2, 14, 0.2, 38, 0.3]))
    p.fill(line([[to * 0.62, -60], [to * 1.2, -4], [to * 0.62, 55]], 2.5, 2.5), '#b03c18', {place, alpha}); // prettier-ignore
  p.fill(rect(-36, -70, 72, 12, 5) + rect(-36, 52, 72, 12, 5), '#a82c44', {place, shadow: 4});
  p.fill('M-3 64H3V78H-3ZM-9 78H9L6 100H-6Z', '#ffc24c', {place});
  return p;
}
const PAD = 90; // around clouds while they are drawn, because light is on all edges
/**
 * Layers of thick paper, [tone, light, balls], from back to front. Each is bright along its edge, like a cloud.
 * medalX: where the medal shines on them
 */
function clouds([w, h], medalX, layers) {
  const p = new Picture(w + 2 * PAD, h + 2 * PAD);
  for (const [tone, lit, balls] of layers) {
    const around = balls.map(([x, y, r]) => circle(x + PAD, y + PAD, r));
    const middles = balls.map(([x, y]) => [x + PAD, y + PAD]);
    const ends = [balls.at(-1), balls[0]].map(([x]) => [x + PAD, h + 3 * PAD]);
    const shape = polygon([...middles, ...ends]) + around.join('');
    const top = PAD + Math.min(...balls.map(([, y, r]) => y - r));
    p.fill(shape, down(top, h + PAD, tone, blend(tone, '#140c44', 0.55)), {shadow: 22});
    const sheet = p.cover(shape);
    const light = {center: [medalX + PAD, PAD], radius: 1000, stops: [[0.2, '#ffc070'], [0.6, blend(lit, '#ffb070', 0.5)], [1, lit]]}; // prettier-ignore
    for (const [wide, alpha] of xy([72, 0.6, 22, 0.5, 5, 0.9])) {
      const inner = p.blur(sheet, wide).data;
      p.paint({...sheet, data: sheet.data.map((part, i) => part * Math.max(0, 1 - inner[i]))}, light, {alpha});
    }
  }
  return p.part(PAD, PAD, w, h);
}
const TONES = [
  ['#5a3cac', '#f0a8d8'],
  ['#44309c', '#c090ea'],
  ['#302484', '#9078e0'],
];
/** One half of the clouds at the lower edge. */
const BANK = [1290, 400];
const bank = () =>
  clouds(BANK, 0, [
    [...TONES[0], [[-20, 175, 110], [150, 190, 110], [320, 172, 130], [520, 160, 120], [700, 190, 110], [880, 165, 140], [1090, 150, 130], [1290, 180, 120]]],
    [...TONES[1], [[0, 285, 110], [170, 300, 120], [350, 280, 110], [545, 290, 130], [740, 310, 110], [930, 285, 130], [1130, 290, 120], [1300, 300, 110]]],
    [...TONES[2], [[0, 400, 100], [160, 400, 110], [350, 405, 120], [560, 410, 130], [760, 400, 110], [950, 405, 120], [1150, 410, 130], [1320, 400, 110]]],
  ]); // prettier-ignore
/** A cloud that hides the leader below the shoulders. */
const HEAP = [660, 420];
const heap = () =>
  clouds(HEAP, HEAP[0], [
    [...TONES[0], [[130, 220, 84], [245, 150, 104], [420, 166, 96], [548, 226, 84]]],
    [...TONES[1], [[100, 290, 72], [226, 246, 90], [400, 252, 98], [556, 300, 72]]],
  ]); // prettier-ignore

// ---- the ribbon
const NEWS = [960, 240];
function news() {
  const [w, h] = NEWS;
  const p = new Picture(w, h);
  const [left, top, foot] = [96, 10, h - 30];
  for (const [x, s] of xy([0, 1, w, -1])) {
    const at = (u) => x + s * u;
    p.fill(`M${at(8)} ${top + 22}H${at(190)}V${foot + 11}H${at(8)}L${at(46)} ${(top + foot) / 2 + 21}Z`, down(top, foot + 11, '#b02448', '#7c1440'), {shadow: 10}); // prettier-ignore
    p.fill(`M${at(left)} ${foot - 2}H${at(left + 52)}L${at(left + 52)} ${foot + 11}Z`, '#4a0828');
  }
  p.fill(rect(left, top, w - 2 * left, foot - top, 8), down(top, foot, '#f0485c', '#d42c50', '#ac1c48'), {shadow: 12});
  for (const y of [top + 6, foot - 9]) p.fill(rect(left + 8, y, w - 2 * left - 16, 3), '#ffd478');
  return p;
}

/** Where the fox's teeth are, from the medal's middle, in units of the layout. */
const HOLD = [187, 58];

const NAMED = {
  rank_sun: sun,
  medal,
  night,
  stars,
  firework,
  lantern,
  bank,
  heap,
  news,
  medal_fox: () => fox(BITE[0] - HOLD[0] * DENSITY, BITE[1] + HOLD[1] * DENSITY, RIM),
};
export const PICTURES = {
  ...Object.fromEntries(Object.entries(NAMED).map(([name, make]) => [`app/Images/Results/${name}.png`, make])),
  ...EMBLEMS,
};

// ---- the layout. Places are measured from the middle of the lower edge
const RIBBON_Y = 129;
const MEDAL_AT = [34, 390];
const EMBLEM_SIZE = units(EMBLEM);
const LEADER = [-268, 152];
const swing = (from, to, duration) => ({from, to, duration, style: 'PingPong', ease: 'InOutSine'});
const atEdge = (side, ...children) => ({name: side, ScreenAnchor: {side}, children});
const own = (name, file, [x, y], [width, height], depth, more) =>
  picture(name, `Images/Results/${file}`, x, y, width, height, depth, more);
/** Both halves of a picture that is as wide as the widest screen. They overlap by a unit. */
const halves = (file, y, [w, h], depth) =>
  [-1, 1].map((side) => ({
    name: `${file}Half${side}`,
    scale: [side, 1, 1],
    children: [own(file + side, file, [units(w) / 2 - 0.5, y], [units(w), units(h)], depth, {pivot: 'Bottom'})],
  }));
/** Place, size and colours. Some are partly behind the clouds. */
const FIREWORKS = [
  [-440, 530, 230, '#FF5CB0', '#FFE0A0'],
  [452, 520, 250, '#40C8FF', '#F0FFFF'],
  [-500, 190, 190, '#FFA840', '#FFF4C0'],
  [540, 196, 220, '#FF6C90', '#FFE4B0'],
  [-255, 600, 110, '#A880FF', '#FFE0FF'],
  [-690, 420, 180, '#50D8D0', '#F0FFE0'],
  [700, 400, 170, '#B080FF', '#FFE0FF'],
  [-250, 770, 210, '#FFB050', '#FFF4C0'], // only seen on high screens
  [290, 750, 170, '#FF70C0', '#FFE8C0'],
];
const fireworks = () =>
  FIREWORKS.map(([x, y, size, color, inner], i) => ({
    ...own(`firework${i}`, 'firework', [x, y], [size, size], 64, {color}),
    ScaleTween: swing([0.94, 0.94, 1], [1.04, 1.04, 1], 1.4 + i * 0.3),
    children: [own(`fireworkCore${i}`, 'firework', [0, 0], [size * 0.6, size * 0.6], 65, {color: inner})],
  }));
/** Place, size and turn. */
const LANTERNS = [
  [-518, 372, 0.62, 9],
  [-372, 590, 0.36, -6],
  [352, 590, 0.4, 8],
  [526, 258, 0.8, -7],
  [-660, 560, 0.7, -8],
  [655, 540, 0.55, 10],
];
const lanterns = () =>
  LANTERNS.map(([x, y, size, turn], i) => ({
    ...own(`lantern${i}`, 'lantern', [x, y], LANTERN.map((v) => Math.round((v * size) / DENSITY)), 64), // prettier-ignore
    rotation: [0, 0, turn],
    PositionTween: swing([x, y - 7, 0], [x, y + 7, 0], 2.2 + i * 0.35),
  }));
/** A ribbon that says what has happened, with the new rank's name. */
const caption = () => ({
  ...own('RankUpCaption', 'news', [0, RIBBON_Y], NEWS.map(units), 74),
  children: [
    words('RankUpCaptionLabel', 37, 26, 420, 79, ['#FFFFFF', '#FFE9C4', '#4A0F24']),
    words('RankUpName', -22, 46, 426, 79, GOLDEN),
    // in some languages, drawn letters cover the caption (battle_result_ui_controller.cpp)
    {
      ...sprite('RankUpLetters', '', 0, 50, ...RANK_UP_SIZE, 80, {atlas: 'Atlas/Results', type: 'Simple'}),
      active: false,
    },
  ],
});

export const LAYOUTS = {
  'Prefab/UI/BattleResult/RankUp.template': () => ({
    Widget: {width: 10, height: 10, depth: 60},
    children: [
      sprite('sky', 'white', 0, 0, 3000, 2000, 60, {color: '#0E1048'}),
      atEdge(
        'Bottom',
        own('night', 'night', [0, 0], [3000, 860], 61, {pivot: 'Bottom'}),
        ...halves('stars', 200, STARS, 62),
        ...fireworks(),
      ),
      {
        name: 'Front', // confetti falls behind it, so that it covers neither faces nor letters
        Panel: {depth: 43, sortingOrder: 40},
        children: [
          atEdge(
            'Bottom',
            {
              ...own('RankUpSun', 'rank_sun', MEDAL_AT, [units(SUN), units(SUN)], 61),
              RotationTween: {to: [0, 0, -360], duration: 240, style: 'Loop'},
            },
            ...lanterns(),
            {
              ...picture('RankUpLeader', '', ...LEADER, ...PEEK.map(units), 65, {pivot: 'Bottom'}),
              children: [
                picture(
                  'RankUpHand',
                  '',
                  units(GRIP[0] - PEEK[0] / 2),
                  units(PEEK[1] - GRIP[1]),
                  ...HAND.map(units),
                  68,
                ),
              ],
            },
            own('medal', 'medal', MEDAL_AT, MEDAL.map(units), 67),
            picture('RankUpOldIcon', '', ...MEDAL_AT, EMBLEM_SIZE, EMBLEM_SIZE, 69),
            picture('RankUpIcon', '', ...MEDAL_AT, EMBLEM_SIZE, EMBLEM_SIZE, 70),
            {
              name: 'fox',
              position: MEDAL_AT.map((v, i) => v + HOLD[i]),
              RotationTween: swing([0, 0, -2], [0, 0, 2], 0.9),
              children: [own('foxPicture', 'medal_fox', [units(FOX[0] / 2 - BITE[0]), units(BITE[1] - FOX[1] / 2)], FOX.map(units), 73)], // prettier-ignore
            },
            own('heap', 'heap', [-262, 30], HEAP.map(units), 71, {pivot: 'Bottom'}),
            ...halves('bank', -30, BANK, 72),
            caption(),
          ),
        ],
      },
    ],
  }),
  // The board for a lower rank and for a promotion series.
  'Prefab/UI/BattleResult/RankBoard.template': () => nightWindow('board', 780, 410, 0, false),
};
