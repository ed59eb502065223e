// The eight sets of the theatre, and which stage has which. Each has clear colours of its own, and a few large things of
// paper. Followers stand before it, so the middle is calm.
import {blend, circle, color, hex, polygon, rect, ring, star, stroke, xy} from '../../lib/draw.mjs';
import {flat, GOLD, many} from '../card_scenes/kit.mjs';

// Places are pixels of a window of 1920 x 1080. The cloth with the set reaches further, because there are wider windows.
const [LEFT, RIGHT] = [-600, 2400];
/** Where the stage begins. */
export const FOOT = 352;
const BOTTOM = FOOT + 60;

/** Hills from end to end. tops: their heights, from left to right */
const hills = (tops) => {
  const step = (RIGHT - LEFT) / (tops.length - 1);
  const slopes = tops.slice(1).map((y, i) => {
    const x = LEFT + (i + 1) * step;
    const middle = x - step / 2;
    return `C${middle} ${tops[i]} ${middle} ${y} ${x} ${y}`;
  });
  return `M${LEFT} ${BOTTOM}V${tops[0]}${slopes.join('')}V${BOTTOM}Z`;
};
/** Waves from end to end. y: their crests; long, high: the size of each; from: how far all are moved to the right */
const waves = (y, long, high, from = 0) => {
  const count = Math.ceil((RIGHT - LEFT) / long) + 1;
  const wave = (i) => `Q${LEFT + from + (i + 0.5) * long} ${y + high} ${LEFT + from + (i + 1) * long} ${y}`;
  return `M${LEFT + from} ${BOTTOM}V${y}${many(count, wave)}V${BOTTOM}Z`;
};
/** A crown of leaves, or a cloud. */
export const puff = (x, y, r, high = 0.8) =>
  many(9, (i) => {
    const turn = (i / 9) * 2 * Math.PI;
    return circle(x + Math.cos(turn) * r * 0.68, y + Math.sin(turn) * r * 0.68 * high, r * 0.46);
  }) + circle(x, y, r * 0.8, r * 0.8 * high);
/** A cloud with a level foot. */
const cloud = (x, y, r) =>
  circle(x, y - r * 0.55, r * 0.62) +
  circle(x - r * 0.72, y - r * 0.32, r * 0.42) +
  circle(x + r * 0.7, y - r * 0.36, r * 0.46) +
  rect(x - r * 1.14, y - r * 0.5, r * 2.3, r * 0.6, r * 0.28);
const ROAD = [508, 1418]; // its edges where the stage begins
/** The road goes on from the stage to a gate. half: half its width there */
const road = (cut, [x, y], half, tone) =>
  cut(
    `M${ROAD[0]} ${BOTTOM}V${FOOT}C640 ${y + 70} ${x + 130} ${y + 50} ${x - half} ${y}H${x + half}` +
      `C${x + 260} ${y + 40} 1270 ${y + 60} ${ROAD[1]} ${FOOT}V${BOTTOM}Z`,
    tone,
    {shadow: 6},
  );
/** A dark gate with a round top. half: half its width; high: its height without the top */
const gate = (cut, [x, foot], [half, high]) => {
  const [left, right, eaves, top] = [x - half, x + half, foot - high, foot - high - half * 1.3];
  cut(`M${left} ${foot}V${eaves}C${left} ${top} ${right} ${top} ${right} ${eaves}V${foot}Z`, '#4a1c50', {shadow: 4});
};
/** Lit windows. places: the middle of each upper edge */
export const windows = (cut, places, [w, h], tone = '#ffd872') =>
  cut(places.map(([x, y]) => rect(x - w / 2, y, w, h, w / 2)).join(''), tone, {
    glow: 15,
    glowColor: '#ff9a3a',
    ...flat,
  });
/** The houses below the castle: their middle, width and height. */
const TOWN = [
  [1010, 74, 50],
  [1090, 60, 76],
  [1176, 84, 56],
  [1262, 62, 84],
  [410, 70, 60],
  [330, 80, 44],
];
const flag = (cut, [x, y], tone) => {
  cut(rect(x - 3, y, 6, 70), '#5a3050', {shadow: 2});
  cut(polygon(xy([x + 3, y + 2, x + 62, y + 18, x + 3, y + 36])), tone, {shadow: 4});
};
/** A tower with a pointed roof. at: the middle of its foot */
export const tower = (cut, [x, foot], [wide, high], tone, roof) => {
  const top = foot - high;
  cut(rect(x - wide / 2, top, wide, high), tone, {shadow: 9});
  cut(polygon(xy([x - wide * 0.64, top + 6, x, top - wide * 1.3, x + wide * 0.64, top + 6])), roof, {shadow: 8});
};
/** A tent with stripes. at: the middle of its foot */
export const tent = (cut, [x, foot], [half, high], [light, dark]) => {
  const [eaves, top] = [foot - high * 0.46, foot - high];
  const roof = (from, to) =>
    `M${x} ${top}Q${x + from * 0.3} ${eaves - 26} ${x + from} ${eaves}H${x + to}Q${x + to * 0.3} ${eaves - 26} ${x} ${top}Z`;
  cut(rect(x - half * 0.88, eaves - 4, half * 1.76, foot - eaves + 4), light, {shadow: 10});
  cut(
    many(4, (i) => rect(x + half * (-0.88 + i * 0.502), eaves, half * 0.25, foot - eaves)),
    dark,
    {shadow: 3},
  );
  cut(roof(-half, half), light, {shadow: 12});
  for (const from of [-1, -0.43, 0.14, 0.71]) cut(roof(from * half, (from + 0.29) * half), dark, {shadow: 2});
  const scallop = (i) => circle(x - half + (i + 0.5) * half * 0.286, eaves, half * 0.143, 22);
  cut(many(7, scallop), dark, {shadow: 5});
  cut(
    many(3, (i) => scallop(2 * i + 1)),
    light,
    flat,
  );
};

/**
 * sky: from the sun to the dark; floor: the road, its edge, and the ground beside it; draw: what stands behind the stage;
 * hung: what hangs before that, with its foot at 0, 0
 */
export const SETS = {
  forest: {
    sky: ['#fff3a8', '#7fe0c0', '#1f9fb0'],
    floor: ['#fbd28c', '#fff2c8', '#1f9468'],
    draw(cut) {
      cut(puff(300, 70, 210) + puff(1390, 60, 170), '#58cfa4', {shadow: 16});
      cut(hills([190, 230, 200, 236, 210, 240, 190]), '#35b78c', {shadow: 16});
      // a tree in which people live
      cut('M610 360C650 280 652 200 640 60H800C788 200 796 280 850 360Z', '#a8644a', {shadow: 14});
      cut(puff(590, 26, 150) + puff(850, 16, 150) + puff(720, -30, 190), '#1f9a6a', {shadow: 18});
      cut(puff(620, -4, 110) + puff(830, -14, 110), '#3cc47c', {shadow: 10});
      windows(cut, xy([684, 126, 758, 156]), [36, 48]);
      cut(hills([250, 292, 262, 300, 280, 296, 250]), '#1a9468', {shadow: 16});
      road(cut, [724, 272], 36, '#fbd28c');
      gate(cut, [724, 278], [36, 40]);
    },
    hung(cut) {
      cut(cloud(0, 0, 74), '#fff6dc', {shadow: 10});
    },
  },
  castle: {
    sky: ['#ffd0a8', '#6a7cf0', '#2a3cb4'],
    floor: ['#f6bcc0', '#ffe8e0', '#3040ba'],
    draw(cut) {
      cut(hills([230, 260, 220, 262, 240, 270, 220]), '#4c5cd8', {shadow: 16});
      // a town below the castle
      for (const [x, wide, high] of TOWN) {
        cut(rect(x - wide / 2, 326 - high, wide, high), '#a488f0', {shadow: 7});
        cut(
          polygon(xy([x - wide * 0.64, 330 - high, x, 330 - high - wide * 0.7, x + wide * 0.64, 330 - high])),
          '#ff8a6a',
          {shadow: 7},
        );
        windows(cut, xy([x - wide * 0.2, 338 - high, x + wide * 0.2, 338 - high]), [13, 19]);
      }
      tower(cut, [560, 330], [90, 220], '#7a58cc', '#ff6a6a');
      tower(cut, [850, 330], [80, 190], '#7a58cc', '#ff6a6a');
      cut(`M520 340V210${many(7, (i) => `H${548 + i * 56}V190H${576 + i * 56}V210`)}H912V340Z`, '#8f6ad8', {
        shadow: 10,
      });
      tower(cut, [704, 330], [130, 246], '#ab88ee', '#f0485c');
      windows(cut, xy([560, 140, 704, 112, 850, 166]), [32, 50]);
      windows(cut, xy([632, 236, 784, 236, 704, 196]), [20, 30]);
      cut(hills([260, 300, 280, 306, 290, 300, 270]), '#3a48c4', {shadow: 16});
      road(cut, [704, 286], 40, '#f6bcc0');
      gate(cut, [704, 292], [40, 44]);
    },
    hung(cut) {
      cut(star(0, -46, 48, 23, 5), '#ffd860', {shadow: 10});
    },
  },
  volcano: {
    sky: ['#ffe48a', '#ff8a4a', '#b82c58'],
    floor: ['#ffb488', '#ffe2b4', '#8c2450'],
    draw(cut) {
      cut(puff(560, -10, 130) + puff(760, -50, 150) + puff(400, -40, 110), '#7c2458', {shadow: 14});
      cut(hills([210, 150, 240, 170, 236, 180, 230]), '#e0503c', {shadow: 16});
      cut('M300 380C470 300 560 190 610 60H830C880 190 980 300 1150 380Z', '#8c2850', {shadow: 16});
      cut(
        'M610 60H830C840 88 850 110 860 132C830 150 826 220 800 260C784 230 790 170 760 150C740 200 744 280 716 300' +
          'C690 280 700 190 672 156C650 176 650 220 624 236C606 210 606 160 580 132C592 108 602 84 610 60Z',
        '#ffb03a',
        {glow: 22, glowColor: '#ff5a2a', ...flat},
      );
      cut(circle(720, 60, 112, 22), '#fff0a0', {glow: 16, glowColor: '#ff8a2a', ...flat});
      cut(hills([280, 310, 270, 320, 300, 306, 280]), '#6c1c4c', {shadow: 16});
    },
    hung(cut) {
      cut(cloud(0, 0, 78), '#ff9a6a', {shadow: 10});
    },
  },
  circus: {
    sky: ['#fff2b0', '#ffa0bc', '#d04c9c'],
    floor: ['#ffdca0', '#fffae0', '#b43078'],
    draw(cut) {
      // a big wheel
      const spokes = (r) => xy([-r, 0, r, 0]);
      for (let i = 0; i < 6; i++)
        cut(stroke(spokes(176), 9), '#8a3ab0', {at: [1120, 130], turn: (i * Math.PI) / 6, shadow: 4});
      cut(ring(1120, 130, 184, 166), '#8a3ab0', {shadow: 6});
      for (let i = 0; i < 12; i++) {
        const turn = i * 0.5236; // twelve cabins on a circle
        const at = [1120 + Math.cos(turn) * 176, 142 + Math.sin(turn) * 176];
        cut(circle(...at, 25), ['#ffd24a', '#4ad0d8', '#ff6a6a'][i % 3], {shadow: 5});
      }
      cut(hills([240, 270, 230, 276, 250, 280, 240]), '#e868a8', {shadow: 16});
      flag(cut, [700, -14], '#4ad0d8');
      tent(cut, [700, 330], [236, 300], ['#fff0d8', '#f04a5c']);
      cut(hills([270, 306, 286, 316, 300, 306, 280]), '#c43c88', {shadow: 16});
      road(cut, [700, 290], 44, '#ffdca0');
      gate(cut, [700, 296], [44, 50]);
    },
    hung(cut) {
      cut(polygon(xy([-8, 4, 8, 4, 0, -8])), '#e04a5c', flat);
      cut(circle(0, -52, 44, 50), '#ff5a6c', {shadow: 10});
    },
  },
  sky: {
    sky: ['#fff8d0', '#a4e4ff', '#4aa0f4'],
    floor: ['#ffe6b4', '#ffffff', '#4088e0'],
    draw(cut) {
      // a rainbow
      ['#ff6a6a', '#ffa84a', '#ffe05a', '#5ad08a', '#5a9cf8', '#9a70e8'].forEach((tone, i) =>
        cut(ring(760, 350, 400 - i * 27, 372 - i * 27), tone, {shadow: 4}),
      );
      cut(cloud(330, 300, 190) + cloud(1230, 290, 200), '#d8f0ff', {shadow: 14});
      // a temple
      for (const x of [620, 692, 764, 836, 908]) cut(rect(x - 17, 176, 34, 140), '#fff6e8', {shadow: 8});
      cut(rect(584, 156, 360, 26, 6), '#ffe0a0', {shadow: 8});
      cut('M576 160L764 62L952 160Z', '#ffc84a', {shadow: 10});
      cut(hills([300, 280, 310, 290, 306, 284, 300]), '#ffffff', {shadow: 16});
      cut(
        many(13, (i) => circle(LEFT + i * 250, 352 - (i % 3) * 10, 120, 64)),
        '#c8e8ff',
        {shadow: 14},
      );
    },
    hung(cut) {
      cut(cloud(0, 0, 80), '#ffffff', {shadow: 10});
    },
  },
  village: {
    sky: ['#ffc8a0', '#a45cd0', '#44249c'],
    floor: ['#ffcb90', '#fff0cc', '#5c2ca0'],
    draw(cut) {
      const house = (x, wide, high, tone, roof) => {
        const top = 330 - high;
        cut(rect(x - wide / 2, top, wide, high), tone, {shadow: 9});
        cut(polygon(xy([x - wide * 0.62, top + 8, x, top - wide * 0.72, x + wide * 0.62, top + 8])), roof, {shadow: 9});
      };
      cut(hills([230, 200, 240, 210, 236, 200, 230]), '#7a44c0', {shadow: 16});
      house(470, 130, 150, '#8c54c8', '#4ab8c8');
      house(1210, 150, 130, '#8c54c8', '#ff8a5a');
      house(1010, 160, 170, '#a468d8', '#4ab8c8');
      house(596, 150, 190, '#a468d8', '#ff7a6a');
      tower(cut, [780, 330], [150, 250], '#c084e8', '#ff5a78');
      cut(circle(780, 134, 50), GOLD, {shadow: 6});
      cut(circle(780, 134, 41), '#fff6dc', {glow: 10, glowColor: '#ff9a3a', ...flat});
      cut(stroke(xy([780, 134, 780, 106]), 8) + stroke(xy([780, 134, 802, 144]), 8), '#4a1c50', flat);
      windows(cut, xy([470, 200, 560, 170, 630, 170, 970, 180, 1050, 180, 1210, 220]), [34, 48]);
      cut(hills([280, 306, 290, 316, 300, 306, 280]), '#6a34b0', {shadow: 16});
      road(cut, [780, 290], 40, '#ffcb90');
      gate(cut, [780, 296], [38, 44]);
    },
    hung(cut) {
      cut(rect(-16, -104, 32, 14, 5) + rect(-24, -8, 48, 14, 5), '#8a3a5a', {shadow: 6});
      cut(circle(0, -50, 46, 44), '#ffb84a', {glow: 18, glowColor: '#ff7a2a', ...flat});
      cut(circle(0, -50, 22, 43), '#ffe28a', flat);
    },
  },
  observatory: {
    sky: ['#f4ffb8', '#38b8a8', '#0c5484'],
    floor: ['#f6dc9c', '#fffbe0', '#0f6c80'],
    draw(cut) {
      // a planet with rings
      const band = 'M-290 0C-290 -70 290 -70 290 0C290 70 -290 70 -290 0Z';
      cut(band, '#ffe08a', {at: [1060, 130], turn: -0.3, shadow: 8});
      cut(band, '#2c9c9c', {at: [1060, 130], turn: -0.3, size: 0.84, ...flat});
      cut(circle(1060, 130, 150), '#ff8a5a', {shadow: 12});
      cut('M-146 -20C-60 10 60 10 146 -20V14C60 44 -60 44 -146 14Z', '#ffb07a', {at: [1060, 130], turn: -0.3, ...flat});
      cut('M-290 0C-290 70 290 70 290 0L246 0C230 44 -230 44 -246 0Z', '#ffe08a', {
        at: [1060, 130],
        turn: -0.3,
        shadow: 6,
      });
      cut(hills([220, 260, 230, 270, 240, 266, 220]), '#1c9490', {shadow: 16});
      // a telescope in its dome
      cut(rect(540, 190, 300, 150), '#f0e0d0', {shadow: 10});
      cut('M690 150L870 -10L926 50L746 210Z', '#f0b84a', {shadow: 10});
      cut('M852 6L886 -26L944 36L910 68Z', '#c8743c', {shadow: 6});
      cut('M520 196C536 50 844 50 860 196Z', '#e85c5c', {shadow: 10});
      windows(cut, xy([590, 220, 790, 220]), [40, 54]);
      cut(hills([280, 306, 290, 312, 296, 306, 280]), '#0f7c84', {shadow: 16});
      road(cut, [690, 288], 40, '#f6dc9c');
      gate(cut, [690, 294], [40, 40]);
    },
    hung(cut) {
      cut(circle(0, -44, 42), '#7ae0d0', {shadow: 10});
      cut('M-74 -30C-60 -6 60 -30 74 -62C50 -44 -40 -26 -74 -30Z', '#fff0a0', {shadow: 5});
    },
  },
  harbour: {
    sky: ['#fff0a0', '#ffa878', '#e05c80'],
    floor: ['#ffcc90', '#fff0cc', '#1c64b0'],
    draw(cut) {
      cut(cloud(380, 190, 150) + cloud(1260, 170, 170), '#fff0e6', {shadow: 12});
      cut(waves(236, 190, 46), '#5ab4e8', {shadow: 14});
      // a ship
      cut(rect(752, -60, 16, 320), '#8a4a3c', {shadow: 6});
      cut('M740 -40C600 10 570 120 590 214H740Z', '#fff6e4', {shadow: 10});
      cut('M780 -60C920 0 970 110 950 214H780Z', '#ff6a5a', {shadow: 10});
      cut('M780 30C850 50 910 50 946 60C956 90 958 110 957 140C900 130 840 130 780 110Z', '#fff6e4', flat);
      cut('M540 226H1010C990 300 940 340 900 350H640C590 340 556 290 540 226Z', '#a83c50', {shadow: 12});
      cut('M530 218H1020L1012 244H538Z', GOLD, {shadow: 5});
      cut(circle(650, 280, 17) + circle(730, 280, 17) + circle(810, 280, 17) + circle(890, 280, 17), '#ffd872', {
        shadow: 4,
      });
      cut(waves(292, 170, 44, -60), '#2c88d0', {shadow: 14});
      cut(waves(326, 150, 40, -20), '#1c64b0', {shadow: 14});
    },
    hung(cut) {
      cut(cloud(0, 0, 76), '#fff2dc', {shadow: 10});
    },
  },
};

// Each set also exists in other colours: turned by these degrees on the colour wheel.
const TURNS = {
  forest: 235,
  castle: 310,
  volcano: 290,
  circus: 210,
  sky: 110,
  village: 290,
  observatory: 130,
  harbour: 320,
};
/** All sets by name, and how far their colours are turned. "forest_2" is the forest in other colours. */
export const LOOKS = Object.fromEntries(
  Object.entries(TURNS).flatMap(([set, turn]) => [
    [set, {set, turn: 0}],
    [`${set}_2`, {set, turn}],
  ]),
);
const BRIGHTNESS = [0.213, 0.715, 0.072]; // how bright red, green and blue are
// This is the usual matrix for turning hues.
const SINE = [
  [-0.213, -0.715, 0.928],
  [0.143, 0.14, -0.283],
  [-0.787, 0.715, 0.072],
];
/**
 * Turns a colour on the colour wheel, and keeps its brightness. Light paper, such as the road on which followers stand,
 * keeps most of its own colour, because it would otherwise outshine them.
 */
export function turnColor(tone, degrees) {
  if (!degrees) return tone;
  const [cos, sin] = [Math.cos((degrees * Math.PI) / 180), Math.sin((degrees * Math.PI) / 180)];
  const own = color(tone);
  const part = (i, k) => BRIGHTNESS[k] + cos * ((i === k) - BRIGHTNESS[k]) + sin * SINE[i][k];
  const turned = [0, 1, 2].map((i) => own[0] * part(i, 0) + own[1] * part(i, 1) + own[2] * part(i, 2));
  const isLight = BRIGHTNESS.reduce((sum, share, i) => sum + share * own[i], 0) > 0.7;
  return blend(hex([...turned, own[3]]), tone, isLight ? 0.65 : 0);
}
/** Returns a `cut` that turns the colours of all sheets. Their light and shade stay as they are. */
export const turnSheets = (cut, degrees) =>
  Object.assign(
    (shape, tone, {glowColor, ...more} = {}) =>
      cut(shape, turnColor(tone, degrees), {...more, glowColor: glowColor && turnColor(glowColor, degrees)}),
    cut,
    {in: (within) => turnSheets(cut.in(within), degrees)},
  );

/** The ids of the stages that have each of LOOKS. */
const STAGES = {
  forest: [1, 31],
  forest_2: [11, 52],
  castle: [2, 51],
  castle_2: [34, 62, 1003],
  volcano: [3, 20, 43],
  volcano_2: [23, 30, 33],
  circus: [4, 10, 1001],
  circus_2: [1004, 1006, 1008],
  sky: [5, 8, 41],
  sky_2: [18, 1002, 1010],
  village: [6, 14, 22],
  village_2: [15, 42, 61],
  observatory: [7, 32],
  observatory_2: [17, 1007],
  harbour: [9, 21, 1009],
  harbour_2: [1005, 1011],
};
const NAMES = new Map(Object.entries(STAGES).flatMap(([name, ids]) => ids.map((id) => [id, name])));
/** Returns which of LOOKS a stage has. */
export const setNameOf = (id) => NAMES.get(id);
