// The colours of the place in which a battle happens: of the sky, the sea and the hills behind its stage.
import {theatreColorsOf, OPEN} from './horizons.mjs';

// sky: from the top to the horizon; sea: from there to the stage; land: from far to near; light: that of the sun or moon
const SCENES = {
  1: {
    sky: ['#0c3440', '#3f8a78', '#f2d890'],
    sea: ['#78a884', '#2f7a78', '#1c5468', '#123c54'],
    land: ['#4f8f74', '#32705e', '#1f5049'],
    light: '#f4ffc0',
  },
  2: {
    sky: ['#231848', '#7a4790', '#f4a08c'],
    sea: ['#a8668e', '#6a4a94', '#403c82', '#292c68'],
    land: ['#7a5a98', '#56427e', '#3a2f62'],
    light: '#ffd0c4',
  },
  3: {
    sky: ['#2c0f20', '#8e2f34', '#ffa04c'],
    sea: ['#b85844', '#7a3444', '#4c2844', '#33203c'],
    land: ['#8a4038', '#5e2c34', '#40202e'],
    light: '#ffd27a',
  },
  4: {
    sky: ['#1c2050', '#74508c', '#f8b488'],
    sea: ['#a87488', '#5e5690', '#38468a', '#243470'],
    land: ['#86688a', '#5e4e78', '#40395e'],
    light: '#ffe0b0',
  },
  5: {
    sky: ['#243c88', '#7c8cc8', '#fbe0b4'],
    sea: ['#a8a4c4', '#5c7ab8', '#3a60a4', '#28488a'],
    land: ['#8090c0', '#5c70aa', '#42568c'],
    light: '#fff2cc',
  },
  6: {
    sky: ['#241a3c', '#7c4660', '#f8a868'],
    sea: ['#a86a68', '#644a70', '#40406c', '#2a2e58'],
    land: ['#806050', '#5c4850', '#403848'],
    light: '#ffdc9c',
  },
  7: {
    sky: ['#0e2c48', '#2f7c8c', '#f8c088'],
    sea: ['#7c9c90', '#2c7890', '#1e5680', '#163e68'],
    land: ['#4c8c90', '#306c7c', '#205064'],
    light: '#ffe4b4',
  },
  9: {
    sky: ['#1a1c54', '#6c4898', '#ffa888'],
    sea: ['#b47090', '#6c509c', '#40468e', '#263474'],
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
