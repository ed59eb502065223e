// The animals that live with leaders at home. The dragon has just set fire to their tails, so they jump. Each is about
// 200 wide, with the middle of its body at 0, 0.
import {blend, circle, xy} from '../lib/draw.mjs';

import {flat, INK, ribbon} from './card_scenes/kit.mjs';

const CREAM = '#fff0d8';
const ROSE = '#f08a80';
const BURNT = '#3a2430';
/** fur, pale, paws, inner: colours of body, belly, feet and ears; patch: of spots; tail: its widths from the root */
const PETS = {
  fox: {fur: '#e8682f', pale: CREAM, paws: '#54242e', inner: '#54242e', scarf: '#3f9a98', tail: [20, 40, 50, 42]},
  cat: {
    fur: '#f4e6dc',
    pale: '#fffaf2',
    paws: '#fffaf2',
    inner: ROSE,
    scarf: '#2f8f94',
    tail: [24, 34, 40, 34],
    patch: '#e0843f',
  },
  bear: {
    fur: '#a8663e',
    pale: '#eec79a',
    paws: '#6a3a2a',
    inner: '#e0a078',
    scarf: '#d8453f',
    tail: [34, 34, 36, 30],
    isRound: true,
  },
};

// Points from the body to the foot, and how dark a leg is.
const FAR_LEGS = [
  [xy([-40, 8, -74, 22, -106, 32]), 0.3],
  [xy([40, 10, 74, 34, 106, 40]), 0.3],
];
const NEAR_LEGS = [
  [xy([-34, 14, -56, 46, -76, 80]), 0],
  [xy([34, 12, 50, 46, 58, 86]), 0],
];
const leg =
  (cut, {fur, paws}) =>
  ([way, dark]) => {
    const [, knee, foot] = way;
    const ankle = [0, 1].map((k) => knee[k] * 0.4 + foot[k] * 0.6);
    cut(ribbon(way, 40, 27, 20), blend(fur, BURNT, dark), {shadow: 6});
    cut(ribbon([ankle, foot], 21, 25), blend(paws, BURNT, dark), {shadow: 3});
  };
export function tail(cut, name) {
  const {tail: widths, patch, fur} = PETS[name];
  cut(ribbon(xy([52, -8, 84, -26, 104, -62, 106, -108]), ...widths, 8), patch ?? fur, {shadow: 8});
  cut(ribbon(xy([107, -80, 107, -108]), widths[3] * 0.84, 8), BURNT, {shadow: 3});
}
/** The flame on the tail's end. */
export function tailFire(cut) {
  const flame =
    'M0 16C-24 12 -30 -12 -18 -30C-14 -22 -10 -20 -8 -24C-12 -42 0 -54 8 -66C8 -50 24 -42 26 -20C28 2 18 16 0 16Z';
  const own = cut.in({at: [107, -104], turn: 0.1, size: 0.95});
  own(flame, '#e8432a', {...flat, glow: 26, glowColor: '#ff8a3a'});
  for (const [size, tone] of [
    [0.76, '#ff8a2a'],
    [0.54, '#ffc84a'],
    [0.3, '#fff6cc'],
  ])
    own(flame, tone, {...flat, size, at: [0, 5 * (1 - size)]});
}
export function body(cut, name) {
  const pet = PETS[name];
  FAR_LEGS.forEach(leg(cut, pet));
  // the fur on its back stands on end
  cut(
    'M-70 -14C-66 -36 -50 -48 -34 -50L-30 -62L-18 -52L-10 -66L0 -53L12 -66L18 -51L34 -60L36 -46C58 -40 72 -24 72 -4C70 24 40 34 4 32C-34 36 -70 22 -70 -14Z',
    pet.fur,
    {shadow: 9},
  );
  if (pet.patch)
    cut('M10 -50L18 -51L34 -60L36 -46C58 -40 72 -24 72 -4C56 -8 44 0 28 -8C12 -18 6 -36 10 -50Z', pet.patch, flat);
  cut('M-58 14C-30 24 20 24 52 18C36 32 20 33 4 32C-24 34 -48 30 -58 14Z', pet.pale, flat);
  NEAR_LEGS.forEach(leg(cut, pet));
}

const ROUND = {
  ear: circle(-40, -40, 20),
  inner: circle(-39, -38, 11),
  face: 'M0 -50C34 -50 56 -28 56 0C56 30 30 46 0 46C-30 46 -56 30 -56 0C-56 -28 -34 -50 0 -50Z',
};
const POINTED = {
  ear: 'M-50 -14L-66 -84L-8 -44Z',
  inner: 'M-46 -26L-57 -67L-22 -43Z',
  face: 'M0 -48C30 -48 50 -30 54 -8L76 8L62 14L66 26L50 28C36 40 16 47 0 47C-16 47 -36 40 -50 28L-66 26L-62 14L-76 8L-54 -8C-50 -30 -30 -48 0 -48Z',
};
function muzzle(cut, name, pale) {
  if (name === 'fox')
    cut(
      'M0 4C20 -8 42 4 70 10L62 14L66 26L50 28C36 40 16 47 0 47C-16 47 -36 40 -50 28L-66 26L-62 14L-70 10C-42 4 -20 -8 0 4Z',
      pale,
      flat,
    );
  else cut(circle(-10, 18, 16, 13) + circle(10, 18, 16, 13), pale, flat);
  cut('M-10 7C-4 3 4 3 10 7C9 15 3 17 0 17C-3 17 -9 15 -10 7Z', INK, {shadow: 2});
  cut('M-18 22C-8 18 8 18 18 22C23 35 14 48 0 48C-14 48 -23 35 -18 22Z', '#7a1a34', flat);
  cut('M-11 39C-4 32 6 32 12 38C8 46 -6 47 -11 39Z', '#ff8a80', flat);
}
/** The head, which looks back at the tail. */
export function head(cut, name) {
  const {scarf, isRound, patch, fur, inner, pale} = PETS[name];
  const shape = isRound ? ROUND : POINTED;
  cut('M-34 22C-16 40 22 40 40 20L48 36C26 58 -20 60 -42 40Z', scarf, {shadow: 5});
  for (const flip of [-1, 1]) {
    const own = cut.in({flip});
    own(shape.ear, (flip < 0 && patch) || fur, {shadow: 6});
    own(shape.inner, inner, flat);
  }
  cut(shape.face, fur, {shadow: 9});
  if (patch) cut('M0 -48C30 -48 50 -30 54 -8C40 -14 20 -10 12 -22C6 -30 2 -40 0 -48Z', patch, flat);
  muzzle(cut, name, pale);
  for (const x of [-21, 21]) {
    cut(circle(x, -14, 18.5, 21.5), '#fffdf4', {shadow: 4});
    cut(circle(x + 7, -19, 6.6, 8), INK, flat);
    cut(circle(x + 9, -22, 2.6), '#ffffff', flat);
  }
  const brows = ribbon(xy([-38, -41, -26, -48, -12, -47]), 3, 6, 3) + ribbon(xy([10, -48, 24, -50, 36, -42]), 3, 6, 3);
  cut(brows, blend(fur, INK, 0.7), flat);
}
