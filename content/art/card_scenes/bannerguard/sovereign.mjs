// The old queen in sovereign_of_the_red_banner.mjs: her head in profile, and her armour.
import {blend, circle, ring, xy} from '../../../lib/draw.mjs';
import {flat, GOLD, INK, many, ribbon} from '../kit.mjs';

const SKIN = '#d8966c';
const HAIR = '#f4f0f6';
const STEEL = '#d4dcf0';
const SHADE = '#4a5288';
const BROWN = blend(SKIN, '#6a2038', 0.5);

// ---- her head looks to the left. It reaches from x -64 to 54 and from y -84 to 52, without her crown.
const FACE =
  'M-30 -66C-38 -58 -43 -48 -44 -37C-48 -34 -49 -29 -45 -25C-48 -17 -57 -10 -63 0C-65 7 -58 10 -50 8C-50 11 -54 12 -53 16' +
  'C-52 18 -48 18 -46 19C-50 21 -51 25 -49 28C-47 29 -47 31 -48 34C-52 40 -50 49 -41 51C-28 55 -8 48 10 36' +
  'C20 28 25 10 26 -6C52 -30 40 -84 0 -84C-12 -84 -21 -77 -30 -66Z';
// Her hair, swept back from the brow to the nape: from back to front.
const LOCKS = [
  [xy([-26, -64, 2, -82, 38, -72, 54, -34, 50, 4]), 22, 0],
  [xy([-24, -56, 6, -68, 34, -52, 48, -20, 46, 16]), 18, 0.3],
  [xy([-17, -48, 8, -56, 30, -40, 42, -12, 43, 22]), 17, 0],
  [xy([-10, -40, 10, -45, 27, -32, 38, -6, 39, 26]), 15, 0.3],
  [xy([-5, -32, 8, -34, 22, -28, 34, -10, 34, 24]), 12, 0],
];

function eye(cut, [x, y]) {
  cut('M-40 -13C-35 -25 -21 -25 -12 -14C-19 -6 -32 -5 -40 -13Z', '#fffaf0', flat);
  cut(circle(-29 + x, -14 + y, 5.4, 6.6), '#a8601c', flat);
  cut(circle(-29.6 + x, -14 + y, 3, 4.2), INK, flat);
  cut(circle(-31.4 + x, -17 + y, 1.7), '#ffffff', flat);
  cut(ribbon(xy([-42, -12, -35, -22, -22, -23, -10, -13]), 1.6, 3.8, 3.8, 1.8), INK, flat);
  cut(ribbon(xy([-34, -2, -24, -1, -15, -6]), 0.8, 1.8, 0.8), BROWN, {alpha: 0.7, ...flat});
  cut(ribbon(xy([-6, -12, 1, -14]), 1.8, 0.8) + ribbon(xy([-6, -8, 1, -6]), 1.8, 0.8), BROWN, {alpha: 0.7, ...flat});
}

function lips(cut, isRoaring) {
  if (!isRoaring) {
    cut('M-52 16C-43 20 -32 16 -25 5C-26 18 -36 27 -48 24C-50 22 -51 19 -52 16Z', '#6a1430', flat);
    cut('M-51 16C-42 19 -33 16 -27 9C-29 17 -38 23 -49 21Z', '#fffaf0', flat);
  } else {
    cut('M-54 12C-43 13 -32 9 -24 1C-20 20 -27 40 -42 41C-50 38 -52 24 -54 12Z', '#5a1028', flat);
    cut('M-53 12C-43 13 -33 10 -25 4L-25 11C-33 17 -43 20 -52 19Z', '#fffaf0', flat);
    cut('M-46 33C-42 25 -32 25 -28 30C-32 37 -37 40 -42 40Z', '#e8646c', flat);
  }
  cut(ribbon(xy([-24, 0, -19, 7, -21, 16]), 1, 2.6, 1), BROWN, {alpha: 0.8, ...flat});
}

/** Her head in profile. look: where her eye is turned to, in pixels. */
export function queenHead(cut, {look = [0, 0], isRoaring = false, hasCrown = true} = {}) {
  cut(FACE, SKIN, {shadow: 8});
  cut('M26 -6C25 10 20 28 10 36C-4 45 -16 50 -28 52C-14 40 -8 26 -4 8C4 0 14 -6 26 -6Z', BROWN, {alpha: 0.42, ...flat});
  cut(circle(-24, 6, 11, 6), '#e8484c', {alpha: 0.3, ...flat});
  cut('M-52 4C-49 1 -46 -1 -47 -5C-43 0 -44 5 -48 6Z', BROWN, flat);
  eye(cut, look);
  lips(cut, isRoaring);
  const brow = isRoaring ? xy([-48, -24, -34, -33, -20, -36, -6, -32]) : xy([-47, -32, -34, -39, -20, -38, -6, -28]);
  cut(ribbon(brow, 6, 9, 8, 3), '#3c2438', {shadow: 2});
  cut(ribbon(xy([-15, 0, -8, 17]), 1.6, 2.4, 1), '#f8ccac', flat); // a scar
  for (const [way, wide, tone] of LOCKS)
    cut(ribbon(way, wide * 0.5, wide, wide, wide * 0.2), blend(HAIR, '#9c8ccc', tone), {shadow: 4});
  cut('M13 -12C18 -26 35 -22 32 -6C30 5 24 13 17 9C12 4 11 -5 13 -12Z', SKIN, {shadow: 4});
  cut('M19 -10C23 -17 29 -14 27 -6C25 0 22 3 20 2Z', BROWN, {alpha: 0.8, ...flat});
  cut(ring(19, 17, 8, 5), GOLD, {shadow: 3});
  if (hasCrown) crown(cut);
}

export function crown(cut) {
  cut('M-38 -55C-16 -74 28 -74 54 -46L66 -92L43 -78L32 -114L10 -88L-9 -117L-22 -85L-48 -96Z', GOLD, {shadow: 8});
  cut('M-38 -55C-16 -74 28 -74 54 -46L57 -58C30 -84 -16 -84 -41 -67Z', '#fff0b8', {shadow: 3});
  cut('M-8 -98L1 -82L-7 -70L-16 -82Z', '#e0343a', {shadow: 3, glow: 4});
  cut(circle(32, -114, 5) + circle(-9, -117, 5) + circle(66, -92, 4.6) + circle(-48, -96, 4.6), '#fff0b8', flat);
}

/** Her braid: pairs of strands along a way. */
export function braid(cut, way) {
  way.forEach(([x, y], i) => {
    const [nx, ny] = way[i + 1] ?? way[i].map((v, k) => 2 * v - way[i - 1][k]);
    const own = cut.in({at: [x, y], turn: Math.atan2(ny - y, nx - x) - Math.PI / 2, size: 1 - i * 0.05});
    const strand = 'M2 -12C20 -14 22 6 2 22C-6 12 -8 -4 2 -12Z';
    own(strand, HAIR, {shadow: 5});
    own.in({at: [0, 8], flip: -1})(strand, blend(HAIR, '#b8a8d8', 0.4), {shadow: 5});
  });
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
function foreArm(cut, [elbow, wrist]) {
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

/** A steel glove around something upright at 0, 0, seen from outside: the fingers reach over it to the left. */
function grip(cut) {
  for (const [y, tip] of xy([20, -13, 7, -17, -6, -18, -19, -15])) {
    const end = `C${tip} ${y - 4} ${tip} ${y + 5} ${tip + 6} ${y + 6}`;
    cut(`M2 ${y - 6}L${tip + 6} ${y - 5}${end}H2Z`, blend(STEEL, SHADE, 0.26), {shadow: 4});
    cut(`M22 ${y - 7}H3C-3 ${y - 7} -6 ${y - 3} -6 ${y}C-6 ${y + 3} -3 ${y + 7} 3 ${y + 7}H22Z`, STEEL, {shadow: 3});
  }
  const back = (by) =>
    `M${12 + by} ${by - 29}L${29 - by} ${by - 27}L${37 - by} -8L${33 - by} 18L${27 - by} 38H${11 + by}L${15 + by} 14L${9 + by} -6Z`;
  cut(back(0), GOLD, {shadow: 5});
  cut(back(3), STEEL, {shadow: 2});
}

/** A forearm whose hand holds a pole. turn: how far the pole leans. */
export function holdingArm(cut, elbow, {at: [x, y], turn}) {
  const size = 1.14;
  const [right, below] = [18 * size, 34 * size]; // from the pole to the wrist
  const [cos, sin] = [Math.cos(turn), Math.sin(turn)];
  grip(cut.in({at: [x, y], turn, size}));
  foreArm(cut, [elbow, [x + right * cos - below * sin, y + right * sin + below * cos]]);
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
