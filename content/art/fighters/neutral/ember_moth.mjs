// Ember Moth: it flies at each light with open arms, and its opponent shines. Evolved, it has caught the moon.
import {onto} from '../../leader_heads/faces.mjs';
import {poseOf} from '../acting.mjs';
import {cheeks, eyes, mouth} from '../faces.mjs';
import {circle, fighter, flat, INK, line, many, of} from '../kit.mjs';
import {limb, palm} from '../limbs.mjs';

const WING = '#e8343c';
const EDGE = '#ff9a2a';
const FLUFF = '#fff0d4';
const HAND = '#ffe0b0';

/** An upper wing to the right of its root, with a flame. */
function wing(own) {
  of(own, 'glow');
  own('M0 30C10 -80 80 -180 186 -186C226 -140 226 -20 186 50C130 90 40 80 0 30Z', EDGE, {shadow: 10});
  of(own, 'paper');
  const inner = 'M22 22C34 -64 90 -152 172 -160C198 -118 198 -24 166 32C120 62 46 58 22 22Z';
  own(inner, WING, {shadow: 6});
  const paint = onto(own, inner);
  paint(circle(30, 30, 84), '#8c0840', 0.7, 20);
  paint(line([170, -150, 186, -80, 168, 20], 16, 24, 16), '#ff8a3c', 0.8, 10);
  of(own, 'glow');
  own('M136 -128C162 -92 170 -52 150 -26C130 -6 100 -14 96 -42C94 -74 122 -90 136 -128Z', '#fff0a0', {shadow: 6});
}

/** It stands on 0, 0, and the wind bends it to the right. */
const blownFeeler = line([0, 10, 0, -50, 44, -78, 92, -62, 136, -92], 15, 17, 20, 28, 36);
/** The head while a blow from the right presses it in. Its cheeks bulge around what hits it. */
const DENTED = 'M-20 -146C50 -164 146 -158 166 -108C176 -72 128 -66 104 -34C84 -4 88 40 112 62C142 84 160 112 130 138C88 168 6 162 -52 150C-134 134 -178 72 -174 -6C-170 -88 -110 -136 -20 -146Z'; // prettier-ignore

/** One eye is wide open, and the other one squeezed. The mouth is blown aside. */
function hitHead(own) {
  of(own, 'paper');
  own(blownFeeler, '#a8482c', {shadow: 7, at: [-84, -116], turn: -0.7, size: 1.1});
  own(blownFeeler, '#a8482c', {shadow: 7, at: [20, -124], turn: -0.2, size: 1.1});
  of(own, 'skin');
  own(DENTED, FLUFF, {shadow: 14});
  const paint = onto(own, DENTED);
  paint(line([150, -70, 100, -30, 92, 20, 130, 80], 30, 50, 50, 30), '#ff8a5c', 0.7, 14);
  paint(line([-180, 20, -120, 120, 0, 170, 120, 150], 40, 60, 50, 20), '#b078b8', 0.6, 18);
  paint(line([-110, -108, -30, -138, 60, -140], 12, 26, 12), '#ffffff', 0.9, 9);
  paint(circle(126, -112, 34, 26) + circle(110, 114, 38, 28), '#ff5a3c', 0.6, 12);
  of(own, undefined);
  for (const crease of [[66, -76, 44, -60, 34, -40], [62, 60, 40, 56, 24, 40]]) own(line(crease, 3, 9, 3), '#c87858', flat); // prettier-ignore
  const open = own.in({at: [-92, -42], turn: -0.2});
  open(circle(0, 0, 63, 73), INK, flat);
  open(circle(0, 0, 57, 67), '#fffdf6', flat);
  const white = onto(open, circle(0, 0, 57, 67));
  white(line([-60, 30, -40, 64, 10, 74], 22, 30, 18), '#9a88d0', 0.6, 9);
  open(circle(18, 2, 25, 28), '#f06a10', flat);
  open(circle(18, 10, 18, 15), '#ffc840', flat);
  open(circle(19, 2, 13, 15), INK, flat);
  open(circle(26, -7, 7, 8), '#ffffff', flat);
  own(line([70, -112, 6, -66, 62, -26], 11, 19, 11), INK, flat);
  const lips = 'M-146 112C-150 52 -104 18 -58 22C-8 22 34 56 30 112C26 134 2 112 -22 106C-52 98 -80 102 -104 112C-126 124 -142 132 -146 112Z'; // prettier-ignore
  own(lips, '#5c1030', {shadow: 3});
  const inside = onto(own, lips);
  inside(circle(-56, 112, 52, 34), '#ff6a78', 1, 1);
  inside(line([-130, 44, -90, 22, -58, 20, -20, 24, 20, 50], 12, 26, 28, 26, 12), '#fff8ea', 1, 1);
}

function head(own, {isEvolved, strikes}) {
  of(own, 'paper');
  for (const side of [-1, 1]) {
    own(line([side * 34, -70, side * 50, -126, side * 100, -140], 16, 26, 34), '#a8482c', {shadow: 7});
  }
  of(own, 'skin');
  own(circle(0, 0, 122, 104), FLUFF, {shadow: 12});
  cheeks(own, [-82, 44, 100, 40]);
  mouth(own, {at: [20, 62], size: 0.76, kind: strikes ? 'roars' : isEvolved ? 'laughs' : 'oh'});
  const look = isEvolved && !strikes ? {look: [0.2, 0.5], lids: 0.36, skin: '#f8c890'} : {look: [0.7, -0.2]};
  eyes(own, {at: [-38, -14, 66, -18], r: [52, 48], ...look, anger: null, iris: '#ff8a1c'});
}

function body(own) {
  of(own, 'skin');
  own('M-56 40C-76 100 -50 170 -96 226C-20 230 60 170 62 60Z', '#f08a3c', {shadow: 10});
  own(line([-64, 150, -24, 170, 30, 150], 12, 24, 12), '#a8402c', {shadow: 0});
  own(
    many(9, (i) => circle(Math.cos(i * 0.7) * 62, 54 + Math.sin(i * 0.7) * 30, 34)),
    FLUFF,
    {shadow: 8},
  );
}

function moon(own) {
  of(own, 'glow');
  own(circle(0, 0, 146), '#ffe650', {shadow: 14});
  of(own, 'paper');
  for (const [x, y, r] of [[104, -10, 26], [10, 92, 38], [-96, 50, 24], [80, 76, 18]]) own(circle(x, y, r, r * 0.86), '#f09c2c', {shadow: 3}); // prettier-ignore
}

/**
 * Both arms from the shoulder to the wrist, how far their hands are turned, and on which side the thumbs are. If the moth
 * is evolved, also where the moon is.
 */
const POSES = {
  stands: {arms: [[-56, 50, -130, 90, -180, 40, -0.5, 1], [56, 50, 120, 90, 176, 40, 0.6, -1]]}, // prettier-ignore
  strikes: {arms: [[60, 0, 130, 20, 196, 0, 1.4, -1], [20, 60, 110, 110, 186, 104, 1.7, -1]]}, // prettier-ignore
  falls: {arms: [], moonAt: {at: [150, 190], size: 0.5}},
  evolved: {
    stands: {arms: [[-96, 0, -130, 60, -70, 110, 1.8, 1], [110, 0, 150, 50, 96, 104, -1.6, -1]], moonAt: {at: [10, 98]}}, // prettier-ignore
    strikes: {arms: [[60, 0, 110, -40, 170, -40, 2, -1], [20, 60, 50, 120, 110, 120, 1.4, -1]], moonAt: {at: [220, 90]}}, // prettier-ignore
  },
};

/** It bends around what hits it from the right: its wings and its body are still where they were. */
function bend(cut) {
  wing(cut.in({at: [-40, 80], turn: -1.2, flip: -1, size: 1.24}));
  wing(cut.in({at: [-44, -6], turn: -0.16, flip: -1, size: 1.32}));
  wing(cut.in({at: [20, 80], turn: 1.15, size: 1.36}));
  wing(cut.in({at: [44, 0], turn: 0.22, size: 1.5}));
  of(cut, 'skin');
  cut(line([-20, 110, -30, 180, 20, 234, 90, 240], 86, 104, 76, 16), '#f08a3c', {shadow: 10});
  cut(line([-80, 190, -40, 186, 10, 160], 10, 24, 12) + line([-20, 244, 2, 222, 22, 188], 10, 22, 12), '#a8402c', flat); // prettier-ignore
  cut(
    many(9, (i) => circle(-20 + Math.cos(i * 0.7) * 66, 160 + Math.sin(i * 0.7) * 26, 34)),
    FLUFF,
    {shadow: 8},
  );
}

export default fighter((middle, how) => {
  const {isEvolved, strikes, isHurt} = how;
  const {arms, moonAt} = poseOf(POSES, how);
  if (isHurt) {
    bend(middle.in({at: [10, 0], size: 0.94}));
    if (isEvolved) moon(middle.in(moonAt));
    return hitHead(middle.in({at: [0, 12], turn: 0.1, size: 1.08}));
  }
  const cut = strikes ? middle.in({at: [-60, 0], size: 0.92}) : middle;
  const wings = cut.in({turn: strikes ? -0.5 : 0});
  for (const flip of [-1, 1]) {
    wing(wings.in({at: [flip * 20, 70], turn: flip, flip, size: 0.72}));
    wing(wings.in({at: [flip * 20, 10], flip}));
  }
  if (!isEvolved || strikes) body(strikes ? cut.in({turn: 0.6}) : cut);
  if (isEvolved) moon(cut.in(moonAt));
  head(cut.in({at: [4, -76], turn: strikes ? 0.2 : isEvolved ? 0.1 : 0}), how);
  for (const [a, b, c, d, x, y, turn, flip] of arms) {
    limb(cut, [a, b, c, d, x, y], [42, 38, 34], HAND, 'skin');
    palm(cut, {
      at: [x + Math.sin(turn) * 20, y - Math.cos(turn) * 20],
      turn,
      flip,
      skin: HAND,
      size: strikes ? 1.25 : 1.05,
    });
  }
});
