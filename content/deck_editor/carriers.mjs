// The small folk of each class who carry the deck's cards above their heads.
import {paintOn} from '../art/card_paint.mjs';
import {cutter, flat, GOLD, many, ribbon} from '../art/card_scenes/kit.mjs';
import {SCALE} from '../art/ui.mjs';
import {blend, circle, Picture, ring, star, stroke, xy} from '../lib/draw.mjs';
import {arms, armWay, crate, face, grips, legs, placeOf, POSES, sizeBelowCard} from './carrier_poses.mjs';
import {CARRIER, GRIPS} from './sizes.mjs';
import {TRINKETS} from './trinkets.mjs';

const [WIDTH, HEIGHT] = CARRIER.map((v) => v * SCALE);
const LIGHT = {tint: '#ffe2a0', way: [0.1, -0.9], strong: 0.9, wide: 3, shade: '#3a1440'};

// Large heads and short bodies, so that their moods are seen from afar.
const headOf = (own) => own.in({at: [0, 0], size: 1.26});
const bodyOf = (own) => own.in({at: [0, 4], size: 0.9});
const SKINS = ['#f0c8a8', '#c88a60', '#dfa872', '#ecc394', '#8a5a40', '#f4d4b8'];
const both = [-1, 1];
const HAIRS = ['#6a3418', '#e8a848', '#2c1c28', '#c85c28', '#f0e8e0'];
/** What makes each soldier somebody: hair, beards and hats, from behind the head to before it. */
const BRAIDS = {
  behind: (head, hair) =>
    head(both.map((s) => ribbon(xy([s * 24, 0, s * 42, 18, s * 40, 42]), 16, 14, 7)).join(''), hair, {shadow: 4}),
};
const MOUSTACHE = {
  front: (head, hair) =>
    head(both.map((s) => ribbon(xy([0, 13, s * 14, 15, s * 27, 6]), 8, 9, 2)).join(''), hair, {shadow: 3}),
};
const BEARD = {behind: (head, hair) => head('M-33 0C-40 40 -16 56 0 56C16 56 40 40 33 0Z', hair, {shadow: 4})};
const CURLS = {
  behind: (head, hair) =>
    head(
      many(9, (k) => circle(36 * Math.cos(k * 0.62 - 0.9), 4 - 30 * Math.sin(k * 0.62 - 0.9), 13)),
      hair,
      {shadow: 4},
    ),
};
const cap = (own) => {
  own('M-33 -8C-38 -46 38 -46 33 -8C14 -17 -14 -17 -33 -8Z', '#c8303c', {shadow: 5});
  own('M-35 -6C-14 -18 14 -18 35 -6L33 1C14 -11 -14 -11 -33 1Z', '#f4e4c0', {shadow: 3});
  own(star(0, -23, 10, 3.6, 4), GOLD, {shadow: 2});
};
const helmet = (own) => {
  own('M-35 -4C-40 -48 40 -48 35 -4C14 -12 -14 -12 -35 -4Z', '#a8b4cc', {shadow: 5});
  own('M-4 -38H4V-8H-4Z', GOLD, {shadow: 2});
  own('M-40 -6C-14 -18 14 -18 40 -6L38 1C14 -11 -14 -11 -38 1Z', '#7c88a8', {shadow: 3});
};
const kerchief = (own) => {
  own('M28 -12L50 -20L46 -4ZM28 -10L48 4L36 10Z', '#2c6cb0', {shadow: 3});
  own('M-33 -6C-38 -42 38 -42 33 -6C14 -15 -14 -15 -33 -6Z', '#3c84c8', {shadow: 5});
  own(
    many(5, (k) => circle(-20 + k * 10, -18 - (k % 2) * 9, 2.8)),
    '#fff4e0',
    flat,
  );
};
const cook = (own) => {
  own(circle(-18, -30, 15, 13) + circle(18, -30, 15, 13) + circle(0, -34, 17, 14), '#fff6ea', {shadow: 4});
  own('M-31 -26H31L32 -4C14 -12 -14 -12 -32 -4Z', '#f4e4d0', {shadow: 4});
};
const SOLDIERS = [
  {...CURLS, hat: cap, coat: '#c8303c'},
  {...BRAIDS, hat: cap, coat: '#c8303c'},
  {...MOUSTACHE, hat: cook, coat: '#f4e8dc'},
  {hat: helmet, coat: '#3c6cb0'},
  {...MOUSTACHE, hat: cap, coat: '#c8303c'},
  {...BRAIDS, hat: kerchief, coat: '#2f8a6c'},
  {...BEARD, hat: helmet, coat: '#c8303c'},
  {...CURLS, hat: kerchief, coat: '#c8303c'},
  {...MOUSTACHE, hat: helmet, coat: '#8a3c8c'},
  {...BEARD, hat: cap, coat: '#3c6cb0'},
];
function soldier(own, look, i) {
  const [head, body] = [headOf(own), bodyOf(own)];
  const skin = SKINS[i % SKINS.length];
  const hair = HAIRS[(i * 3) % HAIRS.length];
  const {behind, front, hat, coat} = SOLDIERS[i % SOLDIERS.length];
  legs(own, look, ['#fff0d8', '#3a1c34']);
  arms(own, look, '#d8a848', skin);
  body('M-34 98C-38 48 -26 24 0 24C26 24 38 48 34 98Z', '#d8a848', {shadow: 7});
  body('M-24 98C-24 50 -18 30 0 30C18 30 24 50 24 98Z', coat, {shadow: 4});
  body('M-34 80H34V88H-34Z', '#5a2c34', {shadow: 2});
  body(star(0, 84, 7, 4, 4), GOLD, {shadow: 2});
  behind?.(head, hair);
  head(circle(0, 0, 31, 30), skin, {shadow: 6});
  face(head.in({at: [0, 2]}), look, {skin});
  front?.(head, hair);
  head(circle(look.gaze[0] * 4, 10, 4, 3.4), blend(skin, '#c8402c', 0.2), {shadow: 2});
  hat(head.in({at: [0, -5]}));
  return skin;
}

/** A sprite of the wood in leaves, with an acorn's cap. */
function sprite(own, look, i) {
  const [head, body] = [headOf(own), bodyOf(own)];
  const skin = ['#f0ec9c', '#d8e8a0', '#a8d8a0', '#f8dc8c', '#b8d88c', '#c8ecc0'][i % 6];
  const leaf = ['#4fae54', '#7cb83c', '#3c9a68'][i % 3];
  legs(own, look, [skin, '#6a4428']);
  arms(own, look, skin, skin, 12);
  for (const s of both) own(`M${s * 30} 4C${s * 38} -12 ${s * 50} -16 ${s * 60} -14C${s * 56} 4 ${s * 46} 16 ${s * 30} 18Z`, skin, {shadow: 4}); // prettier-ignore
  body('M0 26C22 30 36 56 44 96L28 88L18 104L0 90L-18 104L-28 88L-44 96C-36 56 -22 30 0 26Z', leaf, {shadow: 7});
  body(ribbon(xy([0, 34, 0, 86]), 2, 3) + both.map((s) => ribbon(xy([0, 50, s * 20, 74]), 2, 1)).join(''), '#e8f8a8', {
    alpha: 0.6,
    ...flat,
  });
  head(circle(0, 0, 31, 30), skin, {shadow: 6});
  face(head, look, {mouth: '#8a2c34'});
  head('M-36 -8C-38 -44 -12 -50 0 -50C12 -50 38 -44 36 -8C14 -18 -14 -18 -36 -8Z', '#c08048', {shadow: 5});
  head(
    many(9, (k) => circle(-26 + (k % 5) * 13, -18 - (k > 4 ? 14 : 0) - (k % 5 === 2 ? 4 : 0), 4.4, 3.4)),
    '#5e3620',
    {alpha: 0.5, ...flat},
  );
  head(ribbon(xy([0, -46, 2, -56, 10, -62]), 6, 5, 4), '#6a4428', {shadow: 3});
  return skin;
}

/** A golem of folded paper. */
function golem(own, look, i) {
  const [head, body] = [headOf(own), bodyOf(own)];
  const [white, fold] = [
    ['#fffaf0', '#cfc6ec'],
    ['#e8f6ff', '#a8c4ec'],
    ['#fff0d8', '#e0bcb0'],
    ['#e0fae8', '#98ccb8'],
    ['#ffe2ec', '#dca4c8'],
  ][i % 5];
  for (const s of both) {
    const [x, lift] = look.feet[s < 0 ? 0 : 1];
    const foot = 116 - look.low - lift;
    own(`M${s * 13 - 10} 72H${s * 13 + 10}L${x + 12} ${foot}H${x - 12}Z`, s < 0 ? white : fold, {shadow: 4});
    own(ribbon(armWay(look, s), 20, 19, 17), s < 0 ? white : fold, {shadow: 5});
  }
  body('M-26 28H26L42 88L0 102L-42 88Z', white, {shadow: 7});
  body('M0 28H26L42 88L0 102Z', fold, {alpha: 0.75, ...flat});
  body(star(0, 68, 15, 5, 4), '#2fa8d8', flat);
  head('M-34 -22L0 -38L34 -22L30 24L0 36L-30 24Z', white, {shadow: 6});
  head('M0 -38L34 -22L30 24L0 36Z', fold, {alpha: 0.5, ...flat});
  head('M-34 -22L0 -38L34 -22L0 -14Z', '#ffffff', {alpha: 0.6, ...flat});
  face(head, look, {ink: '#2c1c6c', mouth: '#5a3cb0'});
  return white;
}

/** A young dragon. */
function whelp(own, look, i) {
  const [head, body] = [headOf(own), bodyOf(own)];
  const tone = ['#e8582c', '#f0a42c', '#c83c4c', '#5c9a4c', '#8a58b8'][i % 5];
  const horn = '#ffe0a8';
  own(ribbon(xy([14, 88, 36, 96, 42, 78, 37, 66]), 20, 16, 10, 3), tone, {shadow: 4});
  own('M37 70L29 56L47 54Z', horn, {shadow: 2});
  for (const s of both) own(`M${s * 18} 44C${s * 30} 26 ${s * 46} 30 ${s * 54} 40L${s * 46} 48L${s * 48} 60L${s * 36} 58L${s * 28} 70Z`, '#8a2440', {shadow: 4}); // prettier-ignore
  legs(own, look, [tone, tone]);
  arms(own, look, tone, tone, 15);
  body('M-32 100C-40 54 -24 26 0 26C24 26 40 54 32 100Z', tone, {shadow: 7});
  body('M-20 100C-24 62 -14 42 0 42C14 42 24 62 20 100Z', '#ffe4a0', {shadow: 3});
  body([56, 70, 84].map((y) => stroke(xy([-15, y, 15, y]), 2)).join(''), '#d88a3c', {alpha: 0.7, ...flat});
  for (const s of both) head(`M${s * 12} -24C${s * 14} -44 ${s * 24} -50 ${s * 34} -52C${s * 32} -38 ${s * 30} -26 ${s * 26} -16Z`, horn, {shadow: 4}); // prettier-ignore
  head('M0 -33C26 -33 34 -16 32 2C34 22 20 32 0 32C-20 32 -34 22 -32 2C-34 -16 -26 -33 0 -33Z', tone, {shadow: 6});
  head(circle(0, 16, 22, 14), '#ffc070', {shadow: 3});
  head(circle(-6, 9, 2, 2.6) + circle(6, 9, 2, 2.6), '#7a2434', flat);
  face(head.in({at: [0, -4]}), look, {apart: 14});
  return tone;
}

/** A little ghost with a bell. It floats. */
function ghost(own, look, i) {
  const tone = ['#e8fff4', '#c0e8ff', '#e0d8ff', '#fff2d0', '#ffdce8'][i % 5];
  const way = look.feet[1][0] / 3;
  for (const s of both) own(ribbon(armWay(look, s), 22, 17, 15), tone, {shadow: 5}); // prettier-ignore
  own(
    `M-32 -2C-34 -44 34 -44 32 -2C34 30 40 60 ${36 + way} 92C${30 + way} 104 ${22 + way} 90 ${14 + way} 92` +
      `C${8 + way} 108 ${-4 + way} 108 ${-8 + way} 92C${-16 + way} 90 ${-24 + way} 106 ${-32 + way} 92C-40 60 -34 30 -32 -2Z`,
    tone,
    {shadow: 7},
  );
  own('M10 -33C30 -28 33 -8 32 0C34 30 40 60 36 88C24 60 26 0 10 -33Z', '#5ab8b0', {alpha: 0.35, ...flat});
  face(own.in({size: 1.15}), look, {ink: '#16264e', mouth: '#2a4a6a'});
  own('M-27 33C-10 42 10 42 27 33L28 40C10 50 -10 50 -28 40Z', '#6a4aa8', {shadow: 3});
  own('M0 40C9 40 9 50 14 60H-14C-9 50 -9 40 0 40Z', GOLD, {shadow: 4});
  own(circle(0, 62, 4), '#a8743c', {shadow: 2});
  return tone;
}

/** A bat in evening dress. */
function bat(own, look, i) {
  const [head, body] = [headOf(own), bodyOf(own)];
  const fur = ['#9c64ac', '#6478c8', '#c8647c', '#8c7468', '#58949c'][i % 5];
  legs(own, look, [fur, '#2a1230']);
  for (const s of both) {
    const [shoulder, elbow, hand] = armWay(look, s);
    if (hand[1] < 0) own(`M${shoulder}L${elbow}L${hand}C${s * 76} 8 ${s * 70} 26 ${s * 60} 44C${s * 46} 44 ${s * 34} 62 ${s * 22} 76Z`, '#b83c5c', {shadow: 5}); // prettier-ignore
    own(ribbon([shoulder, elbow, hand], 13, 12, 11), fur, {shadow: 4});
    own(`M${s * 8} -24L${s * 40} -50C${s * 48} -32 ${s * 42} -12 ${s * 30} 0Z`, fur, {shadow: 5});
    own(`M${s * 18} -22L${s * 37} -41C${s * 42} -30 ${s * 38} -16 ${s * 29} -8Z`, '#ff9cac', flat);
  }
  body('M-30 98C-36 52 -24 26 0 26C24 26 36 52 30 98Z', '#34183c', {shadow: 7});
  body('M-14 34H14L8 92H-8Z', '#fff4ec', {shadow: 2});
  body(circle(0, 62, 2.6) + circle(0, 76, 2.6), '#34183c', flat);
  head(circle(0, 0, 31, 29), fur, {shadow: 6});
  head(circle(0, 15, 15, 11), '#e8c4d0', {shadow: 2});
  face(head, look);
  head('M-8 14H-3L-5.5 21ZM8 14H3L5.500 21Z', '#ffffff', flat);
  head('M0 38L-18 30V48ZM0 38L18 30V48Z', '#e83c50', {shadow: 3});
  return fur;
}

/** A lantern that has learnt to walk. */
function lantern(own, look, i) {
  const [metal, glow] = [
    ['#c88a30', '#fff0a8'],
    ['#5a74b8', '#ffe89a'],
    ['#b0703c', '#fff4c8'],
  ][i % 3];
  legs(own, look, [metal, '#2c3563']);
  arms(own, look, metal, metal, 10);
  own('M-30 -20H30L37 72H-37Z', glow, {glow: 10, glowColor: '#ffb040', ...flat});
  own('M0 32C13 46 15 63 0 67C-15 63 -13 46 0 32Z', '#ff9a3a', {alpha: 0.85, ...flat});
  own('M0 47C6 54 7 61 0 64C-7 61 -6 54 0 47Z', '#fffbe0', flat);
  for (const s of both) own(`M${s * 28} -24H${s * 33}L${s * 41} 74H${s * 34}Z`, metal, {shadow: 4});
  own('M-44 70H44L38 88H-38Z', metal, {shadow: 5});
  own('M-44 -16C-34 -36 -14 -42 0 -42C14 -42 34 -36 44 -16Z', metal, {shadow: 6});
  own(ring(0, -46, 8, 5), metal, {shadow: 3});
  face(own.in({at: [0, 5], size: 1.15}), look, {ink: '#4a1c2c'});
  return metal;
}

/** A mouse with clockwork. */
function mouse(own, look, i) {
  const [head, body] = [headOf(own), bodyOf(own)];
  const [tin, belly] = [
    ['#8fb4c4', '#e8f4f0'],
    ['#d0925c', '#ffe6c0'],
    ['#a8a0c8', '#f0ecff'],
  ][i % 3];
  own(ribbon(xy([16, 92, 34, 104, 46, 88, 40, 76]), 6, 5, 4, 3), '#f0a0a0', {shadow: 3});
  own(stroke(xy([20, 64, 36, 58]), 6), '#a8641e', {shadow: 3});
  own(ring(38, 48, 9.5, 4) + ring(41, 64, 9.5, 4), GOLD, {shadow: 4});
  legs(own, look, [tin, '#7a4628']);
  arms(own, look, tin, '#f4b8a8', 13);
  body('M-32 98C-38 52 -24 26 0 26C24 26 38 52 32 98Z', tin, {shadow: 7});
  body(circle(0, 70, 20, 24), belly, {shadow: 3});
  body(star(0, 70, 13, 9, 8) + circle(0, 70, 10), GOLD, {shadow: 3});
  body(circle(0, 70, 4), '#7a4628', flat);
  for (const s of both) {
    head(circle(s * 27, -26, 19), tin, {shadow: 5});
    head(circle(s * 27, -25, 12), '#f4a8a8', flat);
  }
  head('M0 -30C24 -30 34 -12 31 6C28 24 12 33 0 33C-12 33 -28 24 -31 6C-34 -12 -24 -30 0 -30Z', tin, {shadow: 6});
  head(circle(0, 15, 15, 12), belly, {shadow: 2});
  face(head, look);
  head(circle(look.gaze[0] * 2, 8, 5, 4), '#d83c4c', {shadow: 2});
  return '#f4b8a8';
}

/** Each draws one of the folk, and returns the tone of its hands. */
const FOLK = [sprite, soldier, golem, whelp, ghost, bat, lantern, mouse];

/** How far the tops of their heads are above their faces' middle. */
const TOPS = [52, 53, 47, 50, 33, 46, 50, 50];

/** How many carriers each class has: two for each pose. */
export const CARRIERS = 2 * POSES.length;
/** Returns the pictures of a carrier and of its hands, which lie over the card. number: from 1 to CARRIERS */
export function carrier(clan, number) {
  const pose = POSES[(number - 1) % POSES.length];
  const person = number <= POSES.length ? number - 1 : number + 4; // the second one isn't the first one's twin
  const look = pose.size ? pose : {...pose, size: sizeBelowCard(TOPS[clan - 1])};
  const place = placeOf(look);
  const body = new Picture(WIDTH, HEIGHT);
  body.fill(circle(place.x, HEIGHT - 9, 44 * place.sx, 6), '#1a0830', {alpha: 0.4});
  let skin;
  paintOn(body, {light: LIGHT, face: {...place, radius: 30 * look.size}}, (sheet) => {
    const own = cutter(sheet, place, LIGHT);
    if (look.seat) crate(own, look);
    skin = FOLK[clan - 1](own, look, person);
    if (FOLK[clan - 1] !== soldier) TRINKETS[person % TRINKETS.length](headOf(own));
  });
  const hands = new Picture(...GRIPS.map((v) => v * SCALE));
  paintOn(hands, {light: LIGHT, face: {x: WIDTH / 2, y: 0, radius: 30}}, (sheet) =>
    grips(cutter(sheet, {x: 0, y: 0, scale: 1}, LIGHT), look, skin),
  );
  return {body, hands};
}
