// The animals that live with leaders at home. The dragon has just set fire to them, so they run to the left for their
// lives. Each is about 340 wide, with the middle of its body at 0, 0.
import {blend, circle, stroke, xy} from '../lib/draw.mjs';

import {flat, GOLD, INK, ribbon} from './card_scenes/kit.mjs';
import {COAT, CREAM, FUR, SOCK} from './counting_fox.mjs';
import {foxHeadAside} from './fox_aside.mjs';

const ROSE = '#f08a80';
const BURNT = '#3a2430';
/** How far the ground is below the middle of a body. */
const GROUND = 96;
// Shapes for an ear and what is inside it. They lie back in the wind.
const BEAR_EAR = ['M0 -20C22 -34 52 -22 52 2C50 24 24 30 4 18Z', 'M14 -10C28 -18 42 -10 42 2C40 14 26 18 14 10Z'];
const ROUND_FACE = 'M-6 -52C34 -56 62 -30 62 2C62 34 38 52 6 52C-30 52 -54 34 -56 4C-58 -28 -38 -49 -6 -52Z';
const CAT_EAR = [
  'M-12 -16C14 -44 44 -56 76 -58C72 -26 58 8 24 24Z',
  'M12 -18C28 -34 46 -44 64 -46C60 -24 48 -2 28 10Z',
];
// Snouts with the place of the nose. The mouth below is as long as they are.
const BEAR_SNOUT = {
  shape: 'M-24 -10C-46 -14 -68 -8 -80 4C-88 16 -82 28 -68 29C-50 32 -34 34 -18 32C2 30 2 -6 -24 -10Z',
  nose: [-80, 5],
};
const CAT_SNOUT = {
  shape: 'M-28 -6C-44 -10 -60 -6 -68 4C-76 16 -70 28 -58 29C-44 32 -32 34 -18 32C0 30 -4 -4 -28 -6Z',
  nose: [-68, 5],
};
const TAIL = xy([80, -10, 114, -18, 134, -50, 132, -94]);
/**
 * fur, pale, paws: colours of its body, belly and feet; patch: of spots; burns: what is on fire, a tail or the end of a
 * scarf, with its widths from the root
 */
const PETS = {
  fox: {...{fur: FUR, pale: CREAM, paws: SOCK, coat: COAT}, burns: {way: TAIL, tone: FUR, widths: [24, 44, 60, 54]}},
  cat: {
    ...{fur: '#f4e6dc', pale: '#fffaf2', paws: '#fffaf2', scarf: '#2f8f94', patch: '#e0843f'},
    ...{ear: CAT_EAR, inEar: ROSE, face: ROUND_FACE, snout: CAT_SNOUT, hasWhiskers: true},
    burns: {way: TAIL, tone: '#e0843f', widths: [24, 38, 48, 44]},
  },
  bear: {
    ...{fur: '#a8663e', pale: '#eec79a', paws: '#6a3a2a', scarf: '#d8453f'},
    ...{ear: BEAR_EAR, inEar: '#e0a078', face: ROUND_FACE, snout: BEAR_SNOUT},
    burns: {way: xy([-60, -34, -10, -66, 50, -40, 96, -58, 130, -94]), tone: '#d8453f', widths: [26, 32, 36, 42]},
  },
};

/** What burns, with its singed end. */
export function burningTail(cut, name) {
  const {pale, burns} = PETS[name];
  cut(ribbon(burns.way, ...burns.widths, 10), burns.tone, {shadow: 8});
  const end = cut.in({at: [133, -66], turn: -0.1, size: burns.widths.at(-1) / 50});
  end('M-25 6L-14 -4L-6 8L3 -4L12 7L24 -3C26 -16 16 -32 2 -42C-14 -32 -24 -14 -25 6Z', pale, {shadow: 2});
  end('M-19 -16L-10 -22L-3 -13L6 -22L12 -14L20 -18C14 -28 8 -36 2 -42C-8 -36 -14 -28 -19 -16Z', BURNT, {shadow: 2});
}
/** A flame of paper, about 100 high, that leans to the right. */
export function flame(own) {
  const shape =
    'M-2 18C-28 14 -36 -14 -20 -34C-16 -24 -12 -22 -8 -28C-10 -50 8 -66 30 -82C24 -62 40 -52 38 -26C46 -32 48 -40 48 -48C60 -22 36 20 -2 18Z';
  own(shape, '#e8432a', {...flat, glow: 26, glowColor: '#ff8a3a'});
  for (const [size, tone] of [
    [0.76, '#ff8a2a'],
    [0.54, '#ffc84a'],
    [0.3, '#fff6cc'],
  ])
    own(shape, tone, {...flat, size, at: [0, 5 * (1 - size)]});
}
export const tailFire = (cut) => flame(cut.in({at: [134, -106], turn: 0.04, size: 1.3}));

/** Legs in full stretch: points from the body to the foot, widths, and how dark a leg is. */
const LEGS = {
  farFore: [xy([-54, 4, -102, 24, -146, 32, -188, 26]), [44, 32, 22, 17], 0.34],
  nearFore: [xy([-48, 12, -88, 48, -126, 72, -168, 82]), [54, 38, 25, 19], 0],
  farHind: [xy([60, 4, 96, 16, 120, 38, 152, 42]), [54, 40, 22, 17], 0.34],
  nearHind: [xy([54, 10, 86, 42, 102, 68, 132, 88]), [64, 46, 24, 18], 0],
};
export const leg = (part) => (cut, name) => {
  const {fur, paws} = PETS[name];
  const [way, widths, dark] = LEGS[part];
  const [ankle, foot] = way.slice(2);
  const turn = Math.atan2(foot[1] - ankle[1], foot[0] - ankle[0]);
  cut(ribbon(way, ...widths), blend(fur, BURNT, dark), {shadow: 6});
  const paw = cut.in({at: foot, turn, size: 1.06});
  paw('M-24 -9C-10 -13 6 -17 15 -12C23 -8 23 8 15 12C6 17 -10 13 -24 9L-16 0Z', blend(paws, BURNT, dark), {shadow: 3});
  paw(stroke(xy([8, -5, 19, -5]), 2) + stroke(xy([8, 5, 19, 5]), 2), BURNT, {...flat, alpha: 0.6});
};
export function petBody(cut, name) {
  const pet = PETS[name];
  // the fur on its back stands on end
  const back = 'L20 -50L28 -38L46 -46L52 -32C76 -30 92 -14 92 4';
  cut(
    `M-92 -14C-88 -38 -66 -48 -46 -46L-38 -57L-26 -44L-6 -52L4 -40${back}C92 26 76 40 54 38C24 30 -6 34 -36 40C-70 44 -92 18 -92 -14Z`,
    pet.fur,
    {shadow: 9},
  );
  if (pet.patch) cut(`M4 -40${back}C76 8 56 14 36 0C18 -8 8 -22 4 -40Z`, pet.patch, flat);
  cut('M-84 14C-50 22 -10 18 46 24C54 28 56 34 54 38C24 30 -6 34 -36 40C-60 42 -76 32 -84 14Z', pet.pale, flat);
  if (!pet.coat) return;
  cut('M-76 -40C-50 -52 -14 -52 20 -46C30 -24 30 2 22 26C-10 18 -44 22 -70 30C-94 12 -94 -20 -76 -40Z', pet.coat, {
    shadow: 5,
  });
  cut(ribbon(xy([20, -44, 28, -22, 28, 2, 22, 24]), 5, 7, 7, 5), GOLD, {shadow: 3});
}

/** A mouth that screams. front: where it starts, below the nose */
function mouth(cut, pale, front) {
  const jaw = (left, right, low) =>
    `M${left} 20L-8 20C${right - 4} 36 ${right} 52 ${right} 64C${right} ${low - 4} -16 ${low} -34 ${low}` +
    `C-58 ${low} ${left - 4} ${low - 4} ${left - 6} 66C${left - 6} 50 ${left} 36 ${left} 20Z`;
  const tongue = `M${front + 6} 76C${front + 8} 56 -46 62 -38 66C-28 56 -10 60 -8 74C-16 80 -50 84 ${front + 6} 76Z`;
  cut(jaw(front, 2, 89), pale, {shadow: 5});
  cut(jaw(front + 7, -5, 82), '#7a1a34', flat);
  cut(tongue, '#ff8a80', flat);
}
/** A scared face in half profile. Its eyes look back at the fire. */
function features(cut, {fur, pale, snout, hasWhiskers}) {
  const [x, y] = snout.nose;
  const front = x + 26;
  mouth(cut, pale, front);
  cut(snout.shape, pale, {shadow: 5});
  cut(`M${front + 8} 27L${front + 13} 39L${front + 19} 28Z`, '#fffdf4', flat);
  if (hasWhiskers) {
    const whiskers = [xy([-34, 10, 26, -2]), xy([-34, 16, 30, 12]), xy([-34, 22, 26, 27])];
    cut(whiskers.map((way) => stroke(way, 2)).join(''), '#7a5a6a', {...flat, alpha: 0.8});
    cut(circle(x, y, 8, 7), '#d8606a', {shadow: 2});
  } else {
    cut(circle(x, y, 12, 10), INK, {shadow: 2});
  }
  cut(circle(x - 3, y - 4, 4, 2.4), '#ffffff', {...flat, alpha: 0.7});
  for (const [at, wide, high] of [
    [-46, 15, 22],
    [-10, 22, 26],
  ]) {
    cut(circle(at, -20, wide, high), '#fffdf4', {shadow: 4});
    cut(circle(at + wide * 0.4, -26, wide * 0.27, 7), INK, flat);
    cut(circle(at + wide * 0.5, -29, 2.6), '#ffffff', flat);
  }
  const brows = ribbon(xy([-62, -36, -55, -44, -42, -49]), 4, 8, 4) + ribbon(xy([-24, -54, -6, -51, 12, -36]), 4, 9, 4);
  cut(brows, blend(fur, INK, 0.7), flat);
}
/** Sweat that flies off its brow. */
const drops = (cut) => {
  const drop = 'M0 -17C6 -5 10 1 10 7C10 13 5 17 0 17C-5 17 -10 13 -10 7C-10 1 -6 -5 0 -17Z';
  for (const [x, y, turn, size] of [
    [-84, -56, 2.2, 0.8],
    [-58, -82, 2.5, 1.1],
    [-22, -92, 2.9, 0.85],
  ]) {
    const own = cut.in({at: [x, y], turn, size});
    own(drop, '#a8e0ff', {shadow: 3});
    own(circle(3, 7, 3, 4), '#ffffff', flat);
  }
};
function headWithScarf(cut, name) {
  const pet = PETS[name];
  const {fur, patch} = pet;
  const [ear, inside] = pet.ear;
  cut('M10 34C30 44 56 30 66 6L84 16C76 50 40 70 8 56Z', pet.scarf, {shadow: 5});
  const farEar = cut.in({at: [-6, -40], turn: -0.5, size: 0.9});
  farEar(ear, blend(fur, BURNT, 0.3), {shadow: 6});
  cut(pet.face, fur, {shadow: 9});
  if (patch) cut('M4 -52C34 -52 58 -30 61 -4C46 -12 26 -8 18 -20C10 -28 4 -40 4 -52Z', patch, flat);
  const nearEar = cut.in({at: [26, -32], turn: -0.08, size: 0.9});
  nearEar(ear, patch ?? fur, {shadow: 6});
  nearEar(inside, pet.inEar, flat);
  features(cut, pet);
}

export function petHead(cut, name) {
  const isFox = name === 'fox';
  if (isFox) foxHeadAside(cut.in({at: [-4, -12], flip: -1, size: 0.4}), 'screams');
  else headWithScarf(cut, name);
  drops(cut.in({at: isFox ? [-40, -2] : [0, 0]})); // beside its ear
}

/** The animal's shadow on the ground, as violet as the evening. */
export function petShadow(cut) {
  const own = cut.in({at: [0, GROUND]});
  own(circle(-4, 0, 104, 8), '#32195c', {...flat, alpha: 0.62});
  own(circle(134, 6, 28, 5), '#32195c', {...flat, alpha: 0.62}); // of the foot that touches the ground
}
/** Dust that a foot has thrown up. size: 1 for a large cloud */
export const dust = (x, size) => (cut) => {
  const own = cut.in({at: [x, GROUND - 4], size});
  const balls = xy([0, 0, 22, -12, 48, -4, 68, 3, 34, 4]).map(([u, v], i) => [u, v, [17, 21, 18, 11, 17][i]]);
  const lit = balls.map(([u, v, r]) => circle(u - 2, v - 3, r * 0.72));
  own(balls.map((ball) => circle(...ball)).join(''), '#e8bc9c', {shadow: 5});
  own(lit.join(''), '#fff0d8', {...flat, alpha: 0.8});
};
