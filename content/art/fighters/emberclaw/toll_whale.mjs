// Toll Whale: it has all the time in the world, and its barrier stays down. Evolved, it has got its crystal, and the
// barrier is in pieces.
import {poseOf} from '../acting.mjs';
import {eyes, mouth} from '../faces.mjs';
import {blend, brush, circle, fighter, flat, GOLD, line, many, polygon, xy} from '../kit.mjs';
import {limb} from '../limbs.mjs';

const BLUE = '#2f8af0';
const BELLY = '#f0f4ff';
const RED = '#f0343c';

/** long: how many stripes it has */
function barrier(own, long) {
  own(line([0, 0, long * 46, 0], 42, 42), '#ffffff', {shadow: 10});
  own(
    many(long / 2, (i) => `M${8 + i * 92} -20h40l14 40h-40Z`),
    RED,
    flat,
  );
}

function cap(own) {
  own('M-96 0C-130 -40 -120 -84 -60 -84C-20 -92 40 -92 70 -84C124 -80 130 -40 96 0Z', GOLD, {shadow: 10});
  own('M-96 4C-50 -26 50 -26 98 4C150 10 164 30 150 40C90 20 -40 14 -96 4Z', '#7a3cc0', {shadow: 7});
  own(circle(6, -48, 24), '#ffffff', {shadow: 5}); // a coin
}

const crystal = (own) => {
  own(polygon(xy([0, -84, 54, -30, 40, 60, 0, 90, -40, 60, -54, -30])), '#3af0c0', {shadow: 10});
  own(polygon(xy([0, -84, 54, -30, 4, -16, -54, -30])), '#c8fff0', flat);
};

function tail(own) {
  limb(own, [-150, 150, -226, 130, -232, 20], [110, 76, 50], BLUE);
  own('M-232 30C-274 30 -290 -20 -280 -66C-246 -60 -232 -40 -228 -20C-218 -50 -186 -70 -156 -60C-160 -10 -186 30 -232 30Z', BLUE, {shadow: 8}); // prettier-ignore
}

function body(own, how) {
  const {isEvolved, strikes} = how;
  own('M-200 120C-200 -60 -110 -150 30 -150C170 -150 230 -60 224 70C220 190 120 232 0 234C-130 234 -200 210 -200 120Z', BLUE, {shadow: 12}); // prettier-ignore
  own('M-150 110C-60 130 130 110 222 60C226 180 130 232 0 234C-110 234 -150 190 -150 110Z', BELLY, {shadow: 6});
  brush(own)(
    many(3, (i) => line([-80 + i * 70, 150, -70 + i * 66, 216], 5, 4)),
    '#8aa0d8',
    2,
    0.9,
  );
  if (isEvolved) mouth(own, {at: [70, 96], size: 1.9, turn: -0.1, kind: 'laughs'}, how);
  else if (strikes || how.isHurt) mouth(own, {at: [70, 96], size: 1.3, kind: 'roars'}, how);
  else own(line([-120, 92, 20, 114, 150, 96, 210, 50], 6, 13, 13, 8), '#1c2a6a', flat);
  const mood = isEvolved ? {anger: 0.4} : strikes ? {anger: 0.8} : {anger: null, lids: 0.52};
  eyes(
    own,
    {
      at: [-30, -20, 110, -30],
      r: [54, 50],
      look: [0.5, 0.2],
      brow: '#1c3a9a',
      iris: '#ffa41c',
      skin: '#5aa8ff',
      ...mood,
    },
    how,
  );
  cap(own.in({at: how.isHurt ? [-10, -150] : [24, -136], turn: how.isHurt ? -0.3 : 0.04, size: 1.1}));
}

/** The fin, and the barrier that it holds. */
const CLOSES = {
  stands: {fin: [-140, 110, -130, 190, -40, 176], barrierAt: {at: [-90, 168], turn: -0.05}},
  strikes: {fin: [-60, 190, 60, 230, 160, 186], barrierAt: {at: [126, 180], turn: -0.34, size: 1.16}},
  falls: {fin: [-140, 110, -170, 60, -160, 0], barrierAt: {at: [-190, 30], turn: -0.9}},
};
/** Its barrier comes down, or is used as a club. */
function closes(own, how) {
  const {fin, barrierAt} = poseOf(CLOSES, how);
  tail(own);
  body(own, how);
  barrier(own.in({size: 0.92, ...barrierAt}), how.strikes ? 6 : 8);
  limb(own, fin, [80, 78, 56], blend(BLUE, '#ffffff', 0.12));
}

/** The crystal, and the fin that holds it. */
const WINS = {
  stands: {crystalAt: {at: [216, -130], turn: 0.2}, fin: [250, 90, 226, -50]},
  strikes: {crystalAt: {at: [290, 20], turn: 1.3, size: 1.5}, fin: [210, 110, 250, 30]},
  falls: {crystalAt: {at: [226, -130], turn: 0.5}, fin: [250, 90, 236, -50]},
};
function wins(own, how) {
  const {crystalAt, fin} = poseOf(WINS, how);
  tail(own);
  body(own, how);
  crystal(own.in({size: 1.1, ...crystalAt}));
  limb(own, [150, 170, ...fin], [84, 76, 50], BLUE);
  barrier(own.in({at: [-190, 200], turn: 0.2, size: 0.9}), 4);
}

export default fighter((cut, how) => {
  const own = how.strikes
    ? cut.in({at: [-90, 10], turn: 0.26, size: 0.94})
    : cut.in(how.isEvolved ? {at: [0, 10], turn: -0.16} : {});
  (how.isEvolved ? wins : closes)(own, how);
});
