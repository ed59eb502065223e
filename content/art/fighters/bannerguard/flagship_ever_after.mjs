// Flagship Ever After: the golden bird at her bow sees the opponent first, and her crew can't wait. Evolved, the bird
// spreads its wings.
import {poseOf, raisedArms} from '../acting.mjs';
import {eyes} from '../faces.mjs';
import {blend, circle, fighter, flat, GOLD, INK, line, many, star} from '../kit.mjs';
import {recruitsHead} from './recruit.mjs';

const RED = '#e2303c';
const YELLOW = '#ffc928';
const WHITE = '#fffaf0';
const BLUE = '#2f62d8';
const WOOD = '#a85a34';

function sail(own, isEvolved) {
  own(line([0, 120, 0, -170], 22, 22), WOOD, {shadow: 6});
  const far = isEvolved ? 150 : 124;
  own(`M-96 -150C-40 -170 50 -170 100 -150C${far} -100 ${far} -40 104 20C50 -6 -40 -6 -100 20C-70 -40 -70 -100 -96 -150Z`, WHITE, {shadow: 10}); // prettier-ignore
  own(star(20, -74, 64, 23, 4), BLUE, {shadow: 4});
  own(line([-110, -150, 0, -166, 112, -150], 20, 22, 20), WOOD, {shadow: 7});
  own('M0 -170C-40 -200 -70 -170 -110 -196L-90 -216L-110 -240C-70 -220 -40 -250 0 -226Z', RED, {shadow: 7});
}

function hull(own) {
  own('M-226 30C-190 10 -180 60 -140 70C-60 84 60 84 130 40C170 40 180 90 160 140C130 190 90 214 40 220H-110C-180 200 -230 110 -226 30Z', RED, {shadow: 12}); // prettier-ignore
  own(line([-222, 34, -150, 86, 0, 98, 140, 58], 30, 28, 28, 30), GOLD, {shadow: 7});
  own(line([-196, 130, -40, 160, 150, 140], 7, 8, 7), blend(RED, INK, 0.5), flat);
  own('M-120 120L-50 128L-54 180L-124 170Z', '#d89050', {shadow: 6});
}

function wing(own) {
  own('M70 90C10 70 -70 10 -116 -70C-84 -70 -64 -64 -48 -56C-74 -100 -86 -140 -84 -176C-50 -156 -30 -130 -14 -106C-18 -150 -14 -184 0 -214C54 -140 104 -30 110 60Z', YELLOW, {shadow: 9}); // prettier-ignore
  own('M60 60C20 30 -20 0 -50 -30C-20 -30 0 -24 10 -18C-10 -50 -20 -80 -24 -110C20 -70 70 -10 84 50Z', '#fff0a0', flat);
}

function bird(own, {isEvolved, strikes, isHurt}) {
  own('M-90 40C-70 100 -20 130 50 130C90 90 96 40 80 0Z', YELLOW, {shadow: 9});
  own('M-20 -80C-60 -120 -50 -150 -30 -170C-20 -140 0 -130 6 -120C10 -150 20 -160 40 -170C50 -130 40 -100 30 -80Z', '#ff9a24', {shadow: 7}); // prettier-ignore
  own(circle(6, -10, 94, 90), YELLOW, {shadow: 10});
  if (strikes) own('M30 30C70 50 100 60 150 96C110 130 60 110 40 84Z', '#e8701c', {shadow: 5});
  else if (isEvolved || isHurt) {
    own('M36 30C70 60 110 56 136 40C120 84 80 96 50 82C34 70 30 50 36 30Z', '#e8701c', {shadow: 5});
    own('M44 34C80 56 110 50 130 42C110 64 70 68 50 56Z', '#5c1030', flat);
  }
  own('M24 20C50 -10 130 0 172 34C130 46 80 50 44 44C26 42 16 32 24 20Z', '#ff8a1c', {
    shadow: 7,
    turn: strikes ? -0.36 : 0,
    at: strikes ? [0, 12] : [0, 0],
  });
  eyes(
    own,
    {kind: 'painted', at: [-16, -22, 60, -26], r: [38, 34], anger: 0.9, brow: '#a84a14', iris: '#2c4ca8'},
    {isHurt},
  );
}

/** A recruit on deck. A blow throws them up, else the hull hides all but the head. */
function sailor(own, kind, how) {
  if (how.isHurt) {
    raisedArms(own, {sleeve: BLUE, skin: '#ffc09c', wide: 40, size: 0.9});
    own('M-64 70C-30 50 40 50 66 70C82 130 76 200 60 250H-56C-72 200 -78 130 -64 70Z', WHITE, {shadow: 8});
    for (const y of [112, 158, 204]) own(line([-66, y - 8, 0, y + 4, 70, y - 8], 18, 20, 18), BLUE, {shadow: 3});
  }
  recruitsHead(own, kind, how);
}

/** Her middle, and where the bird is. It darts forward to peck, on a long neck. */
const POSES = {
  stands: {ship: {turn: -0.07, at: [-20, 0]}, beak: {at: [160, 30], size: 0.96}},
  strikes: {ship: {turn: 0.14, at: [-80, 0], size: 0.9}, beak: {at: [264, 36], size: 1.16, turn: 0.1}},
  falls: {ship: {turn: -0.1, at: [-10, 0], size: 0.94}, beak: {at: [150, 6], turn: -0.5}},
};

export default fighter((cut, how) => {
  const {isEvolved, strikes, isHurt} = how;
  const {ship, beak} = poseOf(POSES, how);
  const own = cut.in(ship);
  sail(own.in({at: [-70, -20], turn: isHurt ? -0.24 : strikes ? 0.14 : 0}), isEvolved || strikes);
  if (isEvolved) wing(own.in({at: [100, 20], turn: strikes ? -0.4 : 0}));
  const crew = isHurt ? ['wails', 'wails'] : isEvolved || strikes ? ['roars', 'laughs'] : ['laughs', 'oh'];
  crew.forEach((kind, i) => sailor(own.in({at: [-144 + i * 108, isHurt ? 10 - i * 50 : 34], size: 0.58}), kind, how));
  hull(own);
  if (strikes) {
    own(line([100, 110, 190, 120, 250, 60], 120, 110, 100), YELLOW, {shadow: 9});
  }
  bird(own.in(beak), how);
  own(
    many(6, (i) => circle(-176 + i * 72, 216 - (i % 2) * 6, 44 - (i % 2) * 8, 32)),
    '#b4e0ff',
    {shadow: 9},
  );
});
