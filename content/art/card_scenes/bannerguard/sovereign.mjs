// The old queen in sovereign_of_the_red_banner.mjs: her head in profile, and her armour.
import {blend, circle, ring, star, xy} from '../../../lib/draw.mjs';
import {hand} from '../../hands.mjs';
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
/** A breastplate like a barrel, with a belt and plates below it. Her neck is at 0, 0. */
export function armour(cut) {
  for (const [y, wide] of xy([236, 98, 204, 86, 174, 74]))
    cut(
      `M${-wide} ${y - 26}C-30 ${y - 12} 30 ${y - 12} ${wide} ${y - 26}L${wide + 12} ${y + 14}C30 ${y + 32} -30 ${y + 32} ${-wide - 12} ${y + 14}Z`,
      STEEL,
      {shadow: 9},
    );
  cut(
    'M-66 4C-44 -12 44 -12 66 4C88 34 90 74 76 112C68 134 62 148 56 160C24 174 -24 174 -56 160C-62 148 -68 134 -76 112C-90 74 -88 34 -66 4Z',
    STEEL,
    {shadow: 12},
  );
  const waist = 'C68 134 62 148 56 160C24 174 -24 174 -56 160C-62 148 -68 134';
  cut(`M-78 106C-48 104 -16 98 0 74C16 98 48 104 78 106${waist} -78 106Z`, GOLD, {shadow: 6});
  cut(`M-75 115C-46 113 -16 108 0 86C16 108 46 113 75 115${waist} -75 115Z`, STEEL, {shadow: 3});
  cut('M4 -8C30 -8 52 -4 66 4C88 34 90 74 76 112C68 134 62 148 56 160C40 167 22 170 4 170C26 110 26 50 4 -8Z', SHADE, {
    alpha: 0.5,
    ...flat,
  });
  cut(ribbon(xy([-58, 30, -68, 66, -60, 104, -48, 136]), 3, 12, 10, 2), '#ffffff', {alpha: 0.75, ...flat});
  cut(star(0, 54, 27, 11, 5), GOLD, {shadow: 6});
  cut('M-62 146C-28 162 28 162 62 146L66 170C28 186 -28 186 -66 170Z', '#7a3428', {shadow: 6});
  cut(circle(0, 170, 17), GOLD, {shadow: 5});
  cut(circle(0, 170, 9), '#c62f3a', {shadow: 2});
}

/** Plates on a shoulder, the uppermost on top. They point to the left. */
export function pauldron(cut) {
  for (const [x, y, size] of [
    [-13, 32, 0.74],
    [-8, 17, 0.88],
    [0, 0, 1],
  ]) {
    const plate = cut.in({at: [x, y], size});
    plate('M-50 24C-60 -18 -26 -46 12 -42C40 -38 50 -10 44 14C18 0 -20 4 -50 24Z', GOLD, {shadow: 8});
    plate('M-46 14C-52 -18 -22 -40 11 -36C36 -32 44 -10 40 6C14 -6 -20 -4 -46 14Z', STEEL, {shadow: 3});
  }
  cut(ribbon(xy([-36, -8, -22, -25, 4, -29]), 2, 8, 2), '#ffffff', {alpha: 0.8, ...flat});
  cut(circle(-36, 3, 3.4) + circle(-12, -7, 3.4) + circle(14, -8, 3.4) + circle(34, -3, 3.4), GOLD, {shadow: 2});
}

/** An arm in armour through three points, without its hand. */
export function armoured(cut, [from, elbow, wrist]) {
  cut(ribbon([from, elbow], 48, 50, 38), STEEL, {shadow: 9});
  const [dx, dy] = [wrist[0] - elbow[0], wrist[1] - elbow[1]];
  const fore = cut.in({at: elbow, turn: Math.atan2(dy, dx) - Math.PI / 2});
  const end = Math.hypot(dx, dy) - 12;
  fore(`M-18 -6C-29 ${end * 0.3} -25 ${end * 0.6} -15 ${end}H15C23 ${end * 0.6} 27 ${end * 0.3} 18 -6Z`, STEEL, {
    shadow: 8,
  });
  fore(ribbon(xy([-12, 8, -15, end * 0.4, -10, end - 16]), 2, 7, 2), '#ffffff', {alpha: 0.7, ...flat});
  fore(
    `M-24 ${end - 22}C-10 ${end - 14} 10 ${end - 14} 24 ${end - 22}L18 ${end + 6}C6 ${end + 11} -6 ${end + 11} -18 ${end + 6}Z`,
    GOLD,
    {shadow: 6},
  );
  fore(circle(0, -2, 25, 24), GOLD, {shadow: 7});
  fore(circle(0, -3, 18, 17), STEEL, {shadow: 3});
}

/** A steel fist around something upright. */
export const steelFist = (cut, place) => hand(cut, 'fist', {skin: '#c4cde6', fold: '#3c3f70', size: 1.5, ...place});

/** A collar of fur along a way, with dark spots. */
export function fur(cut, way) {
  const places = way.flatMap(([x, y], i) => {
    const [nx, ny] = way[i + 1] ?? [x, y];
    return [0, 0.5].map((t) => [x + (nx - x) * t, y + (ny - y) * t]);
  });
  cut(
    many(places.length, (i) => circle(places[i][0], places[i][1] + (i % 2) * 4, 18)),
    '#fff8ee',
    {shadow: 9},
  );
  cut(ribbon(way, 26, 34, 34, 26), '#fff8ee', flat);
  cut(
    many(places.length - 1, (i) => `M${places[i][0] + 3} ${places[i][1] + (i % 2) * 8 - 6}l4 13l-8 1Z`),
    '#3a2038',
    flat,
  );
}

export const neck = (cut, way) => cut(ribbon(way, 50, 50, 58), blend(SKIN, '#6a2038', 0.36), {shadow: 4});
