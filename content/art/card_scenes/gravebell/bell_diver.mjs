// Bell Diver: the bell is always one fathom deeper than his hand. Evolved, he has it.
import {circle, ring, star, xy} from '../../../lib/draw.mjs';
import {arm, beams, flat, GOLD, head, many, ribbon, shine} from '../kit.mjs';
import {cardScene} from '../scene.mjs';
import {GHOST} from './things.mjs';

const SUIT = '#c8743c';

const bell = (cut, place) => {
  const own = cut.in(place);
  own(
    many(3, (i) => ring(0, 0, 78 + i * 26, 75 + i * 26)),
    '#a8ffe0',
    {alpha: 0.5, glow: 8, glowColor: GHOST, ...flat},
  );
  own(ring(0, -62, 15, 8), '#b07828', {shadow: 4});
  own(circle(0, 44, 13), '#8a5a20', {shadow: 5});
  own('M0 -56C36 -56 30 -6 56 34C30 46 -30 46 -56 34C-30 -6 -36 -56 0 -56Z', GOLD, {glow: 30, glowColor: GHOST});
  own('M-46 16C-20 28 20 28 46 16L52 26C24 38 -24 38 -52 26Z', '#b07828', {shadow: 3});
  own(star(0, -14, 16, 5, 4), '#fffbe0', flat);
};

export default cardScene({
  face: {x: 216, y: 176, radius: 74},
  moves: true,
  light: {tint: '#c8fff0', way: [0.4, -0.9], strong: 0.9, wide: 3.6, shade: '#04143c'},
  sky: ['#2a9ab0', '#12528a', '#081c4c'],
  behind(cut, next) {
    cut(beams(next, [300, -60], 640, 9, 1.2, 2.6, 0.05), '#d8fff8', {alpha: 0.2, ...flat});
    cut('M-10 470C20 380 60 400 90 440C130 380 190 420 230 452C280 400 340 396 394 430V560H-10Z', '#0c2a5c', {
      shadow: 8,
    });
    // a ship that sank with the bell
    cut('M228 380L390 330V470H250C240 440 232 410 228 380Z', '#1a3a64', {shadow: 8});
    cut('M320 350L300 214L312 212L334 346ZM304 240L262 262L308 270Z', '#1a3a64', {shadow: 6});
  },
  hero(cut, {isBare, isLater}) {
    if (!isBare) {
      cut(ribbon(xy([262, 130, 330, 90, 300, 20, 350, -30]), 9, 9, 9), '#e8c070', {shadow: 6}); // his hose
      cut(ribbon(xy([286, 250, 360, 250, 392, 180]), 70, 58, 50), '#a85a34', {shadow: 10}); // legs, far behind
      cut(ribbon(xy([270, 280, 340, 320, 404, 280]), 74, 60, 52), SUIT, {shadow: 10});
    }
    cut('M176 238C210 214 280 216 304 250C320 290 300 324 262 330C214 332 176 290 176 238Z', SUIT, {shadow: 12});
    cut(ribbon(xy([162, 238, 212, 268, 274, 244]), 20, 28, 20), GOLD, {shadow: 8});
    cut(circle(216, 176, 84), '#d8a040', {shadow: 14});
    cut(circle(216, 176, 64), '#8a5a24', {shadow: 5});
    cut(circle(212, 178, 57), '#0e3a60', {shadow: 3});
    const face = head(cut, {
      at: [210, 184],
      size: 0.58,
      tilt: -0.2,
      turned: [-8, 5],
      gaze: [-0.9, 0.6],
      face: isLater ? ['smile', 'up', 'laugh'] : ['wide', 'up', 'oh'],
      skin: '#f0c8a8',
      hair: '#e4e8f4',
      eye: '#3a78b8',
      jaw: 'round',
      cut: 'short',
      nose: 'bulb',
      beard: 'whiskers',
      wears: () => {},
    });
    face.front();
    cut(ring(214, 177, 66, 56), GOLD, {shadow: 6});
    cut(
      many(8, (i) => circle(214 + Math.cos(i * 0.785) * 74, 177 + Math.sin(i * 0.785) * 74, 5)),
      '#fff0c0',
      {shadow: 3},
    );
    cut('M172 150C180 130 200 122 216 124C196 132 184 144 180 162Z', '#ffffff', {alpha: 0.6, ...flat});
    cut(circle(300, 150, 17, 22), '#b07828', {shadow: 7});
  },
  before(cut, next, isLater) {
    const at = isLater ? [104, 316] : [76, 384];
    cut(...shine(at, 170, '#7affd8', 'b0'), {add: true, ...flat});
    const look = {wide: 27, sleeve: SUIT, cuff: GOLD, skin: '#f0c8a8', size: 1.15};
    if (isLater) arm(cut, xy([270, 280, 226, 372, 152, 344]), {...look, hand: 'open', side: -1});
    bell(cut, {at, turn: isLater ? -0.34 : 0.3, size: isLater ? 1.1 : 0.84});
    arm(cut, isLater ? xy([186, 262, 104, 270, 100, 250]) : xy([190, 270, 150, 330, 104, 316]), {
      ...look,
      hand: isLater ? 'fist' : 'open',
      side: 1,
    });
    cut(
      many(14, () => ring(120 + next() * 240, 20 + next() * 300, 5 + next() * 7, 4 + next() * 5)),
      '#e0ffff',
      {alpha: 0.7, ...flat},
    );
  },
});
