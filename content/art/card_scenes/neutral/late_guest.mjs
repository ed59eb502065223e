// Late Guest: a snowed-in man stands at a door with an empty bowl, and three more of him wait behind. Evolved, he has
// soup, and so have the others.
import {circle, rect, stroke, xy} from '../../../lib/draw.mjs';
import {arm, flat, GOLD, head, many, ribbon, shine} from '../kit.mjs';
import {cardScene} from '../scene.mjs';
import {neck, snow} from '../things.mjs';

const SKIN = '#e8b8a0';

const BLUE = '#5a90d8';
const SLEEVE = {wide: 25, sleeve: '#8a68c4', cuff: '#f0d8b8', skin: '#ff9428', size: 1.2};

function bowl(own, hasSoup) {
  own(circle(0, -24, 62, 17), '#4a7ac0', {shadow: 8});
  own(circle(0, -23, 53, 12), hasSoup ? '#ffb04a' : '#26407c', flat);
  own('M-62 -24C-58 18 -30 34 0 34C30 34 58 18 62 -24C40 -6 -40 -6 -62 -24Z', BLUE, {shadow: 10});
  own(
    many(5, (i) => circle(-40 + i * 20, 8 + 6 * Math.sin((i * Math.PI) / 4), 5)),
    GOLD,
    {shadow: 2},
  );
}

/** It looks out of his pocket. */
function invitation(own) {
  own('M-34 -40H34V30H-34Z', '#fff4dc', {shadow: 6});
  own(stroke(xy([-32, -37, 0, -10, 32, -37]), 3), '#c89a70', flat);
  own(circle(0, -11, 11), BLUE, {shadow: 4});
  own('M-46 8C-20 14 20 14 46 8L42 62C20 70 -20 70 -42 62Z', '#a884e0', {shadow: 7});
}

/** isFull: he has eaten, and his moustache has thawed. */
const guest = (cut, {isFull, isBare}) => {
  if (!isBare)
    cut('M60 620C56 420 70 320 116 276C142 254 242 254 268 276C314 320 334 420 344 1100Z', '#6a4aa0', {shadow: 13});
  cut('M116 278C142 254 242 254 268 278L274 350H110Z', '#7c5ab4', {shadow: 7});
  neck(cut, [192, 226], [192, 262], 34, SKIN);
  cut(ribbon(xy([128, 262, 192, 296, 256, 262]), 30, 36, 30), '#2ea878', {shadow: 7});
  cut(
    many(4, (i) => stroke(xy([146 + i * 30, 268 + (i % 3 ? 14 : 0), 144 + i * 31, 292 + (i % 3 ? 10 : 0)]), 9)),
    '#ffd890',
    flat,
  );
  const face = head(cut, {
    at: [192, 192],
    size: 0.84,
    tilt: isFull ? -0.06 : 0.06,
    turned: [0, 2],
    gaze: isFull ? [-0.9, -0.1] : [0, -0.2],
    face: isFull ? ['glad', 'up', 'smirk'] : ['open', 'sad', 'small'],
    skin: SKIN,
    hair: '#f4f4fc',
    eye: '#3a7ac0',
    jaw: 'round',
    cut: 'short',
    nose: 'bulb',
    beard: 'moustache',
    wears: (put) => {
      put('M-54 -30C-62 -104 62 -104 54 -30C20 -52 -20 -52 -54 -30Z', '#8a5a3c', {shadow: 7});
      put(
        'M-58 -34C-20 -60 20 -60 58 -34C64 10 66 34 50 50C38 36 44 0 42 -18C20 -38 -20 -38 -42 -18C-44 0 -38 36 -50 50C-66 34 -64 10 -58 -34Z',
        '#b88458',
        {shadow: 6},
      );
      put(
        'M-44 -64C-40 -88 -20 -94 4 -96C26 -94 42 -84 45 -62C34 -54 26 -70 14 -62C2 -54 -10 -72 -22 -60C-32 -52 -40 -56 -44 -64Z',
        '#f8faff',
        {shadow: 4},
      );
    },
  });
  face.behind();
  face.front();
  if (!isFull) cut('M166 208L170 230L175 210ZM208 210L213 232L218 208Z', '#e8faff', {at: [0, 14], shadow: 3}); // icicles
};

export default cardScene({
  face: {x: 168, y: 218, radius: 64},
  light: {tint: '#ffe0a0', way: [-0.4, 0.9], strong: 0.95, wide: 3.4, shade: '#14143c'},
  sky: ['#1c2464', '#3a4a94', '#7a8ac8'],
  behind(cut, next) {
    cut(
      many(60, () => circle(next() * 384, next() * 420, 1.4 + next() * 3.4)),
      '#ffffff',
      {alpha: 0.9, ...flat},
    );
    cut('M-10 380C100 350 260 340 394 300V560H-10Z', snow(300, 520), {shadow: 7});
    // the same guest again, smaller and smaller
    for (const [x, y, size] of [
      [286, 44, 0.3],
      [240, 62, 0.42],
      [184, 84, 0.56],
    ])
      guest(cut.in({at: [x, y], size}), {});
  },
  hero(cut, {isBare}) {
    guest(cut.in({at: [-24, 26]}), {isBare});
  },
  before(cut, next) {
    // the inn's door frame
    cut(rect(-10, -20, 34, 580), '#6a3a34', {shadow: 13});
    cut(rect(20, -20, 9, 580), '#c8844c', {shadow: 4});
    cut(...shine([20, 440], 260, '#ffb860', '90'), {add: true, ...flat});
    invitation(cut.in({at: [166, 462], turn: -0.1}));
    bowl(cut.in({at: [168, 372], size: 1.24}));
    arm(cut, xy([96, 318, 34, 400, 96, 392]), {...SLEEVE, hand: 'open', side: 1, grip: -0.3});
    arm(cut, xy([240, 318, 306, 400, 242, 394]), {...SLEEVE, hand: 'open', side: -1, grip: 0.3});
    cut(
      many(6, () => circle(next() * 384, 430 + next() * 60, 4 + next() * 5)),
      '#ffffff',
      {shadow: 3},
    );
  },
  later: {
    face: {x: 206, y: 230, radius: 66},
    light: {tint: '#ffe0a0', way: [0.8, -0.4], strong: 0.95, wide: 3.4, shade: '#3a0c34'},
    sky: ['#5a2434', '#a84a34', '#f0a050'],
    behind(cut) {
      cut(
        many(8, (i) => rect(-6 + i * 50, -10, 46, 440, 3)),
        '#8a4434',
        {shadow: 3},
      );
      cut(...shine([320, 130], 300, '#ffd070', 'f0'), {add: true, ...flat});
      guest(cut.in({at: [236, 60], size: 0.54}), {isFull: true});
      guest(cut.in({at: [-38, 54], size: 0.5}), {isFull: true});
    },
    hero(cut, {isBare}) {
      const own = cut.in({at: [14, 38]});
      guest(own, {isBare, isFull: true});
      own('M146 268C166 300 218 300 238 268L252 400H132Z', '#fffaf0', {shadow: 8}); // his napkin
    },
    before(cut) {
      cut('M-10 412C100 396 290 396 394 412V560H-10Z', '#c87a4a', {shadow: 14});
      for (let i = 0; i < 7; i++) bowl(cut.in({at: [58 + Math.sin(i * 1.9) * 7, 420 - i * 30], size: 0.82}));
      bowl(cut.in({at: [214, 424], size: 1.16}), true);
      for (const x of [186, 216, 244])
        cut(ribbon(xy([x, 392, x - 9, 364, x + 7, 336, x - 3, 310]), 4, 10, 8, 1), '#ffffff', {alpha: 0.7, ...flat});
      const spoon = cut.in({at: [336, 282], turn: 0.1});
      spoon(stroke(xy([0, 40, 0, -40]), 8) + circle(0, -58, 17, 24), '#e8e8f4', {shadow: 7});
      arm(cut, xy([284, 352, 350, 420, 336, 296]), {...SLEEVE, hand: 'fist', side: -1});
      arm(cut, xy([128, 352, 94, 440, 150, 430]), {...SLEEVE, hand: 'open'});
    },
  },
});
