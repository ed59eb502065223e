// The painted horizon behind the table of each stage: a sky with its own light, and a skyline that no other stage has.
// Halls have walls instead.
import {blend, Picture, random, xy} from '../../lib/draw.mjs';
import {sky} from '../scenery.mjs';

import {LANDMARKS} from './landmarks.mjs';
import {NIGHT, wall} from './scenes/kit.mjs';
import {BACKDROP, SIGNS, SKYLINES} from './skylines.mjs';

// sky: at the top, in the middle, at the horizon; light; far: the skyline, and ink: its paper; sign: something else in
// the sky; moon: position and size; mark: the landmark above the table, whose roofs have the colour `roof`
const HORIZONS = {
  1: {
    sky: ['#1b5a5c', '#6fb08a', '#f4f0b4'],
    light: '#f9ffd0',
    ink: '#3f8468',
    far: 'crowns',
    sign: 'rays',
    moon: [620, 330, 44],
  },
  11: {
    sky: ['#0a1230', '#1d3f66', '#5fb0a0'],
    light: '#c8f8e8',
    ink: '#1c4a58',
    far: 'crowns',
    sign: 'lanterns',
    moon: [1400, 270, 96],
  },
  3: {
    sky: ['#1d0a12', '#7a2520', '#ffae58'],
    light: '#ffe0a3',
    ink: '#5a2a28',
    far: 'peaks',
    moon: [560, 300, 40],
    clouds: 1.3,
  },
  5: {
    sky: ['#2f62ae', '#8ab8e8', '#fdf0d0'],
    light: '#fffbe8',
    ink: '#8ca4cc',
    far: 'arches',
    moon: [1470, 280, 70],
    clouds: 1.5,
  },
  15: {
    sky: ['#0b1038', '#2a3c80', '#8a98d8'],
    light: '#dfe8ff',
    ink: '#3c4c88',
    far: 'arches',
    sign: 'comet',
    moon: [600, 270, 52],
  },
  8: {
    sky: ['#141040', '#4a58b0', '#a8d8f0'],
    light: '#d8f4ff',
    ink: '#4a5a98',
    far: 'ruins',
    sign: 'planet',
    mark: 'portal',
    roof: '#5a8af0',
  },
  18: {
    sky: ['#1c0a38', '#6a3a9a', '#f0a8d8'],
    light: '#ffd8f8',
    ink: '#5a3a80',
    far: 'crystals',
    sign: 'moons',
    mark: 'portal',
    roof: '#d05ac0',
  },
  9: {
    sky: ['#182552', '#4a6296', '#f4c89a'],
    light: '#ffeec4',
    ink: '#3a5a78',
    far: 'town',
    sign: 'lanterns',
    moon: [620, 280, 46],
  },
  10: {
    sky: ['#2a4a8a', '#c08a7a', '#ffdc98'],
    light: '#fff0c8',
    ink: '#8a5a60',
    far: 'domes',
    sign: 'balloons',
    moon: [900, 420, 60],
    mark: 'clock',
    roof: '#c85a4a',
  },
  20: {
    sky: ['#160a1c', '#6a1c24', '#f0703a'],
    light: '#ffb070',
    ink: '#401a26',
    far: 'domes',
    sign: 'fire',
    moon: [1420, 240, 34],
    mark: 'clock',
    roof: '#7a2a2a',
  },
  21: {
    sky: ['#3a8ac0', '#98d0d8', '#fbf4c8'],
    light: '#fffbe0',
    ink: '#6aa07a',
    far: 'mills',
    moon: [760, 300, 54],
    clouds: 1.1,
    mark: 'mill',
    roof: '#d8604a',
  },
  23: {
    sky: ['#20101c', '#8a2c24', '#ff9a4a'],
    light: '#ffc88a',
    ink: '#5a2a26',
    far: 'mills',
    sign: 'fire',
    moon: [760, 260, 40],
    mark: 'mill',
    roof: '#8a3030',
  },
  22: {
    sky: ['#180f30', '#5a3a78', '#e09ab0'],
    light: '#ffdcec',
    ink: '#46305e',
    far: 'spires',
    moon: [1420, 270, 76],
    mark: 'inn',
    roof: '#8a4a8a',
  },
  30: {
    sky: ['#2a1c20', '#8a5a40', '#f4b070'],
    light: '#ffe0b0',
    ink: '#54382e',
    far: 'chimneys',
    moon: [700, 320, 58],
    mark: 'foundry',
    roof: '#b8603a',
  },
  31: {
    sky: ['#08282c', '#1f7060', '#a8f0b8'],
    light: '#d8ffe0',
    ink: '#1f5a50',
    far: 'lilies',
    sign: 'aurora',
    mark: 'glasshouse',
    roof: '#2f9a70',
  },
  32: {
    sky: ['#4a3a1c', '#c89a48', '#fff0a8'],
    light: '#fffbd0',
    ink: '#96703a',
    far: 'lilies',
    sign: 'rays',
    moon: [1024, 380, 70],
    mark: 'glasshouse',
    roof: '#d8603a',
  },
  33: {
    sky: ['#26080e', '#9a2a30', '#ff9a78'],
    light: '#ffc8a8',
    ink: '#5c1c26',
    far: 'chimneys',
    sign: 'fire',
    mark: 'foundry',
    roof: '#a02a30',
  },
  34: {
    sky: ['#0a0c30', '#2c3a90', '#90a8f8'],
    light: '#d0dcff',
    ink: '#283878',
    far: 'chimneys',
    sign: 'beams',
    mark: 'foundry',
    roof: '#4a6ad0',
  },
  41: {
    sky: ['#3a78b8', '#d8c0a0', '#fff0c0'],
    light: '#fffbe0',
    ink: '#c09060',
    far: 'domes',
    moon: [1440, 280, 64],
    mark: 'cityGate',
    roof: '#3a8ab0',
  },
  42: {
    sky: ['#0a1028', '#28385e', '#7a8ab0'],
    light: '#d8e4ff',
    ink: '#26345a',
    far: 'town',
    moon: [1420, 250, 92],
    mark: 'inn',
    roof: '#40588a',
  },
  43: {
    sky: ['#4a5a98', '#e8a068', '#ffe8a8'],
    light: '#fff4c8',
    ink: '#c08048',
    far: 'pyramids',
    moon: [1020, 380, 84],
    mark: 'pyramid',
    roof: '#c87a3a',
  },
  51: {
    sky: ['#20568a', '#80c0e0', '#eefaff'],
    light: '#ffffff',
    ink: '#6a9cc0',
    far: 'firs',
    sign: 'aurora',
    moon: [640, 280, 50],
    mark: 'crystal',
    roof: '#70b8e8',
  },
  52: {
    sky: ['#6a5aa8', '#f0a0c0', '#fff0dc'],
    light: '#fff4f4',
    ink: '#d88aa8',
    far: 'crowns',
    sign: 'balloons',
    moon: [1024, 330, 60],
    mark: 'lotus',
    roof: '#e87aa8',
  },
  61: {
    sky: ['#10082c', '#4a2a8a', '#c88af0'],
    light: '#f0d0ff',
    ink: '#40287a',
    far: 'crystals',
    sign: 'comet',
    mark: 'crystal',
    roof: '#9a4ae0',
  },
  62: {
    sky: ['#06181c', '#1c5a5c', '#8ae0c8'],
    light: '#d0fff0',
    ink: '#1e4c50',
    far: 'ruins',
    sign: 'aurora',
    moon: [1400, 290, 80],
  },
  1001: {
    sky: ['#4a2038', '#c86a4a', '#ffe0a0'],
    light: '#fff0c8',
    ink: '#8a4a40',
    far: 'spires',
    sign: 'beams',
    mark: 'colosseum',
    roof: '#c8483a',
  },
  1002: {
    sky: ['#5a4a90', '#f09a90', '#fff0d0'],
    light: '#fff4e0',
    ink: '#b87a88',
    far: 'ruins',
    sign: 'rays',
    moon: [1024, 360, 66],
  },
  1003: {
    sky: ['#1c3a78', '#7aa0d8', '#f0f4ff'],
    light: '#ffffff',
    ink: '#5a78a8',
    far: 'peaks',
    moon: [1420, 280, 60],
    mark: 'cityGate',
    roof: '#4a78c0',
  },
  1004: {
    sky: ['#20083c', '#8a2a90', '#ff9ad8'],
    light: '#ffd0f8',
    ink: '#541c68',
    far: 'domes',
    sign: 'beams',
    mark: 'theatre',
    roof: '#c8307a',
  },
  1005: {
    sky: ['#081440', '#2a4a98', '#98b8f0'],
    light: '#e0ecff',
    ink: '#24407a',
    far: 'sea',
    sign: 'comet',
    moon: [1100, 320, 74],
    mark: 'ship',
    roof: '#3a68c0',
  },
  1006: {
    sky: ['#1a0a40', '#a03aa0', '#ffa8c8'],
    light: '#ffd8f0',
    ink: '#4a2070',
    far: 'chimneys',
    sign: 'planet',
    mark: 'wheel',
    roof: '#e04a90',
  },
  1007: {
    sky: ['#0a1c44', '#2a689a', '#b0e8f0'],
    light: '#e8ffff',
    ink: '#3a6c94',
    far: 'peaks',
    sign: 'aurora',
    mark: 'crystal',
    roof: '#4ac0c8',
  },
  1008: {
    sky: ['#4a4a9a', '#f0b860', '#fff4b0'],
    light: '#fffbd8',
    ink: '#b88440',
    far: 'spires',
    sign: 'balloons',
    moon: [1024, 370, 60],
    mark: 'wheel',
    roof: '#e06a3a',
  },
  1009: {
    sky: ['#0c4a60', '#50b8b0', '#e8fff0'],
    light: '#f4fff8',
    ink: '#2f8a8c',
    far: 'sea',
    sign: 'balloons',
    moon: [1160, 300, 56],
    mark: 'ship',
    roof: '#e0785a',
  },
  1010: {
    sky: ['#1c2448', '#7080b8', '#e8e8ff'],
    light: '#ffffff',
    ink: '#5a689a',
    far: 'spires',
    sign: 'moons',
    mark: 'clock',
    roof: '#5a70b8',
  },
  1011: {
    sky: ['#40508a', '#f0a8b8', '#fff4e0'],
    light: '#fff8f4',
    ink: '#c07a98',
    far: 'lilies',
    sign: 'lanterns',
    moon: [1024, 340, 72],
    mark: 'lotus',
    roof: '#f080a8',
  },
};

/** True if a stage is outdoors. */
export const isOpen = (id) => id in HORIZONS;
/** The landmark of stage `id`, if it has its own: size and picture. */
export function landmark(id) {
  const {
    mark,
    roof,
    ink,
    light,
    sky: [, , low],
  } = HORIZONS[id] ?? {sky: []};
  if (!mark) return null;
  const [w, h, draw] = LANDMARKS[mark];
  const body = (k) => ({
    from: [0, 0],
    to: [w, 0],
    stops: xy([0, blend(blend(ink, low, 0.2), light, k), 1, blend(ink, NIGHT, 0.5 - k * 0.4)]),
  });
  const make = () => {
    const p = new Picture(w, h);
    draw(p, {body, dark: blend(ink, NIGHT, 0.65), roof, glow: blend(low, '#ffe8a8', 0.6)});
    return p;
  };
  return {size: [w, h], make};
}
/** The painted picture of stage `id`. P: colours of its scene; walls: of a hall, options for `wall`. */
export function backdrop(id, P, walls) {
  const p = new Picture(...BACKDROP);
  const own = HORIZONS[id];
  if (own) {
    const {light, ink, far, sign, moon = [-900, 0, 40], clouds = 0.8} = own;
    const next = random(id + 5);
    // Dark skies have many stars. Their hexadecimal colour begins with a number below 28.
    sky(
      p,
      {...P, sky: own.sky, light},
      {seed: 12 + id, horizon: 0.9, stars: own.sky[0] < '#28' ? 300 : 30, clouds, moon},
    );
    if (sign) SIGNS[sign](p, next, light);
    SKYLINES[far](p, next, ink, blend(own.sky[2], light, 0.3));
  } else wall(p, P, {...walls, windows: 11});
  // fades out at the top, where the camera's own colour is
  for (let i = 0; i < p.data.length; i++) p.data[i] *= Math.min(1, (i >> 13) / 50);
  return p;
}
