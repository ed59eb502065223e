// The old queen in sovereign_of_the_red_banner.mjs: her head and her armour.
import {blend, circle, xy} from '../../../lib/draw.mjs';
import {flat, GOLD, hand, many, ribbon} from '../kit.mjs';
import {combedHair, flyingMane, portrait} from '../portraits.mjs';

const SKIN = '#d08a5e';
const HAIR = ['#f4f0f6', '#a898cc'];
export const STEEL = '#d4dcf0';
const SHADE = '#4a5288';

/**
 * Her head with its crown. mouth and gaze: as in `portrait`. Call behind() before the body is drawn, and front()
 * afterwards.
 */
export function queenHead(cut, {mouth, gaze, ...place}) {
  const own = cut.in(place);
  return {
    behind: () => flyingMane(own, HAIR),
    front() {
      const looks = {skin: SKIN, eye: '#d8841c', brow: '#5c4a70', lips: '#a03040', isOld: true};
      portrait(own, {...looks, brows: 'proud', mouth, gaze});
      combedHair(own, HAIR);
      own(circle(39, 42, 6), GOLD, {shadow: 3});
      own(circle(39, 53, 4), '#e0343a', {shadow: 2});
      crown(own.in({at: [0, -6], size: 1.02, turn: 0.02}));
    },
  };
}

function crown(cut) {
  cut('M-38 -55C-16 -74 28 -74 54 -46L66 -92L43 -78L32 -114L10 -88L-9 -117L-22 -85L-48 -96Z', GOLD, {shadow: 8});
  cut('M-38 -55C-16 -74 28 -74 54 -46L57 -58C30 -84 -16 -84 -41 -67Z', '#fff0b8', {shadow: 3});
  cut('M-8 -98L1 -82L-7 -70L-16 -82Z', '#e0343a', {shadow: 3, glow: 4});
  cut(circle(32, -114, 5) + circle(-9, -117, 5) + circle(66, -92, 4.6) + circle(-48, -96, 4.6), '#fff0b8', flat);
}

// ---- her armour
const CHEST =
  'M-50 4C-74 22 -88 52 -82 84C-77 110 -50 126 -44 150C-20 162 18 162 42 148C45 124 66 106 71 76C75 44 66 16 50 2C20 14 -22 16 -50 4Z';
// The side that looks away from the light. It begins at the breastplate's ridge, left of the middle.
const CHEST_SHADE =
  'M-10 8C-44 42 -56 92 -12 158C8 159 28 156 42 148C45 124 66 106 71 76C75 44 66 16 50 2C32 9 10 12 -10 8Z';
// The upper edge of the plate over her waist. It has a point on the ridge.
const EDGE = 'M-82 88C-62 94 -46 86 -37 60C-26 86 24 98 69 86L67 94C24 106 -24 98 -37 76C-46 96 -62 102 -80 96Z';
const BELT = 'M-47 144C-20 160 18 160 45 142L49 162C20 180 -22 180 -50 164Z';

/** A breastplate that is turned to the left, with a narrow waist and plates over the hips. Her neck is at 0, 0. */
export function armour(cut) {
  for (const [y, wide] of xy([228, 92, 200, 78, 174, 62])) {
    const plate = (low) =>
      `M${16 - wide} ${y - 24}C-30 ${y - 8} 30 ${y - 8} ${wide - 16} ${y - 26}L${wide + 4} ${y + low}C30 ${y + low + 20} -30 ${y + low + 20} ${-wide - 4} ${y + low}Z`;
    cut(plate(14), GOLD, {shadow: 8});
    cut(plate(8), STEEL, {shadow: 2});
  }
  cut(CHEST, STEEL, {shadow: 10});
  cut(CHEST_SHADE, SHADE, {alpha: 0.42, ...flat});
  cut(EDGE, GOLD, {shadow: 3});
  cut(ribbon(xy([-58, 28, -72, 56, -70, 82]), 3, 11, 3), '#ffffff', {alpha: 0.8, ...flat});
  cut(BELT, '#7a3428', {shadow: 6});
  cut(circle(-12, 166, 15), GOLD, {shadow: 5});
  cut(circle(-12, 166, 8), '#c62f3a', {shadow: 2});
}

/** Plates on a shoulder, the uppermost on top. The arm continues downwards. */
export function pauldron(cut) {
  for (const [y, wide] of xy([38, 30, 22, 37])) {
    const plate = (low) =>
      `M${-wide} ${y - 22}H${wide}L${wide - 3} ${y + low}C12 ${y + low + 12} -12 ${y + low + 12} ${3 - wide} ${y + low}Z`;
    cut(plate(9), GOLD, {shadow: 7});
    cut(plate(4), STEEL, {shadow: 2});
  }
  cut('M-46 14C-50 -22 -26 -42 2 -42C30 -42 50 -22 46 14C20 30 -20 30 -46 14Z', GOLD, {shadow: 8});
  cut('M-41 9C-44 -20 -24 -37 2 -37C28 -37 44 -20 41 9C18 23 -18 23 -41 9Z', STEEL, {shadow: 3});
  cut(ribbon(xy([-30, -4, -22, -20, -4, -27]), 2, 8, 2), '#ffffff', {alpha: 0.8, ...flat});
}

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
