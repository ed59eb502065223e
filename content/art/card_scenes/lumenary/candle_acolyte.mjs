// Candle Acolyte: he runs as fast as he can without going out, and is overtaken. Evolved, he is there.
import {circle, stroke, xy} from '../../../lib/draw.mjs';
import {arm, beams, FLAME, flat, GOLD, head, INK, many, ribbon, shine} from '../kit.mjs';
import {cardScene} from '../scene.mjs';

const WAX = '#fff4e0';

export default cardScene({
  face: {x: 176, y: 182, radius: 64},
  moves: true,
  light: {tint: '#ffe4a0', way: [0, -0.95], strong: 0.95, wide: 3.4, shade: '#3a1c5c'},
  sky: ['#3a2a74', '#7a5aa8', '#d8a0b8'],
  behind(cut, next, isLater) {
    for (const [x, tone] of [
      [56, '#ffd8a0'],
      [192, '#ffc0b0'],
      [328, '#ffd8a0'],
    ]) {
      cut(`M${x - 42} 330V120C${x - 42} 50 ${x + 42} 50 ${x + 42} 120V330Z`, '#5a4088', {shadow: 8});
      cut(`M${x - 32} 322V122C${x - 32} 64 ${x + 32} 64 ${x + 32} 122V322Z`, tone, {
        glow: 12,
        glowColor: '#ffb07a',
        ...flat,
      });
      cut(
        stroke(xy([x, 70, x, 322]), 4) +
          stroke(xy([x - 32, 170, x + 32, 170]), 4) +
          stroke(xy([x - 32, 250, x + 32, 250]), 4),
        '#5a4088',
        flat,
      );
    }
    cut(beams(next, [330, -40], 640, 6, 1.7, 2.5, 0.05), '#fff6d8', {alpha: 0.3, ...flat});
    cut('M-10 400H394V560H-10Z', '#6a4a8c', {shadow: 8});
    cut(
      many(6, (i) => `M${i * 80 - 40} 400L${i * 80} 400L${i * 110 - 130} 560H${i * 110 - 190}Z`),
      '#8a64a8',
      {alpha: 0.7, ...flat},
    );
    cut(...shine([176, 110], 230, '#ffc060', isLater ? 'e0' : 'a0'), {add: true, ...flat});
  },
  hero(cut, {isBare, isLater}) {
    const own = cut.in({at: [0, 0], turn: 0});
    if (!isBare) {
      // a candle with legs
      own(
        isLater
          ? 'M146 400L140 456H166L172 400ZM196 400L198 456H224L218 400Z'
          : 'M130 396L90 430L66 418L60 434L92 456L152 420ZM206 400L246 424L244 456H272L268 410L222 384Z',
        '#f0dcc0',
        {shadow: 7},
      );
      own(
        'M104 250C110 228 242 228 248 250L256 372C262 420 240 400 236 420C232 438 216 434 214 416C206 400 194 424 182 422C166 424 166 402 154 412C146 434 124 430 124 410C104 412 92 400 98 372Z',
        WAX,
        {shadow: 13},
      );
      own(
        'M104 262C120 280 118 330 130 332C142 332 136 290 150 286C164 286 160 350 172 350C184 350 180 292 194 288C208 288 206 318 216 318C226 316 224 280 248 262V246H104Z',
        '#ffffff',
        {shadow: 4},
      );
    } else own('M104 250C110 228 242 228 248 250L256 372H98Z', WAX, {shadow: 10});
    const face = head(own, {
      at: [176, 182],
      size: 0.86,
      tilt: isLater ? 0 : 0.08,
      turned: [isLater ? 0 : 7, 2],
      gaze: isLater ? [0, 0.8] : [1, 0.7],
      face: isLater ? ['smile', 'up', 'laugh'] : ['wide', 'sad', 'oh'],
      skin: '#ffe8cc',
      hair: '#d8843a',
      eye: '#3a9a7a',
      jaw: 'round',
      cut: 'none',
      mark: 'freckles',
      ears: true,
      wears: (put) => {
        const k = isLater ? 1.2 : 1;
        put(
          `M-44 -22C-66 -70 -30 -92 ${-12 * k} ${-120 * k}C${-6 * k} ${-150 * k} ${14 * k} ${-168 * k} ${22 * k} ${-180 * k}C${16 * k} ${-140 * k} 66 -84 46 -22C30 -50 -24 -52 -44 -22Z`,
          '#ff9a2a',
          {glow: 26, glowColor: FLAME, shadow: 0},
        );
        put(
          `M-24 -42C-34 -74 -8 -88 ${4 * k} ${-124 * k}C${14 * k} ${-96 * k} 36 -74 26 -42C12 -54 -10 -54 -24 -42Z`,
          '#ffe070',
          flat,
        );
      },
    });
    face.behind();
    face.front();
  },
  before(cut, next, isLater) {
    const look = {wide: 18, sleeve: '#ffffff', cuff: '#f0dcc0', skin: '#ffe8cc', size: 1.1};
    // what he was told to bring
    const cup = cut.in({at: isLater ? [176, 352] : [300, 262], turn: isLater ? 0 : 0.12, size: isLater ? 1.25 : 1});
    cup(...shine([0, -20], 80, '#ffb04a', 'd0'), {add: true, ...flat});
    cup('M0 -72C28 -40 26 -10 0 -2C-26 -10 -28 -40 0 -72Z', '#ffb43c', {glow: 30, glowColor: FLAME, ...flat});
    cup('M0 -40C12 -24 11 -8 0 -4C-11 -8 -12 -24 0 -40Z', '#fffbe0', flat);
    cup('M-38 -6C-34 28 34 28 38 -6C20 4 -20 4 -38 -6Z', GOLD, {shadow: 8});
    arm(cut, isLater ? xy([112, 268, 64, 340, 130, 364]) : xy([112, 268, 50, 300, 42, 352]), {
      ...look,
      hand: 'open',
      side: 1,
    });
    arm(cut, isLater ? xy([240, 268, 290, 340, 222, 364]) : xy([240, 268, 300, 318, 304, 284]), {
      ...look,
      hand: isLater ? 'open' : 'fist',
      side: -1,
    });
    // and who was faster
    const snail = cut.in({at: [isLater ? 318 : 304, 420], size: 1.14});
    snail('M-70 34C-74 14 -50 14 -20 16C20 18 40 10 46 -18C50 -40 76 -38 74 -12C72 20 60 34 40 36Z', '#f0c08a', {
      shadow: 9,
    });
    snail(
      ribbon(xy([54, -28, 50, -52, 46, -62]), 7, 6, 5) + ribbon(xy([66, -28, 72, -50, 78, -58]), 7, 6, 5),
      '#f0c08a',
      {shadow: 4},
    );
    snail(circle(46, -64, 10) + circle(79, -60, 10), '#ffffff', {shadow: 3});
    snail(circle(44, -63, 5) + circle(77, -59, 5), INK, flat);
    snail(circle(-14, -10, 38, 36), '#d8506a', {shadow: 9});
    snail(
      ribbon(
        Array.from({length: 16}, (_, i) => [
          -14 + Math.cos(i * 0.7) * 30 * (1 - i / 17),
          -10 + Math.sin(i * 0.7) * 28 * (1 - i / 17),
        ]),
        9,
        7,
        4,
      ),
      '#ffc0b0',
      {shadow: 2},
    );
    snail('M50 0C56 8 64 8 70 0C64 3 56 3 50 0Z', '#8a2438', flat);
    if (!isLater)
      for (const y of [-20, 0, 20])
        snail(ribbon(xy([-70, y, -100, y + 2, -134, y]), 6, 4, 1), '#ffffff', {alpha: 0.85, ...flat});
    cut(
      many(4, (i) => circle(60 + i * 34, 470 + (i % 2) * 8, 13, 5)),
      WAX,
      {shadow: 3},
    ); // he leaves a trail, too
  },
});
