// Highwayman with Manners: he robs a lady in a coach, and leaves her flowers. Evolved, her mother rides with him.
import {circle, rect, star, stroke, xy} from '../../../lib/draw.mjs';
import {arm, flat, GOLD, hand, head, INK, many, ribbon, shine} from '../kit.mjs';
import {cardScene} from '../scene.mjs';
import {neck} from '../things.mjs';

const SKIN = '#b87a54';

const highwayman = (cut, pose) =>
  head(cut, {
    size: 0.8,
    skin: SKIN,
    hair: '#2a1424',
    eye: '#4ab08a',
    jaw: 'oval',
    cut: 'swept',
    wears: () => {},
    ...pose,
  });

/** A robber's scarf, worn as a gentleman does: below the smile. */
function scarf(cut) {
  cut('M138 234C156 250 204 250 222 234C232 256 206 290 180 302C154 290 128 256 138 234Z', '#e0344c', {shadow: 7});
  cut(
    many(9, (i) => circle(180 + ((i % 3) - 1) * (24 - Math.floor(i / 3) * 7), 254 + Math.floor(i / 3) * 16, 4)),
    '#fff0e4',
    flat,
  );
}

function coat(cut) {
  cut('M120 274C142 250 220 250 242 274L248 346H112Z', '#2f6a6c', {shadow: 7});
  cut('M152 262L181 344L210 262Z', '#fffaf0', {shadow: 4});
  cut(
    many(
      3,
      (i) =>
        `M${166 - i * 3} ${272 + i * 20}C174 ${284 + i * 20} 188 ${284 + i * 20} ${196 + i * 3} ${272 + i * 20}L190 ${292 + i * 20}H172Z`,
    ),
    '#ffffff',
    {shadow: 4},
  );
}

function hat(cut) {
  cut('M-84 8C-50 -26 -30 -8 0 -14C30 -8 50 -26 84 8C50 22 -50 22 -84 8Z', '#3a1c5c', {shadow: 10});
  cut('M-38 -2C-42 -50 42 -50 38 -2C18 8 -18 8 -38 -2Z', '#4a2874', {shadow: 6});
  cut('M-39 -4C-18 6 18 6 39 -4L39 -16C18 -6 -18 -6 -39 -16Z', '#f0485a', {shadow: 3});
}

function purse(cut) {
  cut('M-34 10C-38 -16 -16 -26 0 -26C16 -26 38 -16 34 10C30 40 -30 40 -34 10Z', '#f0b43a', {shadow: 9});
  cut('M-16 -24C-30 -44 -10 -40 0 -34C10 -40 30 -44 16 -24Z', '#f8d070', {shadow: 4});
  cut(stroke(xy([-17, -24, 17, -24]), 6), '#c8304a', {shadow: 3});
  cut(star(0, 8, 12, 5, 5), '#fff6d0', flat);
}

function flowers(cut) {
  for (let i = 0; i < 5; i++) {
    const [x, y] = [270 + (i % 3) * 24, 328 - Math.floor(i / 3) * 20];
    cut(stroke(xy([x, y, 296, 392]), 4), '#4a9a5c', {shadow: 2});
    cut(star(x, y, 15, 9, 5), ['#ffffff', '#ffd060', '#f0a0c0'][i % 3], {shadow: 5});
    cut(circle(x, y, 5), i % 3 ? '#c8503c' : '#f0b43a', flat);
  }
}

function forest(cut, next) {
  cut(circle(300, 92, 56), '#f8f6ff', {glow: 30, glowColor: '#7a9af0', ...flat});
  cut(
    many(30, () => circle(next() * 384, next() * 200, 0.8 + next() * 1.5)),
    '#ffffff',
    flat,
  );
  cut('M-10 330C80 290 200 320 394 280V560H-10Z', '#2c2c68', {shadow: 7});
  for (const [x, lean] of xy([20, 30, 366, -24]))
    cut(
      ribbon(xy([x, 400, x + lean * 0.3, 200, x + lean, 20]), 34, 24, 8) +
        ribbon(xy([x + lean * 0.4, 170, x + lean * 1.6, 110, x + lean * 2, 60]), 12, 8, 2),
      '#16123c',
      {shadow: 7},
    );
}

function polite(cut, {isBare}) {
  if (!isBare) {
    cut(ribbon(xy([130, 270, 60, 300, 40, 400, -20, 440]), 80, 120, 130, 110), '#8a1c44', {shadow: 12});
    cut('M70 560C72 420 88 320 120 272C142 250 220 250 242 272C276 320 290 420 294 560Z', '#2a5a5c', {shadow: 13});
  }
  coat(cut);
  neck(cut, [180, 216], [180, 256], 28, SKIN);
  const face = highwayman(cut, {
    at: [180, 176],
    tilt: -0.1,
    turned: [-4, 4],
    gaze: [-0.5, 0.6],
    face: ['open', 'up', 'smile'],
  });
  face.behind();
  face.front();
  scarf(cut);
}

/** The coach's door, with the lady's hand and purse. The highwayman holds his hat. */
function coachDoor(cut) {
  const arms = {wide: 24, sleeve: '#3a8284', cuff: '#fffaf0', skin: SKIN, size: 1.15};
  hat(cut.in({at: [330, 232], turn: 0.34, size: 1.05}));
  arm(cut, xy([238, 292, 316, 340, 308, 258]), {...arms, hand: 'pinch', side: -1});
  cut('M-10 356H394V560H-10Z', '#7a1c3c', {shadow: 14});
  cut(rect(-10, 350, 404, 17), GOLD, {shadow: 6});
  cut(rect(24, 388, 130, 120, 8) + rect(230, 388, 130, 120, 8), '#96284a', {shadow: 4});
  purse(cut.in({at: [94, 334], turn: 0.1, size: 1.15}));
  arm(cut, xy([122, 292, 60, 300, 104, 352]), {...arms, hand: 'open', side: 1});
  cut(ribbon(xy([-20, 440, 20, 400, 40, 372]), 50, 46, 40), '#8a68c4', {shadow: 9});
  cut(ribbon(xy([14, 364, 42, 360, 66, 374]), 12, 15, 12), '#fffaf0', {shadow: 4});
  hand(cut, 'pinch', {skin: '#fffaf4', fold: '#b8a8c8', at: [58, 344], turn: 3.5, size: 1.2});
  flowers(cut);
}

/** The road at noon, with the coach far behind. */
function road(cut) {
  cut(...shine([330, 90], 230, '#fff0a0', 'a0'), {add: true, ...flat});
  cut('M-10 540V300C80 262 200 290 394 250V540Z', '#7ab85a', {shadow: 7});
  cut('M250 268C240 300 120 360 -10 420V560H394V420C330 360 290 300 290 264Z', '#f0d08a', {shadow: 4});
  const far = cut.in({at: [64, 262], size: 0.6});
  far('M-40 0V-48C-40 -62 40 -62 40 -48V0Z', '#7a1c3c', {shadow: 5});
  far(rect(-26, -44, 22, 24, 3) + rect(6, -44, 22, 24, 3), '#ffe8b0', flat);
  for (const x of [-26, 26]) far(circle(x, 4, 17), '#4a2434', {shadow: 4});
  for (const [x, y, size] of [
    [20, 300, 0.8],
    [360, 290, 1],
  ])
    cut(
      circle(x, y - 60 * size, 46 * size) +
        circle(x - 26 * size, y - 34 * size, 34 * size) +
        circle(x + 28 * size, y - 32 * size, 36 * size),
      '#4a9a50',
      {shadow: 7},
    );
}

/** An old lady with glasses and a scarf like his. */
function mother(cut) {
  const face = head(cut, {
    at: [284, 208],
    size: 0.64,
    tilt: 0.12,
    turned: [-4, 2],
    gaze: [-0.4, 0.1],
    face: ['smile', 'up', 'calm'],
    skin: '#f0c8ac',
    hair: '#eceaf4',
    eye: '#4a7ab8',
    jaw: 'round',
    cut: 'bun',
    nose: 'bulb',
    hasGlasses: true,
    wears: () => {},
  });
  face.behind();
  cut('M284 268C340 268 372 330 380 560H190C196 330 228 268 284 268Z', '#a884d0', {shadow: 12});
  face.front();
  scarf(cut.in({at: [284 - 180 * 0.82, 212 - 182 * 0.82], size: 0.82}));
}

function riding(cut, {isBare}) {
  const own = cut.in({at: [-50, 16]});
  const face = highwayman(own, {
    at: [180, 176],
    tilt: -0.08,
    turned: [4, 2],
    gaze: [0.9, 0],
    face: ['open', 'up', 'smile'],
  });
  if (!isBare) {
    mother(cut);
    own(ribbon(xy([130, 270, 70, 290, 30, 270, -30, 310]), 70, 90, 100, 90), '#8a1c44', {shadow: 12});
    own('M64 560C66 420 88 320 120 272C142 250 220 250 242 272C276 320 290 420 294 560Z', '#2a5a5c', {shadow: 13});
  }
  coat(own);
  neck(own, [180, 216], [180, 256], 28, SKIN);
  face.behind();
  face.front();
  scarf(own);
  hat(own.in({at: [178, 130], turn: -0.1, size: 1.26}));
}

/** His horse, the purse, and the old lady's arm around him. */
function horse(cut) {
  const coat = '#4a3044';
  cut(ribbon(xy([150, 560, 140, 480, 88, 402]), 230, 140, 74), coat, {shadow: 13});
  cut(
    many(6, (i) => circle(126 + i * 9, 388 + i * 22, 20)),
    '#f0d8b0',
    {shadow: 6},
  );
  const own = cut.in({at: [84, 382], turn: 0.1, size: 0.88});
  own('M18 -44L26 -86L44 -48ZM-4 -44L-2 -84L20 -50Z', coat, {shadow: 5});
  own('M44 -44C4 -64 -36 -36 -62 -2C-76 16 -88 34 -80 50C-70 64 -46 60 -34 50C-4 44 40 40 50 14Z', coat, {shadow: 9});
  own('M-56 -8C-76 16 -88 34 -80 50C-70 64 -46 60 -34 50C-36 30 -42 8 -56 -8Z', '#f0d8b0', {shadow: 3});
  own(circle(-8, -14, 12, 13), '#ffffff', {shadow: 3});
  own(circle(-12, -12, 6, 7), INK, flat);
  own(circle(-66, 34, 4, 3), '#6a3a40', flat);
  own(stroke(xy([-34, -24, -22, 48]), 6) + stroke(xy([-30, 0, 44, 8]), 5), '#e0344c', {shadow: 3});
  const arms = {wide: 24, sleeve: '#3a8284', cuff: '#fffaf0', skin: SKIN, size: 1.15};
  purse(cut.in({at: [232, 372], turn: -0.1, size: 1.1}));
  arm(cut, xy([188, 308, 232, 400, 166, 396]), {...arms, hand: 'fist', side: -1, grip: 0.4});
  arm(cut, xy([330, 306, 350, 392, 250, 350]), {
    wide: 18,
    sleeve: '#b894dc',
    cuff: '#fffaf0',
    skin: '#f0c8ac',
    side: -1,
    hand: 'palm',
    grip: 0.3,
  });
}

export default cardScene({
  face: {x: 180, y: 176, radius: 60},
  light: {tint: '#d8e4ff', way: [0.65, -0.75], strong: 0.95, wide: 3.4, shade: '#0e0a3c'},
  sky: ['#141850', '#3a3a88', '#9a6a9c'],
  behind: forest,
  hero: polite,
  before: coachDoor,
  later: {
    face: {x: 130, y: 192, radius: 60},
    light: {tint: '#fff4b8', way: [0.7, -0.7], strong: 1, wide: 3.6, shade: '#2a1450'},
    sky: ['#2a90c8', '#8ad0e0', '#f8f4c8'],
    behind: road,
    hero: riding,
    before: horse,
  },
});
