// A new rank: the paper theatre opens, and everybody cheers. The new emblem jumps out of the old one, into a rosette on a
// paper sun. src/battle/view/result/rank/rank_changes.cpp moves the parts.
import {circle, down, Picture, polygon, ring, star, xy} from '../lib/draw.mjs';
import {nightWindow, picture, sprite} from '../lib/parts.mjs';
import {words} from './layouts.mjs';
import {RED, ribbon} from './pictures.mjs';

const TAU = Math.PI * 2;
const SUN = 720; // pixels

/** Rays of folded paper, one lit side and one dark side each. */
function crown(p, {count, turn = 0, from, to, wide, tones: [light, dark], shadow}) {
  const c = SUN / 2;
  const at = (a, r) => [c + Math.sin(a) * r, c - Math.cos(a) * r];
  const rays = (left, right) =>
    Array.from({length: count}, (_, i) => {
      const a = ((i + turn) * TAU) / count;
      return polygon([at(a + left * wide, from), at(a, to), at(a + right * wide, from)]);
    }).join('');
  p.fill(rays(-1, 1), light, {shadow});
  p.fill(rays(0, 1), dark);
}
/** A paper sun with a rosette. The emblem of a rank covers its middle. */
function sun() {
  const p = new Picture(SUN, SUN);
  const c = SUN / 2;
  crown(p, {count: 20, turn: 0.5, from: 220, to: 326, wide: 0.19, tones: ['#ff8a3c', '#e0582c'], shadow: 8});
  crown(p, {count: 20, from: 220, to: 350, wide: 0.17, tones: ['#ffd65c', '#f2a030'], shadow: 10});
  // the rosette: a pleated ribbon, sewn to a ring
  const pleats = 30;
  const pleat = (i, by) => {
    const [a, b] = [i, i + by].map((n) => (n * TAU) / pleats);
    const at = (angle, r) => [c + Math.cos(angle) * r, c + Math.sin(angle) * r];
    return polygon([at(a, 170), at(a, 262), at((a + b) / 2, 274), at(b, 262), at(b, 170)]);
  };
  const all = Array.from({length: pleats}, (_, i) => i);
  p.fill(all.map((i) => pleat(i, 1)).join(''), '#d8323f', {shadow: 14});
  p.fill(all.map((i) => pleat(i + 0.5, 0.5)).join(''), '#a01c3c');
  p.fill(ring(c, c, 252, 247), '#ffd98a');
  // a golden ring with gems
  p.fill(circle(c, c, 226), down(c - 226, c + 226, '#fff2c0', '#f2b24a', '#b8642c'), {shadow: 12});
  p.fill(ring(c, c, 222, 219), '#fff8dc', {alpha: 0.8});
  p.fill(circle(c, c, 190), down(c - 190, c + 190, '#8a2440', '#4a1034'), {shadow: 4});
  for (let i = 0; i < 16; i++) {
    const a = ((i + 0.5) * TAU) / 16;
    const [x, y] = [c + Math.sin(a) * 206, c - Math.cos(a) * 206];
    p.fill(circle(x, y, 10), '#7a3418');
    p.fill(circle(x, y, 8), i % 2 ? '#2fb8b0' : '#e23a4c').fill(circle(x - 2.5, y - 3, 2.6), '#ffffff', {alpha: 0.9});
  }
  return p;
}

/** A ray of folded paper behind everything. It is white, so that it can be coloured. */
const RAY = [300, 1100];
function ray() {
  const [w, h] = RAY;
  const p = new Picture(w, h);
  p.fill(`M${w / 2} ${h}L16 0H${w - 16}Z`, '#e8e0f4', {shadow: 12});
  p.fill(`M${w / 2} ${h}L${w / 2} 0H${w - 16}Z`, '#c4b8dc');
  p.fill(`M${w / 2} ${h}L16 0H21Z`, '#ffffff');
  return p;
}
/** A laurel wreath on the emblem of a new rank, and a jewel on its star. Below are the dots that tell the level. */
function laurels(w = 384) {
  const p = new Picture(w, w);
  const c = w / 2;
  const gold = down(w * 0.15, w * 0.85, '#fff4bc', '#ffcf5a', '#d88a28');
  const leaf = 'M0 0C8 -12 24 -13 38 -3C26 7 10 9 0 0Z';
  for (const side of [-1, 1])
    for (let i = 0; i < 9; i++) {
      const a = 0.86 + i * 0.235; // from below
      for (const [r, turn, size] of [
        [0.312, -0.5, 0.94],
        [0.322, 0.42, 1],
      ]) {
        const place = {
          x: c + side * Math.sin(a) * r * w,
          y: c + Math.cos(a) * r * w,
          turn: side * (turn - a),
          sx: side * size * (1 - i * 0.035),
          sy: size * (1 - i * 0.035),
        };
        p.fill(leaf, gold, {place, shadow: 4});
        p.fill('M4 0C14 -3 24 -4 34 -3C24 -1 14 1 4 0Z', '#a8601c', {place, alpha: 0.7});
      }
    }
  const y = c - w * 0.03; // the middle of the star
  const gem = (r) => star(c, y, r, r * 0.92, 4);
  p.fill(gem(w * 0.088), gold, {shadow: 5});
  p.fill(gem(w * 0.066), down(y - 26, y + 26, '#ff7a6a', '#d8203c', '#7a0c34'));
  p.fill(polygon(xy([c - 20, y - 3, c, y - 24, c + 20, y - 3, c, y + 2])), '#ffffff', {alpha: 0.45});
  return p;
}
/** Light on the emblem's enamel. */
const warmth = (w = 192) =>
  new Picture(w, w).fill(circle(w / 2, w / 2, w * 0.355), {
    center: [w / 2, w * 0.44],
    radius: w * 0.37,
    stops: [
      [0, '#ff8a3054'],
      [0.6, '#ff74203c'],
      [1, '#e0401010'],
    ],
  });
const NEWS = [1140, 300];
export const PICTURES = Object.fromEntries(
  Object.entries({rank_sun: sun, ray, laurels, warmth: () => warmth(), news: () => ribbon(RED, ...NEWS).picture}).map(
    ([name, make]) => [`app/Images/Results/${name}.png`, make],
  ),
);

// ---- the layout
const EMBLEM = [-150, 374]; // the middle of the sun, from the middle of the lower edge
const HAND = [EMBLEM[0] + 141, EMBLEM[1] - 57]; // at the rosette's rim
const swing = (from, to, duration) => ({from, to, duration, style: 'PingPong', ease: 'InOutSine'});
// From the middle to the end of the widest window. The sign that says how to continue is between the two sides.
const FANS = {
  left: ['sprout', 'cat', 'knight', 'bear', 'drummer'],
  right: ['fox', 'wizard', 'drummer', 'captain', 'cat'],
};
/** The audience has turned round to the player. */
const audience = () =>
  Object.entries(FANS).flatMap(([side, fans]) =>
    fans.map((who, i) => {
      const [x, y] = [(268 + i * 122) * (side === 'left' ? -1 : 1), 33 + (i % 2) * 14 - (who === 'sprout' ? 42 : 0)]; // the sprout is below the ribbon
      const part = (name, depth) =>
        picture(name, `Images/Stage/audience_${who}${name}`, 0, 0, 187, 220, depth, {color: '#F4DCE8'});
      return {
        name: `${side}Fan${i}`,
        position: [x, y],
        PositionTween: swing([x, y - 5, 0], [x, y + 12, 0], 0.26 + ((i * 7) % 5) * 0.035),
        children: [part('_arms', 75 + (i % 2) * 2), part('_face', 76 + (i % 2) * 2)],
      };
    }),
  );
const atEdge = (side, ...children) => ({name: side, ScreenAnchor: {side}, children});
const curtain = (side, turn) =>
  atEdge(side, {
    name: 'cloth',
    scale: [turn, 1, 1],
    children: [picture('curtain', 'Images/Stage/curtain', 0, 0, 122, 904, 72, {pivot: 'Left'})],
  });
const RAYS = 12;
const rays = () => ({
  name: 'rays',
  position: EMBLEM,
  RotationTween: {to: [0, 0, 360], duration: 120, style: 'Loop'},
  children: Array.from({length: RAYS}, (_, i) => ({
    ...picture(`ray${i}`, 'Images/Results/ray', 0, 0, ...RAY, 61, {
      pivot: 'Bottom',
      color: i % 2 ? '#6A4A9C' : '#4C3C8C',
    }),
    rotation: [0, 0, (i * 360) / RAYS],
  })),
});
/** A ribbon that says what has happened, with the new rank's name. */
function news() {
  const gold = ['#FFFDF0', '#FFC45E', '#4A0F24'];
  const width = 560;
  const height = Math.round((width * NEWS[1]) / NEWS[0]);
  return {
    ...picture('RankUpCaption', 'Images/Results/news', EMBLEM[0], 128, width, height, 74),
    children: [
      words('RankUpCaptionLabel', 40, 27, 350, 79, ['#FFFFFF', '#FFE9C4', '#4A0F24']),
      words('RankUpName', -3, 56, 360, 79, gold),
    ],
  };
}

export const LAYOUTS = {
  'Prefab/UI/BattleResult/RankUp.template': () => ({
    Widget: {width: 10, height: 10, depth: 60},
    children: [
      sprite('night', 'white', 0, 0, 3000, 1000, 60, {color: '#2C1E60'}),
      atEdge('Bottom', rays()),
      {
        name: 'Front', // confetti falls behind it, so that it covers neither faces nor letters
        Panel: {depth: 43, sortingOrder: 40},
        children: [
          curtain('Left', 1),
          curtain('Right', -1),
          atEdge(
            'Top',
            ...[-1, 1].map((x) => picture(`pelmet${x}`, 'Images/Stage/pelmet', x * 400, -24, 801, 110, 73)),
          ),
          atEdge(
            'Bottom',
            {
              name: 'leader', // holds the medal, and sways around that hand
              position: HAND,
              RotationTween: swing([0, 0, -0.8], [0, 0, 1], 0.5),
              children: [picture('RankUpLeader', '', 214, -27, 540, 617, 67)],
            },
            picture('RankUpSun', 'Images/Results/rank_sun', ...EMBLEM, 400, 400, 64),
            picture('RankUpOldIcon', '', ...EMBLEM, 212, 212, 69),
            {
              ...picture('RankUpIcon', '', ...EMBLEM, 212, 212, 70),
              children: [
                picture('warmth', 'Images/Results/warmth', 0, 0, 212, 212, 71, {shader: 'Quivel/Additive'}),
                picture('laurels', 'Images/Results/laurels', 0, 0, 212, 212, 72),
              ],
            },
            news(),
            {name: 'audience', children: audience()},
          ),
        ],
      },
    ],
  }),
  // The board for a lower rank and for a promotion series.
  'Prefab/UI/BattleResult/RankBoard.template': () => nightWindow('board', 780, 410, 0, false),
};
