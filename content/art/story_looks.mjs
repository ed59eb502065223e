// How people look in stories, where they are large and stand beside each other: their heads, and what tells them apart.
// Everything else is as in battles.
import {blend, circle, star, stroke, xy} from '../lib/draw.mjs';

import {BEARDS, JAWS, layNose, MARKS, NOSES, shadeOf} from './faces.mjs';
import {furs, gown, petals, pleats} from './gowns.mjs';
import {GOLD, HAIR} from './leader_looks.mjs';
import {mirror, moved} from './paper.mjs';
import {leaderOf, SHADE} from './puppets.mjs';
import {apron, armour, jacket, lamplighter, overalls, poncho, shawl, tailcoat, tunic} from './story_clothes.mjs';
import {turnedHead} from './turned_faces.mjs';

const flat = {shadow: 0};
const LOOSE = '#6c2c38'; // hair
const both = [-1, 1];

// ---- on the head
/** A drummer's tall cap. */
const shako = (cut, c) => {
  cut(circle(3, -141, 14, 16), c.accent, {shadow: 5});
  cut(
    'M-46 -50C-49 -78 -47 -104 -54 -127C-20 -141 22 -141 56 -127C47 -104 49 -78 46 -50C20 -66 -20 -66 -46 -50Z',
    c.dark,
    {shadow: 9},
  );
  cut('M20 -136L56 -127C47 -104 49 -78 46 -50C40 -54 32 -57 24 -59C30 -84 30 -110 20 -136Z', '#0a1230', {
    alpha: 0.4,
    ...flat,
  });
  cut('M-54 -127C-20 -141 22 -141 56 -127L52 -114C20 -127 -20 -127 -51 -114Z', GOLD, {shadow: 3});
  cut('M-48 -84C-24 -56 24 -56 48 -84L48 -77C24 -48 -24 -48 -48 -77Z', c.light, {shadow: 3});
  cut(star(4, -90, 18, 8, 5), GOLD, {shadow: 4});
  cut(
    'M-50 -46C-20 -68 20 -68 50 -46C59 -36 46 -29 36 -36C14 -50 -12 -50 -34 -37C-44 -30 -59 -36 -50 -46Z',
    '#1c2448',
    {shadow: 6},
  );
  cut('M-30 -48C-8 -60 18 -59 38 -47C18 -54 -8 -54 -30 -48Z', '#8aa0d0', {alpha: 0.7, ...flat});
};
/** An engineer's soft cap. */
const cap = (cut, c) => {
  cut(
    'M-52 -46C-74 -84 -52 -122 -14 -116C14 -130 66 -112 60 -74C58 -60 54 -52 50 -46C24 -64 -24 -64 -52 -46Z',
    c.middle,
    {shadow: 9},
  );
  for (const [x, lean] of xy([-40, -12, -18, -6, 6, 2, 30, 8]))
    cut(
      `M${x} -58C${x + lean} -78 ${x + lean} -98 ${x + lean * 0.6} -112L${x + lean * 0.6 + 7} -112C${x + lean + 8} -98 ${x + lean + 8} -78 ${x + 7} -58Z`,
      c.light,
      {alpha: 0.7, ...flat},
    );
  cut('M-52 -46C-24 -64 24 -64 50 -46L51 -58C24 -76 -24 -76 -54 -58Z', c.dark, {shadow: 4});
  cut('M-30 -50C0 -66 50 -62 72 -36C52 -42 20 -48 -24 -42C-34 -42 -36 -46 -30 -50Z', c.accent, {shadow: 7});
  cut(star(8, -76, 15, 11, 9), GOLD, {shadow: 4});
  cut(circle(8, -76, 5), c.dark, flat);
};
/** Flowers of ice. */
const iceCrown = (cut, c) => {
  const petal = 'M0 6C-13 -10 -11 -32 0 -58C11 -32 13 -10 0 6Z';
  for (const [x, y, turn, size, tone] of [
    [-46, -48, -0.95, 0.86, '#a8d8ee'],
    [46, -48, 0.95, 0.86, '#a8d8ee'],
    [-30, -62, -0.55, 1.06, '#c4ecf8'],
    [30, -62, 0.55, 1.06, '#c4ecf8'],
    [0, -68, 0, 1.32, '#e8fcff'],
  ]) {
    cut(moved(petal, x, y, turn, size), tone, {shadow: 6});
    cut(moved('M0 2C3 -12 4 -30 0 -52C8 -32 10 -10 0 2Z', x, y, turn, size), '#5aa8cc', {alpha: 0.45, ...flat});
  }
  cut('M-48 -42C-22 -66 22 -66 48 -42L47 -51C22 -76 -22 -76 -47 -51Z', '#f6fdff', {shadow: 4});
  cut(circle(0, -64, 8), c.accent, {glow: 12});
  const bell = 'M0 0C9 2 9 12 13 20L-13 20C-9 12 -9 2 0 0Z';
  for (const s of both) cut(moved(bell, s * 50, -34), GOLD, {shadow: 3});
};
/** A traveller's soft hat, with a feather. */
const feltHat = (cut, c) => {
  const felt = '#5c4478';
  cut('M-26 -66C-46 -112 -80 -140 -114 -146C-108 -112 -80 -74 -40 -58Z', c.accent, {shadow: 6});
  cut('M-30 -64C-54 -100 -80 -126 -114 -146C-92 -112 -66 -84 -36 -60Z', '#ffd0b0', {alpha: 0.6, ...flat});
  cut('M-48 -50C-52 -104 -26 -116 -2 -104C22 -118 54 -104 50 -50Z', felt, {shadow: 8});
  cut('M18 -110C42 -108 52 -88 50 -50L26 -50C32 -76 30 -96 18 -110Z', '#241440', {alpha: 0.4, ...flat});
  cut('M-104 -40C-84 -62 -48 -62 0 -60C48 -62 88 -66 108 -46C84 -30 44 -38 2 -38C-42 -38 -80 -26 -104 -40Z', felt, {
    shadow: 10,
  });
  cut('M-49 -58C-20 -48 22 -48 51 -58L51 -72C22 -62 -20 -62 -50 -72Z', c.accent, {shadow: 3});
};
const circlet = (cut, c) => {
  cut('M-46 -44C-20 -66 20 -66 46 -44L44 -60C20 -82 -20 -82 -44 -60Z', GOLD, {shadow: 5});
  cut('M-9 -62L4 -92L17 -62L4 -50Z', c.accent, {glow: 8, glowColor: '#ff7a5a'});
};
/** A captain's circlet. Its crest falls to the back, away from the sword. */
const crest = (cut, c) => {
  cut('M-14 -78C-34 -132 -104 -130 -122 -54C-124 -38 -116 -22 -106 -14C-108 -50 -78 -74 -38 -58Z', c.accent, {
    shadow: 7,
  });
  cut('M-20 -80C-44 -118 -92 -112 -110 -58C-90 -90 -58 -92 -30 -68Z', blend(c.accent, '#ffd0a0', 0.4), flat);
  circlet(cut, c);
};
/** The same for somebody whose hair has come loose. The crest hangs down. */
const looseCrest = (cut, c) => {
  const lock = 'M-20 -64C-50 -50 -55 -8 -49 26C-46 44 -40 56 -28 64C-36 44 -38 26 -35 6C-32 -20 -24 -44 -2 -62Z';
  const strand = 'M-30 -54C-46 -30 -48 4 -42 34C-44 4 -40 -28 -24 -54Z';
  cut(lock + 'M2 -62C26 -48 36 -24 38 2C40 20 40 32 34 46C48 32 54 8 50 -18C46 -44 34 -60 18 -66Z', LOOSE, {shadow: 6});
  cut(strand + 'M24 -56C40 -40 46 -16 45 8C50 -18 44 -44 30 -58Z', blend(LOOSE, '#ffc0a0', 0.5), {alpha: 0.6, ...flat});
  cut('M-14 -74C-34 -100 -74 -100 -94 -62C-110 -30 -108 6 -92 40C-88 4 -76 -48 -38 -56Z', c.accent, {shadow: 7});
  cut('M-24 -76C-48 -92 -76 -84 -90 -52C-98 -32 -100 -12 -97 8C-88 -32 -72 -62 -34 -66Z', blend(c.accent, '#ffd0a0', 0.4), flat); // prettier-ignore
  circlet(cut, c);
};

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

// long hair that ends in locks of different lengths, beside the neck and behind the shoulders
const LONG =
  'M-54 -36C-58 -100 58 -100 54 -36C58 -10 66 16 83 36C73 32 66 25 62 15C64 40 74 60 93 76C81 74 73 66 68 56C70 78 76 96 90 112' +
  'C80 108 75 102 71 94C73 114 77 132 84 150C50 134 36 120 28 100H-28C-36 122 -50 136 -86 150C-78 130 -75 112 -75 96' +
  'C-80 106 -88 112 -97 115C-84 98 -76 80 -73 62C-79 72 -87 78 -97 80C-82 64 -72 44 -67 22C-71 32 -78 38 -88 41C-72 20 -60 -10 -54 -36Z';
const CAPTAIN = {
  // long enough to see the neck over the scarf
  build: {head: 1.38, neck: 142, shoulder: 66},
  arms: {wide: 23, sleeve: '#5c5080', cuff: undefined, glove: {of: 'steel', tone: '#cdc8e2', long: 44}},
  holding: 'low',
  mark: undefined, // on a face of this size, her scar looks like a fault
  // a bob that ends in strands
  locks:
    'M-50 -40C-56 -98 52 -98 52 -38C61 -8 62 22 56 44C53 56 46 66 36 72C40 62 40 54 37 46C33 58 25 66 14 70C19 60 19 50 15 42H-16' +
    'C-15 52 -19 62 -30 69C-28 60 -29 53 -33 47C-37 60 -46 70 -60 74C-51 62 -50 52 -54 42C-62 18 -60 -10 -50 -40Z',
};
/**
 * By person: looks, and the gesture of the free hand for a mood ("idle": while others speak) where it isn't the usual
 * one. holding: how the other hand holds its thing; carries: drawn over the clothes;
 * build: as in `placesOf`; arms: how sleeves and hands differ, see `drawArm`.
 */
const LOOKS = {
  // Mirel
  1: {
    dress: gown('thorn'),
    build: {head: 1.42, neck: 120, shoulder: 60},
    arms: {wide: 19},
    gestures: {idle: 'hip', plain: 'up', stern: 'point'},
  },
  // Talva
  2: {
    ...CAPTAIN,
    ...armour('#e0dcea'),
    wears: crest,
    gestures: {idle: 'hip', plain: 'hip', smile: 'out', happy: 'fist'},
  },
  // Odrine
  3: {
    ...shawl,
    build: {head: 1.46, neck: 144, shoulder: 58},
    arms: {wide: 22, bell: 1.9},
    gestures: {idle: 'breast', plain: 'point', smile: 'out', happy: 'up', stern: 'out'},
  },
  // Kestor
  4: {
    ...apron,
    build: {head: 1.42, neck: 106, shoulder: 86},
    arms: {wide: 33, sleeve: '#c98a5e', cuff: GOLD},
    holding: 'low',
    gestures: {plain: 'hip', happy: 'fist', doubt: 'chin'},
  },
  // Wispa
  5: {
    ...petals,
    build: {head: 1.58, neck: 102, shoulder: 46},
    arms: {wide: 16, bell: 1.6},
    holding: 'near',
    gestures: {idle: 'breast', plain: 'cheek', smile: 'mouth', doubt: 'chin'},
  },
  // Varno
  6: {
    ...tailcoat,
    skin: '#f6e2d6',
    build: {head: 1.34, neck: 124, shoulder: 62},
    arms: {wide: 20, cuff: '#fff6f2'},
    holding: 'near',
    gestures: {idle: 'hip', plain: 'breast', smile: 'out', stern: 'out', happy: 'breast'},
  },
  // Solene
  7: {
    ...pleats,
    build: {head: 1.34, neck: 126, shoulder: 58},
    arms: {wide: 21, bell: 2.2, sleeve: '#f4ecd8'},
    gestures: {idle: 'breast', stern: 'breast', doubt: 'chin'},
  },
  // Divev
  8: {
    ...overalls,
    build: {head: 1.48, neck: 110, shoulder: 70},
    arms: {sleeve: '#f3e3c4', skin: '#c87848'},
    gestures: {idle: 'hip', smile: 'up', happy: 'fist', surprised: 'up'},
  },
  // Hollow Talva
  500002: {
    ...CAPTAIN,
    ...armour('#b4a8cc'),
    colors: ['#2a2040', '#7c5c84', '#f0e4ea', '#b8404c'],
    skin: '#e2a67e',
    hair: LOOSE,
    eyes: [1.36, 1.4, -0.04],
    brow: [1.5, 1, -0.1],
    jaw: 'heart',
    wears: looseCrest,
    holds: chippedSword,
    gestures: {idle: 'rest', plain: 'rest', stern: 'halt', smile: 'breast'},
  },
  // Losaria
  500008: {
    ...lamplighter,
    build: {head: 1.48, neck: 122, shoulder: 56},
    arms: {wide: 20, sleeve: '#fff6e0'},
    gestures: {idle: 'breast', plain: 'breast', smile: 'out', doubt: 'chin'},
  },
  // the Wanderer
  500010: {
    ...poncho,
    build: {head: 1.38, neck: 138, shoulder: 60},
    arms: {wide: 22, sleeve: '#5a4a78'},
    skin: '#e6d2dc',
    locks: `${CAPTAIN.locks}M-44 10L44 10L40 70L-40 70Z`, // also behind the neck
    wears: feltHat,
    gestures: {plain: 'hip', smile: 'breast', happy: 'out'},
  },
  // Halvard
  500022: {
    ...tunic,
    build: {head: 1.5, neck: 108, shoulder: 74},
    skin: '#eeb392',
    hair: '#f4f0f8',
    arms: {wide: 26, cuff: GOLD, glove: {of: 'cloth', tone: '#fffaf2', long: 15}},
    wears: shako,
    holds: drumstick,
    carries: drum,
    gestures: {surprised: 'salute', happy: 'fist', plain: 'up'},
  },
  // Iwen
  500025: {
    ...furs,
    build: {head: 1.36, neck: 122, shoulder: 60},
    arms: {wide: 23, bell: 1.4, cuff: '#f8fcff'},
    holding: 'near',
    wears: iceCrown,
    gestures: {idle: 'breast', plain: 'breast', smile: 'mouth', stern: 'halt'},
  },
  // Tolly
  500028: {
    ...jacket,
    build: {head: 1.54, neck: 118, shoulder: 58},
    arms: {wide: 28, bell: 1.3},
    wears: cap,
    gestures: {idle: 'hip', plain: 'point', smile: 'up', happy: 'fist', surprised: 'up'},
  },
};

// ---- faces
const STRANDS = [-30, -18, -7, 5, 17, 29]
  .map(
    (x) =>
      `M${x} 20C${x * 1.05} 34 ${x * 0.9} 50 ${x * 0.66} 64L${x * 0.66 + 2.6} 64C${x * 0.9 + 4} 50 ${x * 1.05 + 4} 34 ${x + 3} 20Z`,
  )
  .join('');
/** A beard on a turned face. Its middle follows the turn, but its ends stay at the ears. */
const onTurnedFace = (beard, [aside, down]) =>
  beard.replace(/(-?[\d.]+) (-?[\d.]+)/g, (_, x, y) => {
    const part = 0.8 * Math.max(0, 1 - (x / 42) ** 2);
    return `${(Number(x) + aside * part).toFixed(1)} ${(Number(y) + down * part).toFixed(1)}`;
  });
/** A head without eyes, brows and mouth, that looks to the right. */
const headOf =
  (look, [aside, down], mouth) =>
  (cut) => {
    const {skin, hair, jaw = 'oval', nose = 'small', beard, mark, ears, cut: style} = look;
    const red = (by) => blend(skin, '#9a3a44', by);
    if (ears)
      for (const s of both) {
        cut(`M${s * 38} -22C${s * 58} -42 ${s * 72} -50 ${s * 88} -50C${s * 82} -24 ${s * 62} -2 ${s * 38} 4Z`, skin, {
          shadow: 5,
        });
        cut(
          `M${s * 42} -17C${s * 56} -32 ${s * 66} -39 ${s * 78} -42C${s * 70} -24 ${s * 56} -8 ${s * 42} -3Z`,
          red(0.5),
          {alpha: 0.6, ...flat},
        );
      }
    const shade = blend(skin, '#a03c6c', 0.56);
    const [paint, tone] = MARKS[mark] ?? [];
    cut(mouth && !beard ? turnedHead(JAWS[jaw], [aside, down], mouth) : JAWS[jaw], skin, {
      shadow: 6,
      strands: [
        ...(HAIR[style] ? [[moved(HAIR[style][1], aside * 0.35 - 2, 9), shade, 0.36]] : []),
        ...(paint ? [[moved(paint, aside, down), tone, mark === 'shadow' ? 0.28 : 0.7]] : []),
        [moved(SHADE, aside, down), shadeOf(skin), 0.16],
      ],
    });
    if (!mouth) layNose(cut, moved(mirror(NOSES[nose]), aside * 0.3, 0), skin, {at: [aside, down]});
    if (!beard) return;
    cut(onTurnedFace(BEARDS[beard] ?? BEARDS.full, [aside, down]), hair, {
      shadow: 4,
      strands: [
        [STRANDS, blend(hair, '#5a4a9c', 0.5), 0.4],
        ['M-60 -20H-22C-26 20 -16 50 8 84H-60Z', '#6a50b0', 0.12],
      ],
    });
  };
/**
 * The looks of a person in stories. turned: how far the face is turned to the right and down. Without it, the head is as
 * in battles. mouth: of a face that is seen from near. Its nose isn't cut, but painted (close_faces.mjs)
 */
export function dressed(id, turned, mouth = undefined) {
  const look = {...leaderOf(id), ...LOOKS[id]};
  if (['long', 'wild'].includes(look.cut)) look.locks ??= LONG;
  return {...look, ...(turned && {head: headOf(look, turned, mouth), hasGlasses: false, glasses: look.hasGlasses})};
}
