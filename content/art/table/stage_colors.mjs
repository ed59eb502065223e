// The colours of the place in which a battle happens: of the sky, the sea and the hills behind its stage.
import {theatreColorsOf, OPEN} from './horizons.mjs';

// sky: from the top to the horizon; sea: from there to the stage; land: from far to near; light: that of the sun or moon
const SCENES = {
  1: {
    sky: ['#0c3440', '#3f8a78', '#f2d890'],
    sea: ['#74c8a0', '#44a494', '#2c8088', '#1f5c78'],
    land: ['#4f8f74', '#32705e', '#1f5049'],
    light: '#f4ffc0',
  },
  2: {
    sky: ['#231848', '#7a4790', '#f4a08c'],
    sea: ['#d884b0', '#9464c0', '#6250ac', '#443c8c'],
    land: ['#7a5a98', '#56427e', '#3a2f62'],
    light: '#ffd0c4',
  },
  3: {
    sky: ['#2c0f20', '#8e2f34', '#ffa04c'],
    sea: ['#e0704c', '#b44850', '#843854', '#5c2c50'],
    land: ['#8a4038', '#5e2c34', '#40202e'],
    light: '#ffd27a',
  },
  4: {
    sky: ['#1c2050', '#74508c', '#f8b488'],
    sea: ['#d89098', '#9070b4', '#5c60b0', '#3c4898'],
    land: ['#86688a', '#5e4e78', '#40395e'],
    light: '#ffe0b0',
  },
  5: {
    sky: ['#2c48a0', '#9484cc', '#ffd8a4'],
    sea: ['#d8a4d0', '#9490dc', '#6480d0', '#4464b8'],
    land: ['#8090c0', '#5c70aa', '#42568c'],
    light: '#fff2cc',
  },
  6: {
    sky: ['#241a3c', '#7c4660', '#f8a868'],
    sea: ['#dc8c74', '#a8688c', '#705890', '#484880'],
    land: ['#806050', '#5c4850', '#403848'],
    light: '#ffdc9c',
  },
  7: {
    sky: ['#0e2c48', '#2f7c8c', '#f8c088'],
    sea: ['#78c8b4', '#40a4b4', '#2c80a8', '#225c90'],
    land: ['#4c8c90', '#306c7c', '#205064'],
    light: '#ffe4b4',
  },
  9: {
    sky: ['#1a1c54', '#6c4898', '#ffa888'],
    sea: ['#e08cac', '#9c6cc4', '#6460b8', '#404c9c'],
    land: ['#5c8494', '#3e6686', '#2b4a70'],
    light: '#ffd8a8',
  },
};

/** [id, function that returns the colours] of each stage that has its own. The others use those of their scene. */
export const COLORS = [
  ...Object.entries(SCENES).map(([id, colors]) => [Number(id), () => colors]),
  ...OPEN.filter((id) => !SCENES[id]).map((id) => [id, () => theatreColorsOf(id)]),
];
export const hasColors = (id) => COLORS.some(([own]) => own === id);
const OWN = new Map(COLORS);
/** Those of stage `id`, or else of its scene, which is that of stage `from`. */
export const colorsOf = (id, from) => (OWN.get(id) ?? OWN.get(from))();
