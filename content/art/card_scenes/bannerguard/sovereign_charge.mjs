// The evolved Sovereign of the Red Banner, from the side: she storms ahead with a shout. The recruit rides on her
// shoulder under her crown, with her braid as reins, and holds his wooden sword as she holds hers.
import {circle, star, stroke, xy} from '../../../lib/draw.mjs';
import {flat, GOLD, hand, profile, ribbon} from '../kit.mjs';
import {armour, braid, crown, fur, neck, pauldron, upperArm} from './sovereign.mjs';
import {recruit} from './things.mjs';

const RED = '#d62c3c';
const DEEP = '#7c1232';
const CLOAK = '#2e2c70';
const FOLD = '#5a58b8';
const SKIN = '#d8966c';
const HAIR = '#f4f0f6';
const SHADE = '#b8a8d8';
const STEEL = '#d4dcf0';

/** It stands on her back and fills like a sail. */
function sail(cut) {
  const pole = xy([240, 400, 166, -2]);
  cut(
    'M166 14C230 -22 300 44 384 14C440 -6 480 12 540 -8L492 74L530 152C470 130 430 176 372 168C310 160 270 200 204 190C214 130 196 60 166 14Z',
    RED,
    {shadow: 14},
  );
  for (const fold of [
    'M252 8C290 60 292 130 262 184C284 180 300 172 322 168C350 110 330 50 300 22C284 14 268 8 252 8Z',
    'M420 4C446 50 446 110 424 158C440 150 456 146 472 144C484 100 476 40 456 2Z',
  ])
    cut(fold, DEEP, {alpha: 0.5, ...flat});
  cut('M204 190C270 200 310 160 372 168C430 176 470 130 530 152L522 136C470 114 430 160 372 152C310 144 270 184 206 174Z', GOLD, {shadow: 3}); // prettier-ignore
  cut(star(432, 82, 38, 16, 5), '#ffe9b0', {shadow: 6});
  cut(stroke(pole, 12), '#8a5432', {shadow: 8});
  cut('M0 -30L12 -5L0 9L-12 -5Z', GOLD, {shadow: 4, at: pole[1], turn: -0.18});
}

/** The wind tears at her cloak. */
function cloak(cut) {
  cut(
    'M176 236C240 214 300 244 372 226C430 212 480 230 560 196C540 232 548 262 570 290C520 282 480 316 420 312C470 340 480 370 520 392C430 400 360 420 320 560H210Z',
    CLOAK,
    {shadow: 14},
  );
  for (const fold of [
    'M240 250C320 280 420 260 540 222C536 240 538 254 544 268C450 290 330 310 240 250Z',
    'M236 280C290 340 380 350 470 372C400 384 350 400 322 430C280 390 250 340 236 280Z',
  ])
    cut(fold, FOLD, {alpha: 0.6, ...flat});
}

function rider(cut) {
  const at = [304, 128];
  const sword = cut.in({at: [256, 116], turn: -0.28});
  sword('M-10 -18V-88L0 -108L10 -88V-18Z', '#eab878', {shadow: 7});
  sword(ribbon(xy([0, -24, 1, -60, 0, -92]), 1, 3, 1), '#a86838', flat);
  sword('M-24 -28H24V-15H-24ZM-5 -18H5V16H-5Z', '#a86838', {shadow: 4});
  recruit(cut, at, 1.06, {skin: '#e4b080', look: [-0.9, 0], spear: false, turn: -0.1});
  cut('M286 142C294 147 304 147 312 139C312 160 290 164 286 142Z', '#6a1430', flat); // he shouts, too
  crown(cut.in({at: [at[0] - 7, at[1] + 25], size: 0.82, turn: -0.1}));
  cut(ribbon(xy([286, 186, 262, 162, 257, 124]), 20, 18, 14), '#d8a848', {shadow: 5});
  cut(circle(256, 116, 12), '#e4b080', {shadow: 3});
}

const HEAD = {at: [128, 160], size: 1.12, tilt: 0.1};
/** Her hair flies behind her. */
function mane(cut) {
  const own = cut.in({at: HEAD.at, size: HEAD.size, turn: HEAD.tilt});
  for (const [way, tone] of [
    [xy([20, -62, 54, -70, 78, -60, 104, -74]), SHADE],
    [xy([30, -32, 60, -34, 84, -22, 112, -32]), HAIR],
    [xy([20, 0, 48, 4, 72, 14, 98, 8]), SHADE],
  ])
    own(ribbon(way, 40, 38, 22, 2), tone, {shadow: 6});
}

function shoutingHead(cut) {
  const own = profile(cut, {...HEAD, skin: SKIN, hair: '#a8a0b8', eye: '#a8601c', brow: -0.34});
  own('M-8 -20C-2 -22 3 -27 5 -32C6 -24 1 -15 -8 -13Z', '#24142c', flat); // lashes
  own('M-45 22C-49 38 -42 54 -25 53C-2 51 16 32 22 6L-12 4Z', SKIN, flat);
  own('M-52 9C-42 5 -30 2 -19 3C-14 20 -22 40 -36 42C-45 42 -46 30 -45 23C-48 18 -50 14 -52 9Z', '#6a1430', flat);
  own('M-50.500 9.500C-42 6 -30 3 -20 4L-20 11C-30 11 -40 13 -48 15Z', '#fff8ec', flat);
  own('M-42 39C-42 28 -28 24 -20 28C-24 37 -32 43 -42 39Z', '#e0665e', flat);
  own(
    'M-37 -58C-34 -98 40 -108 58 -48C66 -14 46 14 26 26C32 6 28 -8 18 -18C8 -22 2 -30 -4 -40C-14 -52 -26 -54 -37 -58Z',
    HAIR,
    {shadow: 7},
  );
  for (const way of [
    xy([-28, -64, 4, -66, 34, -42, 42, -2]),
    xy([-20, -76, 14, -78, 44, -54, 52, -16]),
    xy([-12, -52, 10, -46, 26, -26, 32, 0]),
  ])
    own(ribbon(way, 1, 5, 4, 1), SHADE, {alpha: 0.8, ...flat});
  own(circle(25, 20, 6.5), GOLD, {shadow: 3});
}

/** It points to where they all run. */
function swordArm(cut) {
  const [elbow, wrist] = xy([100, 300, 46, 246]);
  const own = cut.in({at: [38, 232], turn: -0.24});
  own('M-9 -20L-7 -140L0 -164L7 -140L9 -20Z', '#eef2ff', {shadow: 8});
  own('M0 -20V-164L7 -140L9 -20Z', '#8a94c8', {alpha: 0.6, ...flat});
  own(stroke(xy([0, -16, 0, 30]), 10), '#7a3428', {shadow: 4});
  own('M-30 -24C-10 -14 10 -14 30 -24L28 -10C10 -4 -10 -4 -28 -10Z', GOLD, {shadow: 5});
  upperArm(cut, [[166, 284], elbow]);
  cut(ribbon([elbow, wrist], 36, 30), STEEL, {shadow: 8});
  cut(ribbon(xy([84, 284, 58, 258]), 46, 34), GOLD, {shadow: 6});
  cut(ribbon(xy([80, 280, 60, 260]), 42, 32), STEEL, {shadow: 2});
  hand(cut, 'fist', {skin: STEEL, at: [38, 234], turn: -0.24, size: 1.5, flip: -1});
}

export function storming(cut, {isBare}) {
  if (!isBare) {
    sail(cut);
    cloak(cut);
    rider(cut);
  }
  mane(cut);
  neck(cut, xy([146, 190, 162, 222, 176, 252]));
  armour(cut.in({at: [190, 266], turn: -0.3}));
  fur(cut, xy([128, 244, 156, 256, 190, 252, 222, 232]));
  if (!isBare) {
    swordArm(cut);
    braid(cut, xy([172, 190, 194, 206, 220, 214, 246, 210, 270, 198]));
    cut(ribbon(xy([318, 186, 304, 208, 274, 204]), 19, 17, 13), '#d8a848', {shadow: 5});
    cut(circle(266, 203, 12), '#e4b080', {shadow: 3});
  }
  pauldron(cut.in({at: [176, 282], turn: 0.5}));
  shoutingHead(cut);
}
