// The looks of leaders everywhere: the heads of leader_heads, clothes, and what they do with their hands in stories.
import {blend, circle, stroke} from '../lib/draw.mjs';

import {furs, gown, petals, pleats} from './gowns.mjs';
import {CLASSES} from './leader_heads/classes.mjs';
import {GUESTS} from './leader_heads/guests.mjs';
import {GOLD} from './leader_looks.mjs';
import {leaderOf} from './puppets.mjs';
import {apron, armour, jacket, lamplighter, overalls, poncho, shawl, tailcoat, tunic} from './story_clothes.mjs';

const flat = {shadow: 0};
const HEADS = {...CLASSES, ...GUESTS};

// ---- in the hand, and at the belt
const drumstick = (cut) => {
  cut('M-4.6 44L-3.4 -92H3.4L4.6 44Z', '#d8a060', {shadow: 6});
  cut('M0 44L0 -92H3.4L4.6 44Z', '#7a4428', {alpha: 0.5, ...flat});
  cut(circle(0, -98, 9, 12), '#ffe9c0', {shadow: 5});
};
/** A sword that nobody has sharpened for a long time. */
const chippedSword = (cut) => {
  const tilt = {at: [0, 0], turn: 1.12}; // towards whoever comes
  cut('M-9 -6L-10 -150L-3 -182L3 -176L6 -160L11 -150L10 -104L4 -98L10 -90L9 -6Z', '#d6cfe8', {...tilt, shadow: 7});
  cut('M0 -6V-170L3 -176L6 -160L11 -150L10 -104L4 -98L10 -90L9 -6Z', '#7a6a9c', {...tilt, ...flat});
  cut('M-30 -14C-14 -4 14 -4 30 -14V-2C14 8 -14 8 -30 -2ZM-4.500 0H4.500V38H-4.500Z', '#a8803c', {...tilt, shadow: 5});
  cut(circle(0, 42, 9), '#a8803c', {...tilt, shadow: 4});
};
/** A drum that hangs from the belt. */
const drum = (cut, c) => {
  const [x, top, wide, low] = [4, 22, 68, 104];
  const side = `M${x - wide} ${top}V${low}C${x - wide * 0.5} ${low + 18} ${x + wide * 0.5} ${low + 18} ${x + wide} ${low}V${top}Z`;
  cut(side, c.accent, {shadow: 12});
  const ropes = Array.from({length: 7}, (_, i) => [x - wide + (i * wide) / 3, i % 2 ? low - 4 : top + 14]);
  cut(stroke(ropes, 4), '#fff0cc', {shadow: 3});
  const hoop = (y) =>
    `M${x - wide - 4} ${y}C${x - wide * 0.5} ${y + 20} ${x + wide * 0.5} ${y + 20} ${x + wide + 4} ${y}V${y + 11}C${x + wide * 0.5} ${y + 31} ${x - wide * 0.5} ${y + 31} ${x - wide - 4} ${y + 11}Z`;
  cut(hoop(top), GOLD, {shadow: 4});
  cut(circle(x, top, wide + 3, 16), GOLD, {shadow: 4});
  cut(circle(x, top - 1, wide - 4, 12.5), '#fff6e0', {shadow: 0});
};

const CAPTAIN = {
  // long enough to see the neck over the scarf
  build: {head: 0.69, neck: 168, shoulder: 66},
  arms: {wide: 23, sleeve: '#5c5080', cuff: undefined, glove: {of: 'steel', tone: '#cdc8e2', long: 44}},
  holding: 'low',
};
/**
 * By person: looks, and the gesture of the free hand for a mood ("idle": while others speak) where it isn't the usual
 * one. holding: how the other hand holds its thing; carries: drawn over the clothes;
 * isCaped: speaks in the cape of story_cape.mjs, which hides the free hand, and has dull skin and hair;
 * build: as in `placesOf`, and `throat`: half the width of the neck; arms: how sleeves and hands differ, see `drawArm`.
 */
const LOOKS = {
  // Mirel
  1: {
    dress: gown('thorn'),
    build: {head: 0.71, neck: 147, shoulder: 60},
    arms: {wide: 19},
    gestures: {idle: 'hip', plain: 'up', stern: 'point'},
  },
  // Talva
  2: {...CAPTAIN, ...armour('#e0dcea'), gestures: {idle: 'hip', plain: 'hip', smile: 'out', happy: 'fist'}},
  // Odrine
  3: {
    ...shawl,
    build: {head: 0.73, neck: 172, shoulder: 58},
    arms: {wide: 22, bell: 1.9},
    gestures: {idle: 'breast', plain: 'point', smile: 'out', happy: 'up', stern: 'out'},
  },
  // Kestor
  4: {
    ...apron,
    build: {head: 0.71, neck: 133, shoulder: 86},
    arms: {wide: 33, sleeve: '#b97a50', cuff: GOLD},
    holding: 'low',
    gestures: {plain: 'hip', happy: 'fist', doubt: 'chin'},
  },
  // Wispa
  5: {
    ...petals,
    build: {head: 0.79, neck: 132, shoulder: 46},
    arms: {wide: 16, bell: 1.6},
    holding: 'near',
    gestures: {idle: 'breast', plain: 'cheek', smile: 'mouth', doubt: 'chin'},
  },
  // Varno
  6: {
    ...tailcoat,
    build: {head: 0.67, neck: 149, shoulder: 62},
    arms: {wide: 20, cuff: '#fff6f2'},
    holding: 'near',
    gestures: {idle: 'hip', plain: 'breast', smile: 'out', stern: 'out', happy: 'breast'},
  },
  // Solene
  7: {
    ...pleats,
    build: {head: 0.67, neck: 151, shoulder: 58},
    arms: {wide: 21, bell: 2.2, sleeve: '#f4ecd8'},
    gestures: {idle: 'breast', stern: 'breast', doubt: 'chin'},
  },
  // Divev
  8: {
    ...overalls,
    build: {head: 0.74, neck: 138, shoulder: 70},
    arms: {sleeve: '#f3e3c4'},
    gestures: {idle: 'hip', smile: 'up', happy: 'fist', surprised: 'up'},
  },
  // Hollow Talva
  500002: {
    ...CAPTAIN,
    ...armour('#b4a8cc'),
    colors: ['#2a2040', '#7c5c84', '#f0e4ea', '#b8404c'],
    holds: chippedSword,
    gestures: {idle: 'rest', plain: 'rest', stern: 'halt', smile: 'breast'},
  },
  // Losaria
  500008: {
    ...lamplighter,
    isCaped: true,
    gaze: [-0.3, 0.1], // at the player
    build: {head: 0.68, neck: 137, shoulder: 62, throat: 26},
    arms: {wide: 23, puff: 0.16, size: 1.04, isSoft: true, sleeve: '#fff6e0'},
    holding: 'aside',
  },
  // the Wanderer
  500010: {
    ...poncho,
    build: {head: 0.69, neck: 164, shoulder: 60},
    arms: {wide: 22, sleeve: '#5a4a78'},
    gestures: {plain: 'hip', smile: 'breast', happy: 'out'},
  },
  // Halvard
  500022: {
    ...tunic,
    build: {head: 0.75, neck: 136, shoulder: 74},
    arms: {wide: 26, cuff: GOLD, glove: {of: 'cloth', tone: '#fffaf2', long: 15}},
    holds: drumstick,
    carries: drum,
    gestures: {surprised: 'salute', happy: 'fist', plain: 'up'},
  },
  // Iwen
  500025: {
    ...furs,
    build: {head: 0.68, neck: 148, shoulder: 60},
    arms: {wide: 23, bell: 1.4, cuff: '#f8fcff'},
    holding: 'near',
    gestures: {idle: 'breast', plain: 'breast', smile: 'mouth', stern: 'halt'},
  },
  // Tolly
  500028: {
    ...jacket,
    build: {head: 0.77, neck: 147, shoulder: 58},
    arms: {wide: 28, bell: 1.3},
    gestures: {idle: 'hip', plain: 'point', smile: 'up', happy: 'fist', surprised: 'up'},
  },
};

const USUAL = {head: 0.75, neck: 146, shoulder: 62};
/** Clothes, and the neck that they leave free. */
const onNeck =
  (dress, wide = 17) =>
  (cut, c, body) => {
    cut(
      `M${-wide} -118H${wide}C${wide - 2} -90 ${wide + 1} -72 ${wide + 13} -58L0 -30L${-wide - 13} -58C${-wide - 1} -72 ${2 - wide} -90 ${-wide} -118Z`,
      blend(c.skin, '#8a3a4a', 0.3),
    );
    dress(cut, c, body);
  };
/** The looks of a leader: head, clothes and what is in the hand. */
export function dressed(id) {
  const leader = leaderOf(id);
  const {dress = gown(leader.palette), ...look} = LOOKS[id] ?? {};
  const features = HEADS[id];
  const {skin, hair, shoulder = look.shoulder} = features;
  return {...leader, sleeve: look.arms?.sleeve, build: USUAL, ...look, dress: onNeck(dress, look.build?.throat), shoulder, features, skin, hair}; // prettier-ignore
}
