// The evolved Sovereign of the Red Banner: she wears the banner as her cloak, raises her sword and shouts.
import {star, stroke, xy} from '../../../lib/draw.mjs';
import {flat, GOLD, hand, ribbon} from '../kit.mjs';
import {armour, foreArm, fur, neck, pauldron, queenHead, STEEL, upperArm} from './sovereign.mjs';

const RED = '#d62c3c';
const DEEP = '#7c1232';

/** The banner fills like a sail behind her. It ends in two points. */
function cloak(cut) {
  cut(
    'M170 330C170 200 230 84 330 70C420 58 490 70 590 24L544 136L622 206C540 220 500 290 440 340C456 410 424 480 440 560H190Z',
    RED,
    {shadow: 14},
  );
  for (const fold of [
    'M250 320C300 250 330 180 318 72C346 66 372 64 396 64C400 190 360 280 270 340Z',
    'M290 340C380 300 440 220 462 62C482 60 500 58 518 54C500 200 420 310 310 370Z',
    'M310 360C380 360 420 350 440 340C450 380 440 420 434 450C400 400 360 370 310 360Z',
  ])
    cut(fold, DEEP, {alpha: 0.5, ...flat});
  cut(ribbon(xy([622, 206, 536, 240, 494, 296, 440, 340, 446, 420, 432, 490, 440, 560]), 8, 12, 12, 12), GOLD, {
    shadow: 4,
  });
  cut(star(522, 160, 30, 12, 5), '#ffe9b0', {shadow: 6});
}

const FIST = {at: [48, 218], turn: -0.3};
function sword(cut) {
  const own = cut.in(FIST);
  own('M-13 -20L-11 -150L0 -182L11 -150L13 -20Z', '#eef2ff', {shadow: 8});
  own('M0 -20V-182L11 -150L13 -20Z', '#8a94c8', {alpha: 0.6, ...flat});
  own(stroke(xy([0, -16, 0, 34]), 11), '#7a3428', {shadow: 4});
  own('M-36 -28C-12 -16 12 -16 36 -28L33 -11C12 5 -12 5 -33 -11Z', GOLD, {shadow: 5});
}

function swordArm(cut) {
  const elbow = [92, 322];
  upperArm(cut, [[166, 336], elbow]);
  sword(cut);
  foreArm(cut, [elbow, [58, 240]]);
  hand(cut, 'fist', {skin: STEEL, ...FIST, size: 1.6, flip: -1});
}

export function storming(cut, {isBare}) {
  if (!isBare) cloak(cut);
  const face = queenHead(cut, {at: [206, 182], size: 1.3, turn: 0.2, mouth: 'shout', gaze: [-0.8, -0.3]});
  face.behind();
  neck(cut, xy([222, 220, 228, 260, 230, 296]));
  armour(cut.in({at: [228, 300], turn: -0.1}));
  if (!isBare) swordArm(cut);
  pauldron(cut.in({at: [170, 340], turn: 0.6, size: 1.14}));
  pauldron(cut.in({at: [300, 338], turn: -0.42, size: 1.04}));
  fur(cut, xy([172, 296, 206, 316, 252, 316, 300, 288]));
  face.front();
}
