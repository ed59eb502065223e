// The old queen in sovereign_of_the_red_banner.mjs: her head, her crown and her clothes.
import {blend, circle, xy} from '../../../lib/draw.mjs';
import {EYES} from '../../faces.mjs';
import {flat, GOLD, hand, INK, many, ribbon} from '../kit.mjs';

const SKIN = '#d8905e';
const HAIR = '#fbf6fc';
const STRAND = '#b4a2d6';
const EYELID = blend(SKIN, '#8a2450', 0.36);
const BROW = '#9a86c4';
const LIPS = '#82182f';
export const STEEL = '#d4dcf0';
export const ROBE = '#38389a';

const FACE = 'M-53 -18C-56 -76 56 -76 53 -18C64 12 48 54 0 56C-48 54 -64 12 -53 -18Z';
const FRINGE = 'M-56 -8C-66 -62 -34 -80 2 -80C38 -80 66 -62 56 -8C52 -34 32 -50 -6 -56C-24 -48 -50 -36 -56 -8Z';
/** Her curls, which surround the face like a cloud: places and sizes. */
const CURLS = [
  [-63, 10, 21],
  [63, 10, 21],
  [-73, -24, 30],
  [73, -24, 30],
  [-51, -64, 36],
  [51, -64, 36],
  [0, -76, 44],
];

/** A line that winds around a curl's middle. */
const spiral = (x, y, r, side) =>
  ribbon(
    Array.from({length: 16}, (_, i) => {
      const far = r * (0.78 - i * 0.036);
      return [x + side * Math.cos(i * 0.42 - 2.2) * far, y + Math.sin(i * 0.42 - 2.2) * far];
    }),
    1,
    5,
    5,
    1,
  );

function curls(own) {
  own(
    many(CURLS.length, (i) => circle(...CURLS[i])),
    HAIR,
    {shadow: 9},
  );
  own(
    many(6, (i) => spiral(...CURLS[i], Math.sign(CURLS[i][0]))),
    STRAND,
    flat,
  );
}

/** The wind pulls her hair to the left. */
function blownHair(own) {
  for (const [way, wide, tone] of [
    [xy([0, 24, -60, 40, -104, 24, -150, 44]), 44, STRAND],
    [xy([0, -50, -60, -70, -110, -54, -160, -78]), 56, STRAND],
    [xy([0, -10, -66, -16, -120, 2, -184, -14]), 66, HAIR],
  ])
    own(ribbon(way, wide, wide, wide * 0.6, 2), tone, {shadow: 8});
  own(circle(0, -26, 62, 58), HAIR, {shadow: 8});
}

function blownFringe(own) {
  own(ribbon(xy([56, 0, 54, -46, 8, -80, -50, -76, -118, -102]), 4, 26, 38, 34, 2), HAIR, {shadow: 5});
  own(ribbon(xy([54, -36, 26, -68, -22, -66, -60, -38, -104, -40]), 4, 20, 24, 22, 2), HAIR, {shadow: 5});
  own(ribbon(xy([40, -62, 0, -80, -44, -70, -84, -74]), 1, 5, 4, 1), STRAND, flat);
}

const MOUTHS = {
  smile: [
    [ribbon(xy([-25, 24, -10, 37, 12, 37, 31, 18]), 5, 7, 7, 5) + ribbon(xy([25, 13, 31, 18, 35, 24]), 2, 6, 2), LIPS],
  ],
  cheer: [
    ['M-25 22C-10 27 12 27 27 21C31 42 18 54 2 54C-14 54 -27 42 -25 22Z', LIPS],
    ['M-14 46C-8 37 12 36 18 45C10 55 -6 55 -14 46Z', '#f0707a'],
  ],
  hurt: [['M-21 44C-19 18 21 18 23 44C12 36 -10 36 -21 44Z', LIPS]],
};
/** The edge of the upper lid, with a lash, and how high the brow is. */
const LIDS = {proud: [xy([-18, -8, 0, -13, 18, -7, 25, -11]), 0], wide: [xy([-14, -14, 0, -20, 14, -13, 22, -12]), -5]};

/** An eye whose outer corner is on the right. x, y: where its pupil is, from the middle */
function eye(own, lid, [x, y]) {
  own(circle(0, 0, 17, 20), '#ffffff', {shadow: 2});
  own(circle(x, y + 1, 9.6, 11), INK, flat);
  own(circle(x - 3.4 * Math.sign(own.place.sx), y - 4, 3.8), '#ffffff', flat); // on the same side of both eyes
  if (lid === 'proud') own('M-19 -8C-17 -29 17 -29 20 -7C10 -13 -8 -15 -19 -8Z', EYELID, {shadow: 2});
  own(ribbon(LIDS[lid][0], 1, 5, 5, 1), INK, flat);
}

/** x, y: how far the features are moved, because the head is turned */
function features(own, [x, y], {gaze, mouth, lid}) {
  const isHurt = own.picture.moodAt?.(own.place).face?.[0] === 'hurt';
  const turned = own.in({at: [x, y]});
  turned(circle(-36, 20, 14, 10) + circle(37, 20, 14, 10), '#f0505e', {alpha: 0.5, ...flat});
  for (const side of [-1, 1]) {
    const half = turned.in({at: [side * 20, -8], size: side * x > 0 ? 0.9 : 1, flip: side});
    if (isHurt) half(EYES.hurt.lid, INK, flat);
    else eye(half, lid, [gaze[0] * 7 * side, gaze[1] * 8]);
    const brow = {at: [0, LIDS[lid][1] + side * 2], turn: isHurt ? 0.35 : 0};
    half(ribbon(xy([-13, -32, 3, -38, 21, -29]), 7, 11, 5), BROW, {...brow, shadow: 2});
  }
  turned(circle(x * 0.4, 11, 12, 10), blend(SKIN, '#e0504c', 0.3), {shadow: 3});
  for (const [shape, tone] of MOUTHS[isHurt ? 'hurt' : mouth]) turned(shape, tone, flat);
}

/**
 * Her head. turned: how far its features are moved to a side and down; isWindy: her hair flies; look: {gaze, mouth, lid}:
 * where the pupils are, from -1 to 1, one of MOUTHS and one of LIDS. Call behind() before the body is drawn, and front()
 * afterwards.
 */
export function queenHead(cut, {turned, isWindy = false, look, ...place}) {
  const own = cut.in(place);
  return {
    behind: () => (isWindy ? blownHair(own) : curls(own)),
    front() {
      own(FACE, SKIN, {shadow: 8});
      features(own, turned, look);
      if (isWindy) blownFringe(own);
      else own(FRINGE, HAIR, {shadow: 5});
    },
  };
}

/** The middle of its lower edge is at 0, 0. */
export function crown(cut) {
  cut('M-46 -2L-60 -56L-32 -36L-20 -74L0 -42L20 -74L32 -36L60 -56L46 -2C20 10 -20 10 -46 -2Z', GOLD, {shadow: 8});
  cut('M-47 -4C-20 8 20 8 47 -4L50 -18C22 -6 -22 -6 -50 -18Z', '#fff0b8', {shadow: 3});
  cut('M0 -42L11 -26L0 -10L-11 -26Z', '#e0343a', {shadow: 3});
  cut(circle(-60, -58, 8) + circle(60, -58, 8) + circle(-20, -77, 9) + circle(20, -77, 9), '#fff0b8', {shadow: 4});
}

// ---- her clothes
export const upperArm = (cut, [from, elbow]) => cut(ribbon([from, elbow], 42, 44, 36), STEEL, {shadow: 8});

/** From the elbow to the wrist: a plate on the elbow, and the glove's wide cuff. */
export function foreArm(cut, [elbow, wrist]) {
  const [dx, dy] = [wrist[0] - elbow[0], wrist[1] - elbow[1]];
  const own = cut.in({at: elbow, turn: Math.atan2(dy, dx) - Math.PI / 2});
  const end = Math.hypot(dx, dy);
  own(`M-18 -4C-20 ${end * 0.2} -18 ${end * 0.5} -13 ${end}H13C18 ${end * 0.5} 20 ${end * 0.2} 18 -4Z`, STEEL, {
    shadow: 8,
  });
  own('M-20 8C-27 -6 -16 -24 0 -25C16 -24 27 -6 20 8C8 14 -8 14 -20 8Z', STEEL, {shadow: 6});
  const cuff = (low) => {
    const top = end * 0.24 + low;
    return `M-26 ${top}C-10 ${top + 9} 10 ${top + 9} 26 ${top}C22 ${end * 0.6} 16 ${end * 0.84} 15 ${end + 2}C8 ${end + 9} -8 ${end + 9} -15 ${end + 2}C-16 ${end * 0.84} -22 ${end * 0.6} -26 ${top}Z`;
  };
  own(cuff(0), GOLD, {shadow: 6});
  own(cuff(7), STEEL, {shadow: 2});
}

/** A forearm whose hand holds a pole. turn: how far the pole leans. */
export function holdingArm(cut, elbow, {at: [x, y], turn}) {
  const [right, below] = [15, 15]; // from the pole to the wrist
  const [cos, sin] = [Math.cos(turn), Math.sin(turn)];
  foreArm(cut, [elbow, [x + right * cos - below * sin, y + right * sin + below * cos]]);
  hand(cut, 'fist', {skin: STEEL, at: [x, y], turn, size: 1.5, flip: -1});
}

/** A collar of fur along a way, with dark spots. */
export function fur(cut, way) {
  const places = way.flatMap(([x, y], i) => {
    const [nx, ny] = way[i + 1] ?? [x, y];
    return [0, 0.5].map((t) => [x + (nx - x) * t, y + (ny - y) * t]);
  });
  cut(
    many(places.length, (i) =>
      circle(places[i][0], places[i][1] + (i % 2) * 4, 12 + 7 * Math.sin((i * Math.PI) / (places.length - 1))),
    ),
    '#fff8ee',
    {shadow: 9},
  );
  cut(ribbon(way, 22, 34, 34, 22), '#fff8ee', flat);
  cut(
    many(places.length - 1, (i) => `M${places[i][0] + 3} ${places[i][1] + (i % 2) * 8 - 6}l4 13l-8 1Z`),
    '#3a2038',
    flat,
  );
}

export const neck = (cut, way) => cut(ribbon(way, 50, 50, 58), blend(SKIN, '#6a2038', 0.36), {shadow: 4});
