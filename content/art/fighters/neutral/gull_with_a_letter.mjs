// Gull with a Letter: it has read the letter, and is about to burst. Evolved, it has told everybody, and is rich.
import {cheeks, eyes, mouth} from '../faces.mjs';
import {blend, circle, fighter, GOLD, line, rect} from '../kit.mjs';
import {limb} from '../limbs.mjs';

const WHITE = '#ffffff';
const GREY = '#7c9cf0';
const BILL = '#ffa41c';
const RED = '#f03c4c';
const WOOD = '#a8502c';

const HEART = 'M0 34C-50 4 -44 -34 -20 -34C-6 -34 0 -22 0 -18C0 -22 6 -34 20 -34C44 -34 50 4 0 34Z';

/** A wing from its shoulder to the right, with three thick feathers at its end. */
function wing(own) {
  for (const [x, y] of [[150, -60], [170, -10], [150, 36]]) own(line([60, 0, x, y], 60, 46), GREY, {shadow: 7}); // prettier-ignore
  own(line([0, 0, 90, -10], 90, 84), blend(GREY, WHITE, 0.5), {shadow: 8});
}

function letter(own) {
  own(rect(-80, -54, 160, 108, 8), '#fff0c8', {shadow: 10});
  own('M-80 -50L0 20L80 -50Z', '#ffdf9c', {shadow: 6});
  own(HEART, RED, {at: [0, 8], shadow: 5});
}

function head(own, {isEvolved, strikes, isHurt}) {
  own(circle(0, 0, 124, 108), WHITE, {shadow: 12});
  cheeks(own, [-76, 44, 104, 40], 30);
  if (isEvolved || strikes || isHurt) {
    own('M-20 40C-10 130 90 140 130 56Z', blend(BILL, '#a01c3c', 0.35), {shadow: 7});
    mouth(own, {at: [54, 66], size: 0.9}, {isHurt});
  }
  eyes(
    own,
    {
      kind: 'wild',
      iris: '#8ac8f0',
      at: [-32, -14, 74, -18],
      r: [52, 47],
      look: isEvolved ? [0.4, -0.1] : [0.8, 0],
      anger: isEvolved ? 0.5 : -0.7,
      brow: '#4a4c9c',
    },
    {isHurt},
  );
  own('M-16 40C0 4 50 -4 90 10C130 20 160 40 170 66C120 64 60 70 10 66C-6 60 -16 50 -16 40Z', BILL, {shadow: 8});
  if (!isEvolved) return;
  own('M-160 -50C-170 -110 -110 -110 -90 -110C-60 -190 80 -190 104 -114C130 -114 180 -110 176 -56C80 -90 -60 -86 -160 -50Z', '#38306c', {shadow: 10}); // prettier-ignore
  own(HEART, RED, {at: [16, -116], size: 0.9, shadow: 5});
}

function chest(own) {
  own(circle(-76, -66, 70, 50) + circle(76, -66, 72, 54) + circle(0, -74, 80, 64), GOLD, {shadow: 8});
  own(rect(-160, -64, 320, 124, 14), WOOD, {shadow: 12});
  own(rect(-166, -68, 332, 30, 8) + rect(-30, -68, 60, 74, 8), GOLD, {shadow: 7});
}

function feet(own, {strikes, isHurt}) {
  for (const x of [-46, 30]) {
    const put = own.in(isHurt ? {at: [0, 60], turn: -0.8} : strikes ? {at: [-20, -30], turn: 0.5} : {});
    limb(put, [x, 170, x, 220], [30, 28], BILL);
    put(`M${x - 30} 240C${x - 20} 206 ${x + 30} 206 ${x + 62} 240Z`, BILL, {shadow: 6});
  }
}
const belly = (own) => {
  own('M-110 60C-130 160 -90 206 0 206C100 206 130 150 100 50Z', WHITE, {shadow: 12});
};

/** It hits somebody with the letter, or with the chest. */
function strike(cut, how) {
  const own = cut.in({at: [-90, -10], turn: 0.2});
  feet(own, how);
  wing(own.in({at: [-70, 60], flip: -1, turn: 0.7, size: 0.9}));
  if (how.isEvolved) wing(own.in({at: [60, 20], turn: -0.9}));
  belly(own);
  if (how.isEvolved) chest(cut.in({at: [120, 130], turn: 0.3}));
  head(own.in({at: [0, -80]}), how);
  if (how.isEvolved) return;
  wing(cut.in({at: [-40, 100], turn: -0.1}));
  letter(cut.in({at: [176, 70], turn: 0.2, size: 1.2}));
}

function fall(cut, how) {
  feet(cut, how);
  wing(cut.in({at: [-70, 60], flip: -1, turn: 0.4}));
  wing(cut.in({at: [70, 60], turn: -0.5}));
  belly(cut);
  if (how.isEvolved) chest(cut.in({at: [60, 160], turn: 0.3, size: 0.7}));
  else letter(cut.in({at: [90, 130], turn: 0.5}));
  head(cut.in({at: [0, -80]}), how);
}

export const draw = (cut, how) => {
  const {isEvolved, strikes, isHurt} = how;
  if (isHurt) return fall(cut, how);
  if (strikes) return strike(cut, how);
  if (!isEvolved) feet(cut, how);
  wing(cut.in(isEvolved ? {at: [-70, 60], flip: -1, turn: 0.5} : {at: [-80, 70], flip: -1, turn: -0.7, size: 0.8}));
  if (isEvolved) wing(cut.in({at: [70, 60], turn: -0.5}));
  belly(cut);
  if (isEvolved) chest(cut.in({at: [0, 180]}));
  head(cut.in({at: [0, isEvolved ? -70 : -80]}), how);
  if (isEvolved) return;
  letter(cut.in({at: [20, 130], turn: -0.16}));
  wing(cut.in({at: [126, 110], turn: -2, size: 0.7}));
};
export default fighter(draw);
