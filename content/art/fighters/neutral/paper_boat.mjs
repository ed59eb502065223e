// Paper Boat: a star rides into battle, and the boat is faster than the star had thought. Evolved, the star is a
// captain.
import {onto} from '../../leader_heads/faces.mjs';
import {cheeks, eyes, mouth} from '../faces.mjs';
import {blend, brush, circle, fighter, line, polygon, star, xy} from '../kit.mjs';
import {limb} from '../limbs.mjs';

const YELLOW = '#f8c830';
const PAPER = '#ffffff';
const FOLD = '#b4ccf8';
const SEA = '#1c9cf0';
const RED = '#f03c4c';

function rider(own, {isEvolved, isHurt}) {
  for (const side of [-1, 1]) limb(own, [side * 70, 10, side * 130, -20, side * 150, -90], [50, 46, 50], YELLOW);
  const shape = star(4, 0, 176, 112, 5);
  own(shape, YELLOW, {shadow: 8});
  // It is folded: each of its tips has a bright and a dark side.
  const paint = onto(own, shape);
  for (let i = 0; i < 5; i++) {
    const at = (turn, far) => {
      const angle = ((i + turn) * Math.PI * 2) / 5 - Math.PI / 2;
      return [4 + Math.cos(angle) * far, Math.sin(angle) * far];
    };
    paint(polygon([at(0, 180), at(0, 60), at(-0.5, 116)]), i === 1 ? '#ffe88c' : '#e8942c', 0.5);
    paint(polygon([at(0, 180), at(0, 60), at(0.5, 116)]), '#ffec9c', i < 2 ? 0.7 : 0.1);
  }
  brush(own)(circle(10, 10, 96, 84), '#ffe070', 16, 0.9);
  cheeks(own, [-70, 34, 88, 30], 24);
  mouth(own, {at: [20, 56], size: 0.9, kind: isEvolved ? 'laughs' : 'roars'}, {isHurt});
  eyes(
    own,
    {
      kind: 'painted',
      at: [-32, -18, 62, -22],
      r: [42, 38],
      anger: isEvolved ? 0.5 : -0.5,
      brow: '#a8501c',
      iris: '#3c2c7c',
    },
    {isHurt},
  );
  if (!isEvolved) return;
  own('M-94 -70C-130 -150 130 -160 110 -74C40 -94 -30 -92 -94 -70Z', PAPER, {shadow: 10});
  own(line([-92, -66, 10, -86, 112, -70], 34, 38, 34), '#2c4cc0', {shadow: 7});
}

function flag(own) {
  own(line([0, 60, 0, -170], 16, 16), '#a8643c', {shadow: 6});
  own('M-4 -170C-50 -190 -80 -150 -140 -166L-120 -116L-144 -66C-90 -50 -50 -86 -4 -70Z', RED, {shadow: 9});
}

function boat(own) {
  own(polygon(xy([-90, 20, 0, -70, 100, 16])), FOLD, {shadow: 8});
  own(polygon(xy([-214, -40, -60, 20, 90, 14, 236, -70, 130, 100, -130, 100])), PAPER, {shadow: 13});
  own(polygon(xy([-214, -40, -60, 20, -130, 100])), FOLD, {shadow: 6});
  own(polygon(xy([236, -70, 90, 14, 130, 100])), blend(FOLD, '#ffffff', 0.4), {shadow: 6});
}

const wave = (own) => {
  own('M-220 236C-200 170 -150 170 -120 196C-80 160 -30 160 0 190C40 160 90 160 120 186C160 150 210 160 190 196C230 190 230 230 210 240H-210Z', SEA, {shadow: 10}); // prettier-ignore
};
/** It throws the boat at somebody. */
const breaker = (own) => {
  own('M-250 240C-290 130 -260 10 -150 -10C-180 50 -150 120 -90 150C-50 200 -20 170 10 190C50 160 90 170 120 196C160 170 210 190 220 240Z', SEA, {shadow: 12}); // prettier-ignore
};

/** The star jumps at somebody. A captain stays aboard, and rams them. */
function strike(cut, how) {
  if (how.isEvolved) {
    const own = cut.in({at: [20, -30], turn: 0.2});
    flag(own.in({at: [-140, 50], turn: -0.1, size: 0.9}));
    rider(own.in({at: [0, -40], size: 1.12}), how);
    boat(own.in({at: [10, 126], size: 1.1}));
    return breaker(cut);
  }
  boat(cut.in({at: [-50, 136], turn: -0.3, size: 0.9}));
  wave(cut.in({at: [-40, 0]}));
  rider(cut.in({at: [80, -50], turn: 0.7, size: 1.12}), how);
}

export const draw = (cut, how) => {
  if (how.strikes) return strike(cut, how);
  const own = cut.in({turn: -0.12});
  if (how.isEvolved) flag(own.in({at: [-140, 50], turn: 0.1, size: 0.9}));
  rider(own.in({at: [0, -40], size: 1.12}), how);
  boat(own.in(how.isHurt ? {at: [40, 130], turn: 0.5, size: 0.9} : {at: [0, 126]}));
  if (!how.isHurt) wave(cut);
};
export default fighter(draw);
