// Ember Moth: it flies at each light with open arms, and its opponent shines. Evolved, it has caught the moon.
import {onto} from '../../leader_heads/faces.mjs';
import {poseOf} from '../acting.mjs';
import {cheeks, eyes, mouth} from '../faces.mjs';
import {circle, fighter, flat, INK, line, many} from '../kit.mjs';
import {limb, palm} from '../limbs.mjs';

const WING = '#e8343c';
const EDGE = '#ff9a2a';
const FLUFF = '#fff0d4';
const HAND = '#ffe0b0';

/** An upper wing to the right of its root, with a flame. */
function wing(own) {
  own('M0 30C10 -80 80 -180 186 -186C226 -140 226 -20 186 50C130 90 40 80 0 30Z', EDGE, {shadow: 10});
  const inner = 'M22 22C34 -64 90 -152 172 -160C198 -118 198 -24 166 32C120 62 46 58 22 22Z';
  own(inner, WING, {shadow: 6});
  const paint = onto(own, inner);
  paint(circle(30, 30, 84), '#8c0840', 0.7, 20);
  paint(line([170, -150, 186, -80, 168, 20], 16, 24, 16), '#ff8a3c', 0.8, 10);
  own('M136 -128C162 -92 170 -52 150 -26C130 -6 100 -14 96 -42C94 -74 122 -90 136 -128Z', '#fff0a0', {shadow: 6});
}

/** The head while a blow presses it flat: squeezed eyes, bulging cheeks, and a tongue that flies out. */
function hitHead(own) {
  for (const side of [-1, 1])
    own(line([side * 30, -110, side * 44, -176, side * 110, -196], 16, 24, 34), '#a8482c', {shadow: 7});
  // the blow comes from the right, and dents that cheek
  const skull =
    'M-8 -130C62 -140 104 -100 104 -58C104 -36 66 -30 66 14C66 52 116 56 108 84C96 116 50 124 -10 122C-96 122 -158 92 -156 34C-152 -10 -118 -20 -114 -50C-110 -96 -78 -130 -8 -130Z';
  own(skull, FLUFF, {shadow: 14});
  const paint = onto(own, skull);
  paint(line([-150, 90, -60, 136, 60, 136, 150, 90], 40, 50, 50, 40), '#c88cc0', 0.6, 16);
  paint(circle(-104, 34, 40, 34) + circle(104, 34, 40, 34), '#ff5a3c', 0.6, 12);
  paint(line([-70, -108, 0, -120, 70, -108], 10, 22, 10), '#ffffff', 0.9, 8);
  for (const side of [-1, 1]) {
    const far = side < 0 ? -92 : 70; // the dented cheek leaves less room
    own(line([far, -70, side * 20, -40, far, -10], 12, 20, 12), INK, flat);
    own(line([far, -106, side * 24, -88], 8, 16), '#a8482c', flat);
  }
  const lips = 'M-62 30C-40 8 40 8 62 30C74 60 40 100 0 100C-40 100 -74 60 -62 30Z';
  own(lips, '#5c1030', {shadow: 3});
  onto(own, lips)(line([-70, 22, 0, 10, 70, 22], 18, 26, 18), '#fff8ea', 1, 1);
  const tongue = line([0, 74, -10, 120, -44, 144], 50, 52, 40);
  own(tongue, '#ff6a78', {shadow: 6});
  own(line([-2, 80, -12, 118, -34, 136], 3, 6, 3), '#c83454', flat);
}

function head(own, {isEvolved, strikes}) {
  for (const side of [-1, 1]) {
    own(line([side * 34, -70, side * 50, -126, side * 100, -140], 16, 26, 34), '#a8482c', {shadow: 7});
  }
  own(circle(0, 0, 122, 104), FLUFF, {shadow: 12});
  cheeks(own, [-82, 44, 100, 40]);
  mouth(own, {at: [20, 62], size: 0.76, kind: strikes ? 'roars' : isEvolved ? 'laughs' : 'oh'});
  const look = isEvolved && !strikes ? {look: [0.2, 0.5], lids: 0.36, skin: '#f8c890'} : {look: [0.7, -0.2]};
  eyes(own, {at: [-38, -14, 66, -18], r: [52, 48], ...look, anger: null, iris: '#ff8a1c'});
}

function body(own) {
  own('M-56 40C-76 100 -50 170 -96 226C-20 230 60 170 62 60Z', '#f08a3c', {shadow: 10});
  own(line([-64, 150, -24, 170, 30, 150], 12, 24, 12), '#a8402c', {shadow: 0});
  own(
    many(9, (i) => circle(Math.cos(i * 0.7) * 62, 54 + Math.sin(i * 0.7) * 30, 34)),
    FLUFF,
    {shadow: 8},
  );
}

function moon(own) {
  own(circle(0, 0, 146), '#ffe650', {shadow: 14});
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

export default fighter((middle, how) => {
  const {isEvolved, strikes, isHurt} = how;
  const {arms, moonAt} = poseOf(POSES, how);
  const cut = strikes ? middle.in({at: [-60, 0], size: 0.92}) : middle;
  const wings = cut.in({turn: strikes ? -0.5 : 0});
  for (const flip of [-1, 1]) {
    wing(wings.in({at: [flip * 20, 70], turn: flip, flip, size: isHurt ? 0.95 : 0.72}));
    wing(wings.in({at: [flip * 30, 10], turn: isHurt ? 0.2 * flip : 0, flip, size: isHurt ? 1.3 : 1}));
  }
  if (!isEvolved || strikes) body(strikes ? cut.in({turn: 0.6}) : cut);
  if (isEvolved) moon(cut.in(moonAt));
  if (isHurt) hitHead(cut.in({at: [-14, -76], turn: -0.22, size: 1.05}));
  else head(cut.in({at: [4, -76], turn: strikes ? 0.2 : isEvolved ? 0.1 : 0}), how);
  for (const [a, b, c, d, x, y, turn, flip] of arms) {
    limb(cut, [a, b, c, d, x, y], [42, 38, 34], HAND);
    palm(cut, {
      at: [x + Math.sin(turn) * 20, y - Math.cos(turn) * 20],
      turn,
      flip,
      skin: HAND,
      size: strikes ? 1.25 : 1.05,
    });
  }
});
