// Thief of Farewells: he takes a speech bubble from a soldier's mouth. Evolved, his stolen bubbles carry him away.
import {circle, stroke, xy} from '../../../lib/draw.mjs';
import {cloud, disc} from '../backdrops.mjs';
import {arm, flat, GOLD, head, INK, ribbon, shine} from '../kit.mjs';
import {cardScene} from '../scene.mjs';
import {house, neck} from '../things.mjs';
import {MINT} from './things.mjs';

const SKIN = '#f0c8a4';

/** sign: 'heart', 'dots' or 'star'. */
const speechBubble = (cut, sign, place) => {
  const own = cut.in(place);
  own('M-44 -4C-46 -40 46 -40 44 -4C46 26 8 30 -8 28L-26 46L-24 24C-38 20 -44 10 -44 -4Z', '#fffdf4', {
    glow: 16,
    glowColor: '#3ad0a0',
    shadow: 0,
  });
  if (sign === 'heart') own('M0 18C-28 -4 -16 -26 0 -12C16 -26 28 -4 0 18Z', '#e8405a', {shadow: 3});
  if (sign === 'dots') own(circle(-18, -4, 6) + circle(0, -4, 6) + circle(18, -4, 6), '#5a5a8a', flat);
  if (sign === 'star') own('M0 -24L7 -10L22 -8L11 3L14 18L0 10L-14 18L-11 3L-22 -8L-7 -10Z', '#f0a83a', {shadow: 3});
};

const ARM = {wide: 24, sleeve: '#6a4ab8', cuff: GOLD, skin: SKIN, size: 1.15};

const thiefsHead = (cut, pose) =>
  head(cut, {
    ...pose,
    size: 0.76,
    skin: SKIN,
    hair: '#1c1430',
    eye: '#3ac090',
    jaw: 'round',
    cut: 'long',
    nose: 'button',
    wears: (put) => {
      put(circle(0, -104, 16), '#fff4e4', {shadow: 5});
      put('M-54 -36C-62 -112 62 -112 54 -36C20 -56 -20 -56 -54 -36Z', '#7a54c8', {shadow: 7});
      put('M-58 -34C-24 -56 24 -56 58 -34L54 -16C20 -36 -20 -36 -54 -16Z', MINT, {shadow: 5});
    },
  });

// the bubbles that carry him: place, sign and size
const BALLOONS = [
  [[120, 60], 'star', 0.86],
  [[330, 66], 'dots', 0.9],
  [[56, 128], 'dots', 0.74],
  [[226, 48], 'heart', 1.2],
  [[344, 152], 'heart', 0.8],
  [[272, 124], 'star', 0.96],
  [[164, 128], 'heart', 0.8],
];
// where he holds their strings
const GRIP = [284, 262];

function soldier(cut) {
  const own = cut.in({at: [84, 300], size: 1.4, turn: 0.06});
  own('M-64 150C-64 80 -44 48 0 46C44 48 64 80 64 150Z', '#4a68a8', {shadow: 10});
  own('M-48 -2C-50 -56 50 -56 48 -2C50 34 26 52 0 52C-26 52 -50 34 -48 -2Z', '#e8b08a', {shadow: 9});
  own('M-53 -4C-60 -74 60 -74 53 -4C24 -22 -24 -22 -53 -4Z', '#8ca0cc', {shadow: 6});
  own('M-4 -54C-22 -84 20 -100 44 -74C24 -74 12 -64 8 -52Z', '#e8404c', {shadow: 5});
  own(circle(-10, 4, 11, 13) + circle(24, 2, 11, 13), '#ffffff', flat);
  own(circle(-5, 1, 5, 6.4) + circle(29, -1, 5, 6.4), INK, flat);
  own(stroke(xy([-22, -16, 0, -20]), 5) + stroke(xy([14, -21, 36, -17]), 5), '#6a3a24', flat);
  own(circle(10, 30, 11, 13), '#5a1430', flat);
}

export default cardScene({
  face: {x: 258, y: 160, radius: 58},
  light: {tint: '#c8ffe4', way: [-0.7, -0.6], strong: 0.95, wide: 3.4, shade: '#10083c'},
  sky: ['#1a1044', '#5a2a6c', '#c85a7c'],
  behind(cut) {
    cut(...shine([120, 190], 240, '#5af0c0', '90'), {add: true, ...flat});
    cut('M-10 330L30 300V250L54 226L78 250V300H130V270L152 246L176 270V320H394V560H-10Z', '#3a1c58', {shadow: 8});
  },
  hero(cut, {isBare}) {
    if (!isBare)
      cut('M150 560C154 420 160 320 198 262C222 240 298 240 322 262C372 320 384 420 394 560Z', '#4a2a8c', {shadow: 13});
    cut('M198 262C222 240 298 240 322 262L328 340H190Z', '#3a2070', {shadow: 7});
    cut('M226 248L262 330L296 248Z', '#f4e8d8', {shadow: 5});
    neck(cut, [258, 204], [260, 246], 30, SKIN);
    cut(ribbon(xy([216, 250, 260, 272, 304, 250]), 14, 19, 14), '#f0a83a', {shadow: 5});
    const face = thiefsHead(cut, {
      at: [258, 160],
      tilt: -0.08,
      turned: [-8, 2],
      gaze: [-1, 0.2],
      face: ['open', 'up', 'smile'],
    });
    face.behind();
    face.front();
  },
  before(cut) {
    soldier(cut);
    cut(ribbon(xy([104, 338, 130, 344, 148, 330]), 2, 7, 12), '#a8ffe0', {alpha: 0.7, glow: 12, ...flat});
    speechBubble(cut, 'heart', {at: [184, 316], size: 0.92, turn: -0.2});
    arm(cut, xy([206, 286, 266, 372, 214, 358]), {...ARM, hand: 'pinch', side: -1});
    // more of them in his pocket
    const pocket = cut.in({at: [312, 396]});
    speechBubble(pocket, 'dots', {at: [-30, -46], size: 0.66, turn: -0.2});
    speechBubble(pocket, 'star', {at: [30, -52], size: 0.66, turn: 0.16});
    pocket('M-66 -26C-30 -18 30 -18 66 -26L58 60C30 74 -30 74 -58 60Z', '#3a2070', {shadow: 10});
    pocket('M-68 -32C-30 -24 30 -24 68 -32L66 -18C30 -10 -30 -10 -66 -18Z', GOLD, {shadow: 4});
  },
  later: {
    face: {x: 166, y: 268, radius: 58},
    isFlat: true,
    light: {tint: '#fff6c8', way: [-0.6, -0.8], strong: 1, wide: 3.4, shade: '#1c2a74'},
    sky: ['#3a8ad8', '#a8d8e8', '#fff0b8'],
    behind(cut, next) {
      disc(cut, [50, 330], 42, '#fffbe0', '#ffc05a');
      cloud(cut, [340, 330], 1);
      cloud(cut, [60, 400], 0.8);
      cut('M-10 540V450C90 420 280 420 394 450V540Z', '#5aa878', {shadow: 6});
      for (let i = 0; i < 9; i++) house(cut, [10 + i * 46, 462 + (i % 3) * 5], 0.9 + next() * 0.3, '#8a5a7c');
    },
    hero(cut) {
      cut(
        'M110 356C90 420 60 450 20 470C80 480 130 480 160 460C190 480 240 480 268 462C240 430 230 400 222 356Z',
        '#4a2a8c',
        {shadow: 12},
      );
      cut(
        ribbon(xy([146, 450, 136, 486, 120, 520]), 26, 20) + ribbon(xy([190, 450, 204, 486, 226, 510]), 26, 20),
        '#3a2070',
        {shadow: 7},
      );
      cut('M106 362C124 340 208 340 226 362L232 440H100Z', '#5a38a0', {shadow: 8});
      cut('M136 350L166 420L196 350Z', '#f4e8d8', {shadow: 5});
      neck(cut, [166, 312], [166, 348], 28, SKIN);
      const face = thiefsHead(cut, {
        at: [166, 268],
        tilt: -0.14,
        turned: [5, 4],
        gaze: [0.2, 1],
        face: ['wide', 'sad', 'grin'],
      });
      face.behind();
      face.front();
    },
    before(cut) {
      for (const [[x, y], , size] of BALLOONS)
        cut(
          ribbon([GRIP, [(x + GRIP[0]) / 2 + 8, (y + GRIP[1]) / 2 + 20], [x - 20 * size, y + 38 * size]], 2.4, 2.4),
          '#ffffff',
          {shadow: 2},
        );
      for (const [at, sign, size] of BALLOONS) speechBubble(cut, sign, {at, size});
      arm(cut, xy([216, 370, 286, 376, 286, 270]), {...ARM, hand: 'fist', side: -1});
      arm(cut, xy([118, 370, 60, 400, 68, 348]), {...ARM, hand: 'open', side: -1});
    },
  },
});
