// The moments of Odrine's road.
import {circle, down, polygon, rect, ring, star, stroke, xy} from '../../lib/draw.mjs';
import {drawArm} from '../arms.mjs';
import {arm, beams, flat, GOLD, many, ribbon, shine} from '../card_scenes/kit.mjs';
import {rune} from '../card_scenes/runewright/things.mjs';

import {moments} from './kit.mjs';
import {near} from './near.mjs';
import {eyes, faceOn} from './things.mjs';

const INK = '#2a1a6c';
/** A letter that has feet. carries: a comma under its arm. */
const letter = (cut, at, size, i, {flip = 1, turn = 0, look = [1, 0], carries, mood, tone = INK} = {}) => {
  const own = cut.in({at, size, turn, flip});
  own(ribbon(xy([-10, 50, -18, 70, -10, 78]), 7, 6, 7) + ribbon(xy([10, 50, 20, 68, 32, 72]), 7, 6, 7), tone, {
    shadow: 4,
  });
  own(rune(i, 13), tone, {size: 2.2, shadow: 8});
  eyes(own, 12, -16, 8, look, mood);
  if (!carries) return;
  own(ribbon(xy([16, 12, 38, 20, 46, 8]), 7, 6, 6), tone, {shadow: 3});
  own(circle(50, -4, 12) + 'M60 0C62 20 52 32 40 36C48 24 48 12 44 4Z', '#c8484a', {shadow: 6});
};

/** The ink leaves its page, very tidily, and takes its commas along. */
const blank = {
  light: {at: [700, 200], far: 1100, tint: '#ffe0b0', shade: '#180c3c', way: [0, -0.8]},
  behind({backdrop, dim}) {
    backdrop('tower', {at: [-200, -60], size: 1.25});
    dim('#24124c', 0.35);
  },
  people({actor}) {
    actor('odrine', {
      at: [640, 250],
      size: 1.72,
      face: ['wide', 'up', 'oh'],
      turned: [-6, 13],
      gaze: [-0.6, 1],
      left: null,
      right: null,
      tilt: -0.06,
    });
  },
  before({cut, next}) {
    // one of Odrine's eyes, behind her magnifying glass
    const lens = cut.in({at: [560, 262]});
    lens(ribbon(xy([-70, 120, -190, 330, -250, 470]), 34, 40, 46), '#8a5a3c', {shadow: 18});
    lens(circle(0, 0, 146), '#e8f4ff', flat);
    lens(circle(0, 0, 146), '#f1cfae', {alpha: 0.85, ...flat});
    lens('M-112 8C-80 -76 60 -84 110 -4C70 70 -70 74 -112 8Z', '#fffaf0', {shadow: 4});
    lens(circle(-14, 12, 54, 56), '#2aa6b8', flat);
    lens(circle(-14, 14, 30, 32), '#16143a', flat);
    lens(circle(4, -12, 15) + circle(-36, 34, 7), '#ffffff', flat);
    lens(ribbon(xy([-124, 8, -70, -78, 30, -92, 120, -8]), 6, 20, 20, 6), '#2a1a2c', flat);
    lens('M-120 -50C-90 -100 -50 -124 -10 -130C-50 -100 -80 -70 -96 -30Z', '#ffffff', {alpha: 0.6, ...flat});
    lens(ring(0, 0, 160, 142), GOLD, {shadow: 14});
    const low = cut.in({at: [0, -84]}); // above the texts
    low('M-20 560H1190V900H-20Z', down(560, 720, '#a86a50', '#4a2440'), {shadow: 20});
    low('M620 590C760 540 980 540 1190 580V700C980 660 760 660 620 700Z', '#fffaf0', {shadow: 16}); // the page
    low('M620 590C600 570 500 556 420 566V672C500 662 600 676 620 700Z', '#e8dcec', {shadow: 10});
    low(
      many(5, (i) => stroke(xy([700, 590 + i * 18, 1120, 578 + i * 20]), 2)),
      '#d8c8dc',
      flat,
    );
    for (const [x, y, size, i, carries] of [
      [980, 540, 0.72, 0, false],
      [830, 546, 0.8, 3, true],
      [664, 556, 0.9, 1, false],
      [480, 570, 1, 4, true],
      [286, 590, 1.14, 2, false],
      [110, 606, 1.28, 5, true],
    ])
      letter(low, [x, y], size, i, {flip: -1, carries, look: [1, i % 2 ? -0.6 : 0.3], turn: i % 2 ? 0.06 : -0.05});
    low(
      many(24, (i) => circle(40 + i * 50, 694 - Math.sin(i) * 4 - i * 2, 5, 3)),
      INK,
      {alpha: 0.8, ...flat},
    );
    low(
      many(20, () => circle(next() * 1170, next() * 500, 1 + next() * 2)),
      '#ffffff',
      {alpha: 0.7, ...flat},
    );
  },
};

/** A spell on a toasting fork: two stars of paper with a face. */
const spell = (own, rim, tone, ...face) => {
  const points = Array.from({length: 11}, (_, i) => {
    const [way, far] = [(i * Math.PI) / 5 - Math.PI / 2, i % 2 ? 40 : 62];
    return [Math.cos(way) * far, Math.sin(way) * far];
  });
  // A negative width reverses a circle. Otherwise, ribbon and circle would cut holes into each other.
  own(ribbon(points, 26, 26) + circle(0, 0, -44, 44), rim, {shadow: 8});
  own(ribbon(points.map(([x, y]) => [x * 0.8, y * 0.8]), 24, 24) + circle(0, 0, -38, 38), tone, {shadow: 5}); // prettier-ignore
  for (const x of [-33, 33]) own(...shine([x, 8], 13, '#ff5a4a', 'a0'), flat);
  faceOn(own, ...face);
};
const brazier = (fire) => {
  const tongue = (x, wide, high, lean) =>
    `M${x - wide} 0C${x - wide * 1.2} ${-high * 0.4} ${x + lean} ${-high * 0.5} ${x + lean} ${-high}C${x + wide * 0.6 + lean} ${-high * 0.6} ${x + wide * 1.4} ${-high * 0.4} ${x + wide} 0Z`;
  for (const [size, top, low] of [
    [1, '#f04a20', '#ff9a34'],
    [0.74, '#ff8a2c', '#ffcf58'],
    [0.44, '#ffd060', '#fffce0'],
  ])
    for (const [x, wide, high, lean] of [
      [-84, 40, 120, -14],
      [80, 42, 130, 18],
      [-30, 46, 170, 10],
      [34, 44, 150, -12],
    ]) {
      const paint = {from: [0, -high * size], to: [0, 0], stops: xy([0, top, 1, low])};
      fire(tongue(x, wide * size, high * size, lean), paint, {shadow: size === 1 ? 0 : 4});
    }
  fire('M-104 70L-132 168H-106L-70 84ZM104 70L132 168H106L70 84Z', '#2a1c48', {shadow: 8});
  fire('M-150 -14H150C146 60 90 110 0 110C-90 110 -146 60 -150 -14Z', '#3c2a5c', {shadow: 16});
  fire(rect(-164, -26, 328, 24, 12), '#6a4c84', {shadow: 8});
};
/** The cat is nearer than everything else, and has seen the third spell, too. */
const watcher = (dark) => {
  const own = dark.in({at: [1064, 560], size: 1.5});
  const fur = '#241046';
  own('M-30 -10C-70 20 -90 90 -90 200H90C90 90 70 20 30 -10Z', fur, {shadow: 8});
  own('M-58 -20C-64 -60 -62 -96 -54 -112C-36 -104 -22 -92 -14 -78H14C22 -92 36 -104 54 -112C62 -96 64 -60 58 -20C40 14 -40 14 -58 -20Z', fur, {shadow: 8}); // prettier-ignore
};
const STAR = [940, 236]; // the third spell
/** Odrine warms up a few spells. The third one is always the best. */
const spells = {
  light: {at: [720, 360], far: 1700, tint: '#ffd890', shade: '#1c0c50', way: [0.7, 0.1]},
  behind({cut, next, backdrop, dim}) {
    backdrop('tower', {at: [-40, -8], size: 1.4});
    dim('#1c0c50', 0.66);
    cut(...shine(STAR, 860, '#ff7a5c', 'd8'), flat);
    cut(...shine(STAR, 460, '#ffc060', 'b0'), {add: true, ...flat});
    cut(beams(next, STAR, 1500, 16, 0, Math.PI * 2, 0.06), '#ffe69a', {alpha: 0.16, add: true, ...flat});
  },
  people({actor}) {
    actor('odrine', {
      at: [300, 336],
      size: 2.16,
      face: ['wide', 'up', 'merry'],
      turned: [14, 2],
      gaze: [1, -0.3],
      lean: 0.2,
      tilt: 0.02,
      left: null,
      right: null,
    });
  },
  before({cut, next, thing}) {
    brazier(cut.in({at: [820, 578], size: 0.98}));
    for (let i = 0; i < 18; i++) {
      const [way, far] = [next() * Math.PI * 2, 150 + next() * 260];
      const [x, y, r] = [STAR[0] + Math.cos(way) * far, STAR[1] + Math.sin(way) * far * 0.8, 4 + next() * 12];
      if (x > 860 && y < 120) continue; // buttons are there
      cut(star(x, y, r, r * 0.3, 4), ['#fff3b8', '#7ff0e8', '#ff9ac0'][i % 3], {glow: 6, ...flat});
    }
    thing([700, 400], (paper) => paper(ribbon(xy([440, 566, 640, 436, 940, 240]), 13, 10, 7), '#c8c0d8', {shadow: 9}));
    thing([500, 500], (paper) =>
      drawArm(paper, xy([300, 860, 440, 720, 530, 506]), {
        ...{wide: 46, size: 1.9, bell: 1.7, hand: 'fist'},
        ...{sleeve: '#7d6bc4', cuff: '#49d3d9', skin: '#f1cfae'},
      }),
    );
    const toast = (at, size, turn, ...more) => thing(at, (paper) => spell(paper.in({at, size, turn}), ...more), 12);
    toast([636, 438], 0.94, -0.2, '#6aa4e0', '#bfe4ff', 'smile', 'oh');
    const smoke = cut.in({at: [768, 352]});
    for (const x of [-22, 4, 28])
      smoke(ribbon(xy([x, -64, x + 14, -90, x - 10, -116, x + 8, -144]), 4, 12, 11, 3), '#d8cce8', {
        alpha: 0.5,
        ...flat,
      });
    toast([768, 352], 1, 0.14, '#3a2634', '#6a4c54', 'sad', 'small', [0.4, -0.2]);
    cut(...shine(STAR, 290, '#ffd050', 'ff'), {add: true, ...flat});
    const glowing = (...tones) => ({center: [0, 0], radius: 88, stops: xy([0, tones[0], 0.55, tones[1], 1, tones[2]])});
    const [rim, tone] = [glowing('#ffd050', '#ffb43c', '#ff8a24'), glowing('#fffbd8', '#ffec8c', '#ffc63c')];
    toast(STAR, 1.86, 0.08, rim, tone, 'glad', 'merry', [-0.6, 0.4]);
    near({picture: cut.picture, light: {...cut.light, way: [-0.8, -0.6]}}, 7, watcher);
  },
};

/** Inside the mountain, somebody reads aloud and does all the voices. The letters listen. */
const voices = {
  light: {at: [700, 500], far: 900, tint: '#ffc870', shade: '#2a0818', way: [0, 0.7]},
  behind({cut, backdrop, dim}) {
    backdrop('forge', {at: [-300, -250], size: 1.5});
    dim('#7a2420', 0.62);
    cut(...shine([620, 420], 620, '#ff9a40', 'f0'), {add: true, ...flat});
    // Kestor's shadow on the wall is a dragon
    const shade = cut.in({at: [590, 250], size: 1.12});
    const dark = {alpha: 0.86, ...flat};
    shade(
      'M-60 260C-150 160 -130 40 -40 10C-60 -60 -20 -120 60 -130C130 -140 190 -110 260 -100C250 -80 220 -76 190 -76C220 -60 250 -56 262 -34C200 -20 140 -20 110 -10C160 60 170 160 130 260Z',
      '#5a1420',
      dark,
    );
    shade(
      'M-30 40C-130 -90 -260 -170 -420 -190C-390 -150 -400 -120 -440 -90C-380 -80 -370 -50 -400 0C-330 -20 -300 10 -310 60C-240 20 -190 40 -180 90C-130 50 -60 60 -30 90Z',
      '#5a1420',
      dark,
    );
    shade(
      'M60 -120C40 -170 60 -200 90 -220C80 -180 90 -150 110 -130ZM10 -100C-30 -140 -30 -180 -10 -210C-10 -170 10 -140 40 -124Z',
      '#5a1420',
      dark,
    );
    shade(circle(120, -92, 11, 8), '#ffb050', flat);
    cut('M330 760C300 560 360 470 460 450H760C860 470 900 560 880 760Z', '#8a2c34', {shadow: 24}); // his chair
  },
  people({cut, actor}) {
    actor('kestor', {
      at: [610, 340],
      size: 1.16,
      face: ['low', 'up', 'merry'],
      turned: [4, 12],
      gaze: [0, 1],
      right: {by: [150, 180, 70, 190], hand: 'fist', thumb: -1},
      left: {by: [-150, 180, -70, 190], hand: 'fist'},
    });
    const book = cut.in({at: [610, 540]});
    book(
      'M0 20C-40 -10 -110 -20 -150 -6L-140 96C-100 84 -40 92 0 116C40 92 100 84 140 96L150 -6C110 -20 40 -10 0 20Z',
      '#3f5a9c',
      {shadow: 16},
    );
    book(
      'M0 20C-40 -10 -110 -20 -150 -6L-146 10C-104 0 -40 10 0 36C40 10 104 0 146 10L150 -6C110 -20 40 -10 0 20Z',
      '#fff6e0',
      {shadow: 4},
    );
    book(
      many(2, (i) => circle(i * 150 - 75, 56, 15)),
      GOLD,
      {shadow: 4},
    );
    for (const [x, y, size, i, flip] of [
      [150, 520, 1.2, 1, 1],
      [290, 560, 1, 4, 1],
      [424, 620, 0.84, 2, 1],
      [796, 620, 0.84, 0, -1],
      [920, 560, 1, 3, -1],
    ])
      letter(cut, [x, y], size, i, {flip, look: [0.7, -1]});
    actor('odrine', {
      at: [1050, 330],
      size: 0.9,
      flip: true,
      face: ['wide', 'up', 'oh'],
      left: null,
      right: null,
      tilt: -0.18,
      lean: -0.1,
    });
  },
  before({cut, next}) {
    cut('M1190 300C1120 330 1130 420 1060 450C1010 480 1040 600 980 640C960 680 980 720 970 760H1190Z', '#4c1626', {
      shadow: 24,
    });
    const fingers = (x, y) => many(4, (i) => ribbon(xy([x + 14, y + i * 17, x - 12, y + 2 + i * 17]), 15, 14));
    cut(fingers(1052, 440), '#f1cfae', {shadow: 6});
    cut(
      many(50, () => circle(next() * 1170, next() * 700, 1 + next() * 3)),
      '#ffc060',
      {glow: 7, ...flat},
    );
  },
};

/** "... and he went home, and the soup was still warm." */
const soup = {
  light: {at: [860, 330], far: 900, tint: '#ffd080', shade: '#060a2c', way: [0.4, -0.4]},
  behind({cut}) {
    cut('M-20 -20H1190V740H-20Z', down(0, 640, '#0c1236', '#2a3468', '#4a4a80'), flat);
    cut('M-20 470L80 380L160 440V330L260 250L360 330V480L470 400L560 470V740H-20Z', '#1a2250', {shadow: 10});
    cut(
      many(5, (i) => rect(70 + i * 90, 480 + (i % 2) * 30, 14, 20)),
      '#5a5a90',
      flat,
    );
    const house = cut.in({at: [850, 630], size: 1.12});
    house('M-250 0V-330H250V0Z', '#3a2f5c', {shadow: 24});
    house(rect(120, -560, 64, 200), '#2c2450', {shadow: 12});
    house('M-310 -310L0 -530L310 -310L280 -286L0 -486L-280 -286Z', '#7a3a50', {shadow: 18});
    house('M-250 -330L0 -500L250 -330Z', '#4a3a6c', flat);
    house(
      many(26, (i) => rect(-236 + ((i * 97) % 440), -318 + ((i * 53) % 300), 38, 13, 5)),
      '#8a6a8c',
      {alpha: 0.34, ...flat},
    );
    const warm = (x, y) => ({center: [x, y], radius: 190, stops: xy([0, '#fffadc', 0.4, '#ffe08c', 1, '#ff9c3c'])});
    house(rect(-190, -270, 190, 170, 6), warm(-95, -170), {glow: 70, glowColor: '#ff9a3a', ...flat});
    const pot = house.in({at: [-90, -140], size: 0.9}); // it has been kept warm for him
    for (const x of [-30, 4, 36])
      pot(ribbon(xy([x, -50, x - 16, -80, x + 12, -104, x, -128]), 4, 10, 10, 3), '#ffffff', {alpha: 0.85, ...flat});
    pot('M-64 -44H64C62 10 40 36 0 36C-40 36 -62 10 -64 -44Z', '#7a3a40', {shadow: 8});
    pot(rect(-76, -54, 152, 15, 7), '#a8544c', {shadow: 4});
    house(rect(-98, -270, 7, 170) + rect(-190, -190, 190, 7) + rect(-204, -106, 218, 14, 3), '#5a3050', {shadow: 4});
    house('M50 0V-200C50 -250 190 -250 190 -200V0Z', warm(130, -90), {glow: 60, glowColor: '#ff9a3a', ...flat});
    house('M50 0V-200C50 -224 80 -236 104 -238L70 20H50Z', '#8a4a48', {shadow: 8}); // the open door
    cut('M-20 610C300 590 900 590 1190 610V740H-20Z', down(600, 720, '#3c3f74', '#10143c'), {shadow: 10});
    // wet stones show the light of door and window once more
    for (const [x, wide] of xy([742, 200, 990, 150]))
      cut(
        many(9, (i) => rect(x - wide * (0.5 + Math.sin(i * 2.3) * 0.1), 618 + i * 9, wide * (1 - i * 0.05), 5, 2.5)),
        '#ffc870',
        {alpha: 0.6, add: true, ...flat},
      );
    cut(polygon(xy([900, 616, 1060, 616, 700, 740, 250, 740])), '#ffd080', {alpha: 0.5, add: true, ...flat});
    cut(...shine([880, 470], 430, '#ffb050', 'a0'), {add: true, ...flat});
  },
  people({actor}) {
    actor('wanderer', {
      at: [376, 292],
      size: 1.28,
      face: ['open', 'sad', 'smile'],
      turned: [13, -2],
      gaze: [1, -0.1],
      quiet: 0,
      lean: 0.06,
      left: {by: [-110, 170, -20, 190], hand: 'palm'},
      right: {by: [110, 170, 170, 100], hand: 'open', thumb: -1},
    });
  },
  before({cut, next, dim}) {
    const drops = many(130, () => {
      const [x, y] = [next() * 1230, next() * 700];
      return stroke(xy([x, y, x - 12, y + 38]), 2);
    });
    cut(drops, '#b8d0ff', {alpha: 0.42, ...flat});
    dim('#141a50', 0.06);
    // all of it stands on a page, and Odrine has just written the last word
    cut('M-20 622C400 596 800 596 1190 622V740H-20Z', down(600, 720, '#fff2dc', '#e8c8b0'), {shadow: 20});
    cut(
      many(12, (i) =>
        ribbon(xy([90 + i * 62, 650, 108 + i * 62, 638, 124 + i * 62, 654, 138 + i * 62, 644]), 4, 6, 4, 3),
      ),
      INK,
      flat,
    );
    const quill = cut.in({at: [850, 650], turn: 0.7});
    quill('M-3 0L0 10L3 0L8 -80H-6Z', '#5a3a30', {shadow: 6});
    quill('M0 -60C50 -120 54 -230 14 -290C-44 -230 -46 -120 0 -60Z', '#7d6bc4', {shadow: 14});
    arm(cut, xy([1180, 800, 1080, 760, 910, 620]), {
      wide: 46,
      sleeve: '#7d6bc4',
      cuff: '#49d3d9',
      skin: '#f1cfae',
      hand: 'fist',
      size: 2,
      side: -1,
    });
  },
};

export const {PICTURES, BUNDLED} = moments({blank, spells, voices, soup});
