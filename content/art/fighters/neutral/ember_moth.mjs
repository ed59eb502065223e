// Ember Moth: it flies at each light with open arms, and its opponent shines. Evolved, it has caught the moon.
import {onto} from '../../leader_heads/faces.mjs';
import {poseOf} from '../acting.mjs';
import {cheeks, eyes, mouth} from '../faces.mjs';
import {blend, circle, fighter, flat, INK, line, many} from '../kit.mjs';
import {palm} from '../limbs.mjs';
import {fur, furryLimb, shaggy} from '../materials.mjs';

const WING = '#c42c3c';
const EDGE = '#f0982c';
const FLUFF = '#f0dcc0';
const HAND = '#e8c8a4';
const BROWN = '#8c4630';

/** An upper wing to the right of its root, with a flame. */
function wing(own) {
  own('M0 30C10 -80 80 -180 186 -186C226 -140 226 -20 186 50C130 90 40 80 0 30Z', EDGE, {shadow: 10});
  const inner = 'M22 22C34 -64 90 -152 172 -160C198 -118 198 -24 166 32C120 62 46 58 22 22Z';
  own(inner, WING, {shadow: 6});
  const paint = onto(own, inner);
  paint(circle(30, 30, 84), '#6c0840', 0.7, 20);
  const veins = [[20, 20, 70, -60, 176, -164], [20, 20, 110, -40, 200, -70], [20, 20, 110, 10, 190, 20], [20, 20, 90, 50, 140, 70]]; // prettier-ignore
  for (const vein of veins) paint(line(vein, 9, 6, 3), '#5c0c34', 0.8);
  paint(line([170, -150, 186, -80, 168, 20], 16, 24, 16), '#ff8a3c', 0.8, 10);
  // a candle's flame, as on the window of a house
  paint(circle(134, -66, 54, 64), '#ff9c2c', 0.7, 18);
  own('M140 -122C162 -88 164 -56 148 -36C132 -22 110 -28 106 -50C104 -76 130 -92 140 -122Z', '#ffdc6c', flat);
  own('M136 -82C146 -66 146 -48 138 -40C128 -34 118 -42 120 -54C122 -66 132 -70 136 -82Z', '#fffbe0', flat);
}

/** A feathered feeler from 0, 0 to the right. */
function feeler(own) {
  const way = [0, 0, 14, -52, 66, -74];
  own(many(6, (i) => line([2 + i * 11, -22 - i * 9, -12 + i * 12, -44 - i * 9], 9, 3)) + many(6, (i) => line([4 + i * 11, -18 - i * 10, 26 + i * 10, -18 - i * 8], 9, 3)), BROWN, {shadow: 4}); // prettier-ignore
  own(line(way, 14, 12, 7), BROWN, {shadow: 5});
}

/** The head while a blow presses it flat: squeezed eyes, bulging cheeks, and a tongue that flies out. */
function hitHead(own) {
  for (const side of [-1, 1]) feeler(own.in({at: [side * 30, -108], flip: side, size: 1.2}));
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
    own(line([far, -106, side * 24, -88], 8, 16), BROWN, flat);
  }
  const lips = 'M-62 30C-40 8 40 8 62 30C74 60 40 100 0 100C-40 100 -74 60 -62 30Z';
  own(lips, '#5c1030', {shadow: 3});
  onto(own, lips)(line([-70, 22, 0, 10, 70, 22], 18, 26, 18), '#fff8ea', 1, 1);
  const tongue = line([0, 74, -10, 120, -44, 144], 50, 52, 40);
  own(tongue, '#ff6a78', {shadow: 6});
  own(line([-2, 80, -12, 118, -34, 136], 3, 6, 3), '#c83454', flat);
}

function head(own, {isEvolved, strikes}) {
  for (const flip of [-1, 1]) feeler(own.in({at: [4 + flip * 36, -78], flip, size: 1.1}));
  const skull = shaggy([4, -104, 56, -92, 98, -58, 118, -10, 112, 38, 84, 76, 40, 98, -4, 104, -48, 96, -88, 74, -114, 36, -116, -10, -96, -58, -50, -92], 16); // prettier-ignore
  fur(own, skull, FLUFF, {from: [10, 10]});
  cheeks(own, [-82, 46, 100, 42], 20);
  mouth(own, {at: [20, 62], size: 0.72, kind: strikes ? 'roars' : isEvolved ? 'laughs' : 'oh'});
  const look = isEvolved && !strikes ? {look: [0.2, 0.5], lids: 0.36, skin: '#d89c70'} : {look: [0.7, -0.2]};
  eyes(own, {kind: 'wild', at: [-38, -14, 66, -18], r: [48, 45], ...look, anger: null, iris: '#f0842c'});
}

function body(own) {
  const tail = 'M-56 40C-76 100 -50 170 -96 226C-20 230 60 170 62 60Z';
  own(tail, '#d8843c', {shadow: 10});
  const paint = onto(own, tail);
  for (const y of [104, 146, 188]) paint(line([-90, y, -20, y + 18, 70, y - 8], 14, 17, 12), BROWN, 0.9);
  const ruff = shaggy([-60, 6, 0, -4, 66, 6, 92, 44, 74, 82, 40, 96, 4, 104, -34, 98, -70, 82, -90, 44], 22);
  fur(own, ruff, blend(FLUFF, '#ffffff', 0.5), {from: [0, -50], step: 40, shadow: 8});
}

function moon(own) {
  const shape = circle(0, 0, 146);
  own(shape, '#f8e08c', {shadow: 14});
  const paint = onto(own, shape);
  paint(line([-130, -60, -120, 70, -20, 140, 100, 110], 20, 76, 76, 20), '#c47c5c', 0.6, 14);
  for (const [x, y, r] of [
    [104, -10, 26],
    [10, 92, 34],
    [-96, 50, 24],
    [80, 76, 18],
    [-60, -60, 20],
  ]) {
    paint(circle(x, y, r, r * 0.86), '#c8944c', 0.8);
    paint(circle(x - r * 0.16, y + r * 0.2, r * 0.76, r * 0.62), '#ecc870');
  }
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

export const draw = (middle, how) => {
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
    furryLimb(cut, [a, b, c, d, x, y], [42, 38, 32], HAND, 34);
    palm(cut, {
      at: [x + Math.sin(turn) * 20, y - Math.cos(turn) * 20],
      turn,
      flip,
      skin: HAND,
      size: strikes ? 1.25 : 1.05,
    });
  }
};
export default fighter(draw);
