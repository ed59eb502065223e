// Ember Moth: it flies at each light with open arms, and its opponent shines. Evolved, it has caught the moon.
import {poseOf} from '../acting.mjs';
import {cheeks, eyes, mouth} from '../faces.mjs';
import {circle, fighter, line, many, of} from '../kit.mjs';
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
  own('M22 22C34 -64 90 -152 172 -160C198 -118 198 -24 166 32C120 62 46 58 22 22Z', WING, {shadow: 6});
  of(own, 'glow');
  own('M136 -128C162 -92 170 -52 150 -26C130 -6 100 -14 96 -42C94 -74 122 -90 136 -128Z', '#fff0a0', {shadow: 6});
}

/** Like a feather, as moths have them. It stands on 0, 0. */
function feeler(own) {
  for (const [x, y, long] of [
    [22, -50, 34],
    [44, -84, 38],
    [74, -112, 34],
    [108, -128, 26],
  ]) {
    own(line([x + long * 0.6, y + long, x, y, x - long * 0.5, y - long], 9, 15, 9), '#c8602c', {shadow: 3});
  }
  own(line([0, 10, 30, -66, 84, -120, 140, -134], 18, 18, 16, 12), '#8c3424', {shadow: 6});
}
/** The head while a blow presses its right side in. */
const DENTED = 'M-14 -114C50 -122 108 -104 112 -62C114 -40 96 -22 96 2C96 26 118 38 110 66C96 108 30 116 -22 110C-92 104 -132 58 -132 0C-132 -58 -90 -106 -14 -114Z'; // prettier-ignore

function head(own, {isEvolved, strikes, isHurt}) {
  of(own, 'paper');
  for (const side of [-1, 1]) {
    if (isHurt) feeler(own.in({at: [side * 40, -84], flip: side}));
    else own(line([side * 34, -70, side * 50, -126, side * 100, -140], 16, 26, 34), '#a8482c', {shadow: 7});
  }
  of(own, 'skin');
  own(isHurt ? DENTED : circle(0, 0, 122, 104), FLUFF, {shadow: 12});
  cheeks(own, [-82, 44, 100, 40]);
  mouth(own, {at: [isHurt ? -8 : 20, 62], size: 0.76, kind: strikes ? 'roars' : isEvolved ? 'laughs' : 'oh'}, {isHurt});
  const look = isEvolved && !strikes ? {look: [0.2, 0.5], lids: 0.36, skin: '#f8c890'} : {look: [0.7, -0.2]};
  eyes(
    own,
    {at: isHurt ? [-62, -14, 34, -18] : [-38, -14, 66, -18], r: [52, 48], ...look, anger: null, iris: '#ff8a1c'},
    {isHurt},
  );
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

/** An upper wing to the right of its root, crumpled: its edge is dented, and it has creases. */
function crumpledWing(own) {
  of(own, 'glow');
  own('M0 30C6 -70 60 -170 150 -196C180 -204 204 -190 206 -164C208 -140 178 -128 182 -106C186 -84 226 -84 226 -50C226 -20 186 -14 184 8C182 26 196 36 186 56C130 90 40 80 0 30Z', EDGE, {shadow: 10}); // prettier-ignore
  of(own, 'paper');
  own('M22 22C30 -58 76 -142 152 -164C172 -170 180 -160 172 -146C160 -126 146 -120 150 -98C154 -74 188 -70 190 -54C190 -36 156 -28 152 -4C150 10 160 20 154 34C112 56 46 54 22 22Z', WING, {shadow: 6}); // prettier-ignore
  of(own, undefined);
  own(line([150, -98, 96, -70, 34, 6], 12, 8, 3) + line([152, -4, 100, 2, 40, 18], 12, 8, 3), '#a8183c', {shadow: 0});
  of(own, 'glow');
  own('M124 -132C128 -104 142 -84 134 -56C126 -30 98 -24 88 -46C80 -74 108 -96 124 -132Z', '#fff0a0', {shadow: 6});
}
/** A blow from the right crumples its near wings, and the others fly open. */
function bendWings(cut) {
  wing(cut.in({at: [-50, 90], turn: -1.2, flip: -1, size: 0.9}));
  wing(cut.in({at: [-50, 20], turn: -0.2, flip: -1, size: 1.2}));
  crumpledWing(cut.in({at: [20, 90], turn: 1.1, size: 0.84}));
  crumpledWing(cut.in({at: [20, 10], turn: 0.06, size: 1.16}));
}

export default fighter((middle, how) => {
  const {isEvolved, strikes, isHurt} = how;
  const all = isHurt ? middle.in({at: [10, 30], turn: -0.4, flip: 0.86}) : middle; // squeezed by what hits it
  const {arms, moonAt} = poseOf(POSES, how);
  if (isHurt) bendWings(all);
  const cut = strikes ? all.in({at: [-60, 0], size: 0.92}) : isHurt ? all.in({at: [0, 24], size: 0.8}) : all;
  const wings = cut.in({turn: strikes ? -0.5 : 0});
  for (const flip of isHurt ? [] : [-1, 1]) {
    wing(wings.in({at: [flip * 20, 70], turn: flip, flip, size: 0.72}));
    wing(wings.in({at: [flip * 20, 10], flip}));
  }
  if (!isEvolved || strikes || isHurt) body(strikes ? cut.in({turn: 0.6}) : cut);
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
