// What tells the carriers of a class apart, apart from their build: things on their heads and faces. Soldiers have hats.
import {flat, many, ribbon} from '../art/card_scenes/kit.mjs';
import {circle, ring} from '../lib/draw.mjs';

const SIDES = [-1, 1];
const bow = (tone) => (head) => {
  const own = head.in({at: [24, -27], turn: 0.35});
  for (const s of SIDES)
    own(`M0 0C${s * 8} -14 ${s * 20} -14 ${s * 21} -2C${s * 20} 12 ${s * 8} 12 0 0Z`, tone, {shadow: 4});
  own(circle(0, 0, 5), tone, {shadow: 3});
};
const flower = (tone) => (head) => {
  const petal = (k) => circle(-24 + 8 * Math.cos(k * 1.257), -25 + 8 * Math.sin(k * 1.257), 6.4);
  head(many(5, petal), tone, {shadow: 4});
  head(circle(-24, -25, 5), '#ffd050', {shadow: 2});
};
const glasses = (tone) => (head) => {
  for (const s of SIDES) head(ring(s * 13, -1, 14, 10.5), tone, {shadow: 3});
  head('M-3 -3H3V0H-3Z', tone, flat);
};
const moustache = (tone) => (head) => {
  for (const s of SIDES) head(ribbon([[0, 9], [s * 14, 11], [s * 27, 1]], 8, 9, 2), tone, {shadow: 3}); // prettier-ignore
};
const scarf = (tone) => (head) => {
  head(ribbon([[18, 32], [28, 44], [26, 62]], 13, 12, 14), tone, {shadow: 4}); // prettier-ignore
  head(ribbon([[-27, 26], [0, 36], [27, 26]], 12, 14, 12), tone, {shadow: 4}); // prettier-ignore
};
export const TRINKETS = [
  scarf('#e04858'),
  bow('#f05888'),
  moustache('#7a4628'),
  flower('#ff7890'),
  glasses('#c8862c'),
  bow('#3c9ad8'),
  scarf('#3c8cc8'),
  flower('#8a6cf0'),
  glasses('#c83c5c'),
  moustache('#3a2c50'),
];
