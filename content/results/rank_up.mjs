// A new rank: the paper theatre opens, and everybody cheers. The new emblem jumps out of the old one, into a rosette on a
// paper sun. src/battle/view/result/rank/rank_changes.cpp moves the parts.
import {circle, down, Picture, polygon, ring, star, stroke, xy} from '../lib/draw.mjs';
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
  crown(p, {count: 16, turn: 0.5, from: 160, to: 322, wide: 0.23, tones: ['#ff8a3c', '#e0582c'], shadow: 8});
  crown(p, {count: 16, from: 160, to: 352, wide: 0.21, tones: ['#ffd65c', '#f2a030'], shadow: 10});
  // the rosette: a pleated ribbon, sewn to a ring
  const pleats = 26;
  const pleat = (i, by) => {
    const [a, b] = [i, i + by].map((n) => (n * TAU) / pleats);
    const at = (angle, r) => [c + Math.cos(angle) * r, c + Math.sin(angle) * r];
    return polygon([at(a, 110), at(a, 212), at((a + b) / 2, 224), at(b, 212), at(b, 110)]);
  };
  const all = Array.from({length: pleats}, (_, i) => i);
  p.fill(all.map((i) => pleat(i, 1)).join(''), '#d8323f', {shadow: 14});
  p.fill(all.map((i) => pleat(i + 0.5, 0.5)).join(''), '#a01c3c');
  p.fill(ring(c, c, 202, 196), '#ffd98a');
  p.fill(circle(c, c, 158), down(c - 158, c + 158, '#fff2c0', '#f2b24a', '#c8742c'), {shadow: 12});
  p.fill(circle(c, c, 144), down(c - 144, c + 144, '#8a2440', '#5a1638'));
  return p;
}

/** A pennant on a stick, for the leader's left hand. It waves to the left. */
const PENNANT = [260, 330];
function pennant() {
  const p = new Picture(...PENNANT);
  const place = {x: PENNANT[0], sx: -1, sy: 1};
  p.fill(stroke(xy([60, 326, 60, 16]), 9), down(10, 326, '#ffe6a8', '#b06a34'), {place, shadow: 6});
  p.fill('M62 26C110 4 150 50 244 40L196 86L236 138C150 146 110 100 62 126Z', '#ffc648', {place, shadow: 9});
  p.fill('M62 26C110 4 150 50 244 40L241 43C150 60 110 16 62 40Z', '#fff0b8', {place});
  p.fill('M62 116C110 92 150 136 234 135L236 138C150 146 110 100 62 126Z', '#d8802c', {place});
  p.fill(star(122, 74, 27, 12, 5), '#d8323f', {place, shadow: 3});
  p.fill(circle(60, 16, 12), '#ffe08a', {place, shadow: 4});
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
/**
 * Light that the emblem of a new rank gives: a warm glow, rays between those of its star, and sparks around it. Below are
 * the dots that tell the level.
 */
function spark(w = 192) {
  const p = new Picture(w, w);
  const c = w / 2;
  const y = c - w * 0.03; // the middle of the star
  p.fill(circle(c, c, w * 0.39), {
    center: [c, y],
    radius: w * 0.39,
    stops: [
      [0, '#ffc060'],
      [0.45, '#ff8a20d0'],
      [0.8, '#f0601490'],
      [1, '#e0401060'],
    ],
  });
  const sparks = Array.from({length: 9}, (_, i) => {
    const a = ((i - 4) * TAU) / 12;
    return star(c + Math.sin(a) * w * 0.285, c - Math.cos(a) * w * 0.285, w * (i % 2 ? 0.03 : 0.045), w * 0.014, 4);
  });
  const glow = {glow: 9, glowColor: '#ffb040'};
  return p.fill(star(c, y, w * 0.215, w * 0.09, 8), '#ffe890', glow).fill(sparks.join(''), '#fff0b0', glow);
}
const NEWS = [1140, 348];
export const PICTURES = Object.fromEntries(
  Object.entries({rank_sun: sun, pennant, ray, spark, news: () => ribbon(RED, ...NEWS).picture}).map(([name, make]) => [
    `app/Images/Results/${name}.png`,
    make,
  ]),
);

// ---- the layout
const EMBLEM = [-236, 394]; // the middle of the sun, from the middle of the lower edge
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
      const [x, y] = [(268 + i * 122) * (side === 'left' ? -1 : 1), 33 + (i % 2) * 14];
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
  const width = 620;
  const height = Math.round((width * NEWS[1]) / NEWS[0]);
  return {
    ...picture('RankUpCaption', 'Images/Results/news', EMBLEM[0], 210, width, height, 80),
    children: [
      words('RankUpCaptionLabel', 49, 36, 360, 82, ['#FFFFFF', '#FFE9C4', '#4A0F24']),
      words('RankUpName', -9, 68, 370, 84, gold),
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
              name: 'leader',
              position: [330, 290],
              PositionTween: swing([330, 284, 0], [330, 300, 0], 0.42),
              children: [
                {
                  name: 'hand',
                  position: [-204, 20],
                  RotationTween: swing([0, 0, -3], [0, 0, 4], 0.42),
                  children: [
                    picture('pennant', 'Images/Results/pennant', -48, 88, PENNANT[0] * 0.7, PENNANT[1] * 0.7, 66),
                  ],
                },
                picture('RankUpLeader', '', 0, 0, 540, 617, 67),
              ],
            },
            picture('RankUpSun', 'Images/Results/rank_sun', ...EMBLEM, 384, 384, 68),
            picture('RankUpOldIcon', '', ...EMBLEM, 152, 152, 69),
            {
              ...picture('RankUpIcon', '', ...EMBLEM, 152, 152, 70),
              children: [picture('spark', 'Images/Results/spark', 0, 0, 152, 152, 71, {shader: 'Quivel/Additive'})],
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
