// Sovereign of the Red Banner: she has planted it, and her army stands behind it. Evolved, she draws her sword, and
// everybody raises a banner.
import {blend, circle, polygon, star, stroke, xy} from '../../../lib/draw.mjs';
import {drawEye, face as faceOf} from '../../host_faces.mjs';
import {fist} from '../../limbs.mjs';
import {beams, flat, GOLD, many, ribbon, shine} from '../kit.mjs';
import {cardScene} from '../scene.mjs';

const SKIN = '#d9a077';
const HAIR = '#35182a';
const STEEL = '#e4e9f4';
const SHADE = '#66709a';
const RED = '#c62f3a';
const DEEP = '#7c1730';

/** A soldier in a rank, from the knees up. */
function soldier(cut, hasFlag) {
  cut(stroke(xy([19, 70, 19, -74]), 3.4), '#4a2028', {shadow: 2});
  if (hasFlag) cut('M20 -72C34 -80 46 -64 66 -72L58 -54L66 -38C46 -32 34 -46 20 -38Z', '#e23c46', {shadow: 4});
  cut('M19 -92L25 -74L19 -68L13 -74Z', '#ffe2a0', {shadow: 2});
  cut('M-21 74C-25 28 -18 10 0 10C18 10 25 28 21 74Z', '#a82c38', {shadow: 5});
  cut('M-12 -10H12V4C10 16 -10 16 -12 4Z', '#dca480', {shadow: 2});
  cut(circle(-4.6, 0, 1.7) + circle(4.6, 0, 1.7), '#2a1220', flat);
  cut('M-16 -4C-18 -32 18 -32 16 -4L10 -7H-10Z', '#d5dcea', {shadow: 4});
  cut('M-16 -7H16V-3H-16Z', GOLD, {shadow: 2});
  cut('M-3 -24C-6 -44 18 -44 24 -28C14 -32 8 -26 4 -22Z', '#e23c46', {shadow: 3});
  cut(circle(-9, 40, 15), GOLD, {shadow: 4});
  cut(circle(-9, 40, 12), '#7c1730', flat);
  cut(star(-9, 40, 9, 4, 5), '#ffe2a0', flat);
}

/** Armour on a shoulder: three plates with golden edges, the uppermost on top. */
function shoulder(cut) {
  for (const [x, y, size] of [
    [-9, 24, 0.74],
    [-5, 12, 0.88],
    [0, 0, 1],
  ]) {
    const plate = cut.in({at: [x, y], size});
    plate('M-39 16C-44 -16 -16 -36 12 -31C30 -27 38 -10 36 8C14 -3 -14 2 -39 16Z', GOLD, {shadow: 6});
    plate('M-35 9C-38 -14 -14 -31 11 -27C26 -23 33 -10 32 3C12 -6 -13 -3 -35 9Z', STEEL, {shadow: 3});
  }
}

/** An arm in armour, through shoulder, elbow and wrist. It tapers towards the hand. */
function armoured(cut, from, elbow, wrist) {
  const between = (t) => [0, 1].map((k) => elbow[k] + (wrist[k] - elbow[k]) * t);
  cut(ribbon([from, elbow], 42, 29), STEEL, {shadow: 7});
  cut(ribbon([elbow, wrist], 31, 20), STEEL, {shadow: 7});
  cut(ribbon([between(0.3), between(0.9)], 4, 2), SHADE, {alpha: 0.4, ...flat});
  cut(circle(...elbow, 17), GOLD, {shadow: 5});
  cut(circle(...elbow, 11), STEEL, {shadow: 3});
  cut(ribbon([between(0.76), between(0.98)], 27, 30), GOLD, {shadow: 4});
}

function crown(cut) {
  cut('M-47 -50C-26 -62 26 -62 48 -51L58 -94L35 -77L22 -108L3 -80L-15 -109L-29 -78L-53 -93Z', GOLD, {shadow: 6});
  cut('M-47 -50C-26 -62 26 -62 48 -51L50 -60C28 -71 -26 -71 -49 -59Z', '#fff0b8', {shadow: 2});
  cut('M1 -88L9 -75L1 -62L-7 -75Z', '#e0343a', {shadow: 2, glow: 5});
  cut(circle(22, -107, 4) + circle(-15, -108, 4) + circle(58, -93, 3.6) + circle(-53, -92, 3.6), '#fff0b8', {
    shadow: 2,
  });
}

/** Grave and proud: straight brows, lids half down, closed lips. */
function features(cut, isLater) {
  const at = (position, {turn = 0, wide = 1, tall = 1} = {}) => {
    const {x, y, turn: all, sx, sy} = cut.in({at: position}).place;
    return {x, y, turn: all + turn, sx: sx * wide, sy: sy * tall};
  };
  faceOf(cut, {skin: SKIN, palette: 'banner'}, {});
  drawEye(cut.picture, at([12, -9], {turn: -0.03, tall: 0.82}), '#3f8a56', [-3, -1]);
  drawEye(cut.picture, at([-27, -8], {wide: -0.78, turn: 0.03, tall: 0.82}), '#3f8a56', [3, -1]);
  const angry = isLater ? 0.24 : 0.15;
  const brow = 'M-18 4C-10 -3 4 -7 23 1C8 -1 -5 2 -15 8.500C-19 9 -20 6 -18 4Z';
  const tone = blend(HAIR, '#140810', 0.4);
  cut.picture.fill(brow, tone, {place: at([13, -27], {turn: -angry})});
  cut.picture.fill(brow, tone, {place: at([-27, -25], {wide: -0.74, turn: angry})});
  const lips = cut.in({at: [-10, 24]});
  lips('M-13 0C-8 -4 -4 -5 -1 -3.500C3 -5.500 9 -4 15 -1C9 2 -7 3 -13 0Z', '#a23a48', flat);
  lips('M-11 0.500C-5 2.500 7 2 13 -0.500C9 7 -5 8 -11 0.500Z', '#cc6066', flat);
  lips('M-14 0C-7 1.500 7 1 16 -2C8 3 -7 3.500 -14 0Z', '#5c1428', flat);
  lips('M-6 11C-2 12.500 3 12 6 10C3 14 -3 14 -6 11Z', '#8a3a44', {alpha: 0.36, ...flat});
}

export default cardScene({
  face: {x: 196, y: 180, radius: 70},
  moves: true,
  light: {tint: '#ffdc98', way: [0.8, -0.4], strong: 0.85, wide: 3.2, shade: '#2a0818'},
  sky: ['#5a2444', '#d8663e', '#ffd27a'],
  behind(cut, next, isLater) {
    cut(...shine([300, 300], 300, '#fff0b0', 'ff'), {add: true, ...flat});
    cut(beams(next, [300, 300], 620, 12, 2.2, 5, 0.035), '#ffe8a0', {alpha: 0.22, ...flat});
    cut(
      polygon([[-10, 530], [-10, 330], ...Array.from({length: 16}, (_, i) => [i * 28, 322 + next() * 12]), [400, 530]]),
      '#a8483a',
    );
    for (const [y, size, apart] of [
      [318, 0.42, 27],
      [352, 0.6, 38],
      [400, 0.84, 53],
      [462, 1.12, 70],
    ])
      for (let x = (y % 4) * 7 - 8; x < 410; x += apart)
        soldier(cut.in({at: [x, y], size}), isLater || Math.round(x / apart) % 3 === 0);
  },
  hero(picture, {isBare, isLater}) {
    const cut = picture.in(isLater ? {at: [-8, 8], turn: -0.02, size: 1.03} : {});
    const head = cut.in({at: [201, 184], size: 0.92, turn: 0.03});
    if (!isBare) {
      cut(
        'M64 92C120 70 176 112 236 94C292 78 336 104 420 84L420 246C350 262 316 234 262 250C196 268 130 230 64 256Z',
        RED,
        {shadow: 14},
      );
      cut(
        'M112 83C134 130 124 190 136 242C150 242 166 246 182 250C166 196 176 140 158 94ZM262 88C284 130 272 196 290 245C306 243 322 245 340 249C322 200 330 130 308 89Z',
        DEEP,
        {alpha: 0.5, ...flat},
      );
      cut(
        'M64 244C130 218 196 256 262 238C316 222 350 250 420 234V246C350 262 316 234 262 250C196 268 130 230 64 256Z',
        GOLD,
        {shadow: 3},
      );
      cut(star(isLater ? 112 : 322, 164, isLater ? 36 : 42, isLater ? 14.6 : 17, 5), '#ffe9b0', {
        shadow: 5,
        turn: 0.04,
      });
      cut(stroke(xy([62, 84, 62, 540]), 10), '#7a4a30', {shadow: 7});
      cut('M62 58L74 82L62 96L50 82Z', GOLD, {shadow: 4});
    }
    // the cloak
    cut('M146 256C112 320 108 430 100 540H330C330 450 318 330 266 254Z', DEEP, {shadow: 12});
    cut('M266 254C318 330 330 450 330 540H318C316 450 304 340 258 268Z', GOLD, {shadow: 3});
    // hair in the wind
    head('M-54 -40C-62 -100 62 -100 58 -36C66 10 72 50 60 84C30 98 -30 96 -50 74C-62 40 -56 0 -54 -40Z', HAIR, {
      shadow: 9,
    });
    for (const [way, tone] of [
      [xy([40, -50, 74, 0, 82, 50, 126, 78]), '#4a2234'],
      [xy([34, -30, 62, 30, 74, 84, 112, 116]), HAIR],
      [xy([-34, -40, -58, 10, -54, 54, -74, 92]), '#4a2234'],
    ])
      head(ribbon(way, 30, 30, 20, 3), tone, {shadow: 6});
    // neck and body
    cut('M180 208C182 226 180 240 174 254H238C230 240 228 222 228 200Z', blend(SKIN, '#8a3a4a', 0.16), {shadow: 4});
    cut('M181 218C196 232 214 226 228 206V222C216 242 194 244 181 232Z', '#6a2438', {alpha: 0.4, ...flat});
    cut('M160 366H250C280 420 298 480 306 540H106C114 480 132 420 160 366Z', '#9c2636', {shadow: 8});
    for (const side of [1, -1]) {
      const plate = cut.in({at: [205, 372], flip: side});
      plate('M8 0H44C60 26 70 54 74 86C56 98 34 96 18 84Z', GOLD, {shadow: 7});
      plate('M12 2H42C56 26 65 52 69 82C54 91 36 90 22 80Z', STEEL, {shadow: 3});
      plate('M15 30C30 38 46 38 57 30L60 36C46 45 30 45 16 37Z', SHADE, {alpha: 0.4, ...flat});
    }
    cut('M186 368H224L232 540H178Z', RED, {shadow: 6});
    cut(star(205, 432, 17, 7, 5), GOLD, {shadow: 3});
    cut(
      'M146 262C166 248 186 250 205 254C224 250 244 248 264 262C276 296 264 334 248 370C222 380 188 380 162 370C146 334 134 296 146 262Z',
      STEEL,
      {shadow: 9},
    );
    cut(
      'M205 262C222 290 220 340 205 376C226 378 240 374 248 370C264 334 276 296 264 262C244 250 224 254 205 262Z',
      SHADE,
      {alpha: 0.28, ...flat},
    );
    cut(
      'M152 322C176 340 190 338 205 328C220 338 236 340 258 322L256 330C236 348 220 346 205 336C190 346 176 348 154 330Z',
      GOLD,
      {shadow: 3},
    );
    cut(star(205, 300, 18, 7.6, 5), GOLD, {shadow: 4});
    cut('M156 360C186 374 224 374 254 360L256 378C224 392 186 392 154 378Z', GOLD, {shadow: 5});
    cut(circle(205, 378, 11), '#fff0b8', {shadow: 3});
    cut(circle(205, 378, 7), '#e0343a', flat);
    cut('M168 246C186 262 222 262 242 244L254 264C228 288 184 288 156 266Z', GOLD, {shadow: 6});
    cut('M170 252C188 268 222 268 242 250L247 261C226 279 186 279 163 263Z', STEEL, {shadow: 2});

    if (isLater && !isBare) {
      const sword = cut.in({at: [322, 282], turn: 0.1});
      sword('M-8 -18L-6 -176L0 -196L6 -176L8 -18Z', '#f6fbff', {shadow: 6, glow: 12, glowColor: '#ffb050'});
      sword('M0 -18V-192L6 -176L8 -18Z', '#a8b4d8', flat);
      sword(stroke(xy([-25, -18, 25, -18]), 9) + circle(0, 34, 8), GOLD, {shadow: 4});
      sword(stroke(xy([0, -14, 0, 28]), 8), '#5a2430', {shadow: 2});
      armoured(cut, [268, 288], [318, 350], [322, 294]);
      fist(cut.in({at: [322, 280], turn: 0.1, size: 0.98}), {skin: SKIN});
    } else {
      const sword = cut.in({at: [270, 396], turn: -0.2});
      sword(stroke(xy([0, 10, 0, 150]), 17), '#4a1c2c', {shadow: 6});
      sword(stroke(xy([-24, 12, 24, 12]), 9) + circle(0, -26, 8), GOLD, {shadow: 4});
      sword(stroke(xy([0, -20, 0, 8]), 8), '#5a2430', {shadow: 2});
      armoured(cut, [268, 288], [314, 350], [280, 386]);
      fist(cut.in({at: [268, 392], turn: -0.3, size: 0.96}), {skin: SKIN});
    }
    shoulder(cut.in({at: [270, 276], flip: -1, turn: 0.16}));
    if (!isBare) {
      armoured(cut, [142, 288], [98, 352], [68, 300]);
      fist(cut.in({at: [62, 288], size: 1.02, flip: -1}), {skin: SKIN});
    }
    shoulder(cut.in({at: [140, 276], turn: 0.16}));

    features(head, isLater);
    head('M-46 -22C-56 -80 -22 -92 4 -90C30 -92 58 -80 52 -20C44 -46 30 -60 6 -62C-18 -62 -38 -48 -46 -22Z', HAIR, {
      shadow: 5,
    });
    head(ribbon(xy([-38, -56, -49, -24, -48, 8, -56, 36]), 12, 13, 9, 2), '#4a2234', {shadow: 3});
    head(ribbon(xy([42, -56, 54, -20, 52, 20, 64, 56]), 14, 16, 12, 2), '#4a2234', {shadow: 3});
    crown(head);
  },
  before(cut, next) {
    cut(
      many(26, () => circle(next() * 384, 80 + next() * 420, 0.8 + next() * 1.6)),
      '#ffe6a0',
      {glow: 5, glowColor: '#ff9a3a'},
    );
  },
});
