// The animals that live with leaders at home. The dragon has just set fire to them, so they jump. Each is about 200 wide,
// with the middle of its body at 0, 0.
import {blend, circle, stroke, xy} from '../lib/draw.mjs';

import {flat, INK, ribbon} from './card_scenes/kit.mjs';

const CREAM = '#fff0d8';
const ROSE = '#f08a80';
const BURNT = '#3a2430';
// Shapes for the left ear and what is inside it. The right one is mirrored.
const ROUND_EAR = [circle(-40, -40, 20), circle(-39, -38, 11)];
const POINTED_EAR = ['M-50 -14L-66 -84L-8 -44Z', 'M-46 -26L-57 -67L-22 -43Z'];
const ROUND_FACE = 'M0 -50C34 -50 58 -28 58 0C58 30 30 46 0 46C-30 46 -58 30 -58 0C-58 -28 -34 -50 0 -50Z';
const FOX_FACE =
  'M0 -48C30 -48 50 -30 54 -8L76 8L62 14L66 26L50 28C36 40 16 47 0 47C-16 47 -36 40 -50 28L-66 26L-62 14L-76 8L-54 -8C-50 -30 -30 -48 0 -48Z';
const FOX_CHEEKS =
  'M0 4C20 -8 42 4 70 10L62 14L66 26L50 28C36 40 16 47 0 47C-16 47 -36 40 -50 28L-66 26L-62 14L-70 10C-42 4 -20 -8 0 4Z';
const SNOUT = circle(-10, 18, 16, 13) + circle(10, 18, 16, 13);
const TAIL = xy([50, -4, 88, -8, 118, -38, 112, -92]);
/**
 * fur, pale, paws: colours of its body, belly and feet; patch: of spots; burns: what is on fire, a tail or the end of a
 * scarf, with its widths from the root
 */
const PETS = {
  fox: {
    ...{fur: '#e8682f', pale: CREAM, paws: '#54242e', scarf: '#3f9a98'},
    ...{ear: POINTED_EAR, inEar: '#54242e', face: FOX_FACE, muzzle: FOX_CHEEKS},
    burns: {way: TAIL, tone: '#e8682f', widths: [26, 50, 64, 58]},
  },
  cat: {
    ...{fur: '#f4e6dc', pale: '#fffaf2', paws: '#fffaf2', scarf: '#2f8f94', patch: '#e0843f'},
    ...{ear: POINTED_EAR, inEar: ROSE, face: ROUND_FACE, muzzle: SNOUT, hasWhiskers: true},
    burns: {way: TAIL, tone: '#e0843f', widths: [24, 40, 50, 46]},
  },
  bear: {
    ...{fur: '#a8663e', pale: '#eec79a', paws: '#6a3a2a', scarf: '#d8453f'},
    ...{ear: ROUND_EAR, inEar: '#e0a078', face: ROUND_FACE, muzzle: SNOUT},
    burns: {way: xy([-44, -34, 10, -74, 62, -48, 100, -50, 113, -92]), tone: '#d8453f', widths: [26, 32, 36, 44]},
  },
};

/** What burns, with its singed end. */
export function burningTail(cut, name) {
  const {pale, burns} = PETS[name];
  cut(ribbon(burns.way, ...burns.widths, 10), burns.tone, {shadow: 8});
  const end = cut.in({at: [115, -62], turn: -0.1, size: burns.widths.at(-1) / 50});
  end('M-25 6L-14 -4L-6 8L3 -4L12 7L24 -3C26 -16 16 -32 2 -42C-14 -32 -24 -14 -25 6Z', pale, {shadow: 2});
  end('M-19 -16L-10 -22L-3 -13L6 -22L12 -14L20 -18C14 -28 8 -36 2 -42C-8 -36 -14 -28 -19 -16Z', BURNT, {shadow: 2});
}
export function tailFire(cut) {
  const flame =
    'M0 16C-24 12 -30 -12 -18 -30C-14 -22 -10 -20 -8 -24C-12 -42 0 -54 8 -66C8 -50 24 -42 26 -20C28 2 18 16 0 16Z';
  const own = cut.in({at: [115, -104], turn: 0.06, size: 1.15});
  own(flame, '#e8432a', {...flat, glow: 26, glowColor: '#ff8a3a'});
  for (const [size, tone] of [
    [0.76, '#ff8a2a'],
    [0.54, '#ffc84a'],
    [0.3, '#fff6cc'],
  ])
    own(flame, tone, {...flat, size, at: [0, 5 * (1 - size)]});
}

// Points from the body to the foot, and how dark a leg is.
const FAR_LEGS = [
  [xy([-40, 4, -70, 26, -92, 22, -114, 34]), 0.3],
  [xy([42, 4, 80, 20, 92, 40, 118, 44]), 0.3],
];
const NEAR_LEGS = [
  [xy([-36, 8, -48, 42, -66, 56, -72, 84]), 0],
  [xy([38, 4, 58, 36, 48, 60, 66, 86]), 0],
];
const leg =
  (cut, {fur, paws}) =>
  ([way, dark]) => {
    const [ankle, foot] = way.slice(2);
    const turn = Math.atan2(foot[1] - ankle[1], foot[0] - ankle[0]);
    cut(ribbon(way, 52, 38, 23, 18), blend(fur, BURNT, dark), {shadow: 6});
    const paw = cut.in({at: foot, turn});
    const shape = 'M-20 -9C-10 -13 6 -17 15 -12C23 -8 23 8 15 12C6 17 -10 13 -20 9L-14 0Z';
    paw(shape, blend(paws, BURNT, dark), {shadow: 3});
    paw(stroke(xy([8, -5, 19, -5]), 2) + stroke(xy([8, 5, 19, 5]), 2), BURNT, {...flat, alpha: 0.6});
  };
export function petBody(cut, name) {
  const pet = PETS[name];
  FAR_LEGS.forEach(leg(cut, pet));
  // the fur on its back stands on end
  const back = 'L12 -66L18 -51L34 -60L36 -46C58 -40 72 -24 72 -4';
  cut(
    `M-70 -14C-66 -36 -50 -48 -34 -50L-30 -62L-18 -52L-10 -66L0 -53${back}C70 24 40 34 4 32C-34 36 -70 22 -70 -14Z`,
    pet.fur,
    {shadow: 9},
  );
  if (pet.patch) cut(`M6 -58${back}C56 -8 44 0 28 -8C12 -18 4 -36 6 -58Z`, pet.patch, flat);
  cut('M-58 14C-30 24 20 24 52 18C36 32 20 33 4 32C-24 34 -48 30 -58 14Z', pet.pale, flat);
  NEAR_LEGS.forEach(leg(cut, pet));
}

/** A scared face, which looks back at the fire. */
function features(cut, {fur, pale, muzzle, hasWhiskers}) {
  cut(muzzle, pale, flat);
  const whiskers = stroke(xy([28, 14, 74, 2]), 2) + stroke(xy([28, 20, 76, 20]), 2);
  if (hasWhiskers) [-1, 1].forEach((flip) => cut.in({flip})(whiskers, '#ffffff', flat));
  cut('M-10 7C-4 3 4 3 10 7C9 15 3 17 0 17C-3 17 -9 15 -10 7Z', INK, {shadow: 2});
  cut('M-18 22C-8 18 8 18 18 22C23 35 14 48 0 48C-14 48 -23 35 -18 22Z', '#7a1a34', flat);
  cut('M-11 39C-4 32 6 32 12 38C8 46 -6 47 -11 39Z', '#ff8a80', flat);
  for (const x of [-21, 21]) {
    cut(circle(x, -14, 18.5, 21.5), '#fffdf4', {shadow: 4});
    cut(circle(x + 7, -19, 6.6, 8), INK, flat);
    cut(circle(x + 9, -22, 2.6), '#ffffff', flat);
  }
  const brows = ribbon(xy([-38, -41, -26, -48, -12, -47]), 3, 6, 3) + ribbon(xy([10, -48, 24, -50, 36, -42]), 3, 6, 3);
  cut(brows, blend(fur, INK, 0.7), flat);
}
export function petHead(cut, name) {
  const pet = PETS[name];
  const {fur, patch} = pet;
  cut('M-34 22C-16 40 22 40 40 20L48 36C26 58 -20 60 -42 40Z', pet.scarf, {shadow: 5});
  for (const flip of [-1, 1]) {
    const own = cut.in({flip});
    const [ear, inside] = pet.ear;
    own(ear, (flip < 0 && patch) || fur, {shadow: 6});
    own(inside, pet.inEar, flat);
  }
  cut(pet.face, fur, {shadow: 9});
  if (patch) cut('M4 -49C34 -48 54 -30 57 -6C42 -14 22 -10 14 -22C8 -30 4 -40 4 -49Z', patch, flat);
  features(cut, pet);
}
