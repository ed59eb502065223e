// The light of each stage. A lighting plan has one deep colour for floor, sky and paper, and a warm light in which the
// cards stand. Their colours change through rose or green, because mixtures of a warm and a cold tone are brown or grey.
import {blend} from '../../lib/draw.mjs';

/** floor: from the middle of the light to the edges; sky: from the sun to the dark; paper: of scenery, far and near */
export const PLANS = {
  violet: {
    floor: ['#f49e80', '#c8528e', '#5e2a94', '#1e0d4a'],
    sky: ['#ffd896', '#f58c8c', '#8a44ae', '#2e1664'],
    paper: ['#8a56b8', '#4a2a88'],
  },
  plum: {
    floor: ['#f89c78', '#da4874', '#86206a', '#2a0a42'],
    sky: ['#ffdc98', '#ff8c7c', '#bc3c84', '#481260'],
    paper: ['#a84890', '#641e6c'],
  },
  crimson: {
    floor: ['#fca070', '#e4465a', '#8c1644', '#2c0a30'],
    sky: ['#ffd68c', '#ff7868', '#be2c5c', '#480e40'],
    paper: ['#b42e5c', '#6a1442'],
  },
  blue: {
    floor: ['#f2a68c', '#a85cb4', '#3040a8', '#0e184e'],
    sky: ['#ffe0a8', '#f09cb4', '#5068d4', '#1a2870'],
    paper: ['#6478cc', '#30429c'],
  },
  teal: {
    floor: ['#ffda90', '#48c8cc', '#14689a', '#0a2858'],
    sky: ['#ffe8a4', '#9cd0a8', '#2088a4', '#0e3468'],
    paper: ['#3c90ac', '#1a5480'],
  },
  green: {
    floor: ['#ffda8c', '#4cccb0', '#107088', '#082f50'],
    sky: ['#fff0a4', '#a8d88c', '#229078', '#0c4054'],
    paper: ['#46a87c', '#17606a'],
  },
  indigo: {
    floor: ['#f29e90', '#a04eb0', '#30289a', '#100c44'],
    sky: ['#ffd0a8', '#c47cc0', '#443ca8', '#16144e'],
    paper: ['#6458b8', '#322c84'],
  },
};
const STAGES = {
  violet: [6, 9, 22, 42, 61, 1002],
  plum: [4, 10, 18, 52, 1001, 1004, 1006, 1008, 1011],
  crimson: [3, 20, 23, 30, 32, 33, 43],
  blue: [5, 8, 41, 51, 1003, 1010],
  teal: [7, 11, 17, 21, 62, 1007, 1009],
  green: [1, 31],
  indigo: [2, 14, 15, 34, 1005],
};
const NAMES = new Map(Object.entries(STAGES).flatMap(([name, ids]) => ids.map((id) => [id, name])));
/** The name of a stage's plan, and the plan. */
export const planNameOf = (id) => NAMES.get(id);
export const planOf = (id) => PLANS[NAMES.get(id)];
/** The colour in which a stage's land is shown. */
export const landColorOf = (id) => blend(planOf(id).paper[0], '#ffffff', 0.14);
/** The ids of all stages. */
export const STAGE_IDS = [...NAMES.keys()];
