// Toll Whale: it has all the time in the world, and its barrier stays down. Evolved, it has got its crystal, and the
// barrier is in pieces.
import {fighter} from '../kit.mjs';
import {blend, brush, drowsyLids, eyes, GOLD, lay, limb, line, many, mouth, polygon, star, xy} from '../more_parts.mjs'; // prettier-ignore

const BLUE = '#2f8af0';
const BELLY = '#f0f4ff';
const RED = '#f0343c';

/** long: how many stripes it has */
function barrier(own, long) {
  lay(own, 'paper', line([0, 0, long * 46, 0], 42, 42), '#ffffff', 10);
  lay(
    own,
    undefined,
    many(long / 2, (i) => `M${8 + i * 92} -20h40l14 40h-40Z`),
    RED,
    0,
  );
}

function cap(own) {
  lay(own, 'paper', 'M-96 0C-130 -40 -120 -84 -60 -84C-20 -92 40 -92 70 -84C124 -80 130 -40 96 0Z', RED, 10);
  lay(own, 'paper', 'M-96 4C-50 -26 50 -26 98 4C150 10 164 30 150 40C90 20 -40 14 -96 4Z', '#8a1a3c', 7);
  lay(own, 'paper', star(6, -50, 30, 13, 5), GOLD, 5);
}

const crystal = (own) => {
  lay(own, 'paper', polygon(xy([0, -84, 54, -30, 40, 60, 0, 90, -40, 60, -54, -30])), '#3af0c0', 10);
  lay(own, undefined, polygon(xy([0, -84, 54, -30, 4, -16, -54, -30])), '#c8fff0', 0);
};

export default fighter((cut, how) => {
  const {isEvolved} = how;
  const own = isEvolved ? cut.in({at: [0, 10], turn: -0.16}) : cut;
  limb(own, [-150, 150, -226, 130, -232, 20], [110, 76, 50], BLUE, 'skin');
  lay(own, 'skin', 'M-232 30C-274 30 -290 -20 -280 -66C-246 -60 -232 -40 -228 -20C-218 -50 -186 -70 -156 -60C-160 -10 -186 30 -232 30Z', BLUE); // prettier-ignore
  lay(own, 'skin', 'M-200 120C-200 -60 -110 -150 30 -150C170 -150 230 -60 224 70C220 190 120 232 0 234C-130 234 -200 210 -200 120Z', BLUE, 12); // prettier-ignore
  lay(own, 'skin', 'M-150 110C-60 130 130 110 222 60C226 180 130 232 0 234C-110 234 -150 190 -150 110Z', BELLY, 6);
  brush(own)(
    many(3, (i) => line([-80 + i * 70, 150, -70 + i * 66, 216], 5, 4)),
    '#8aa0d8',
    2,
    0.9,
  );
  if (isEvolved) mouth(own, {at: [70, 96], size: 1.9, turn: -0.1, kind: 'laughs'}, how);
  else if (how.isHurt) mouth(own, {at: [70, 96], size: 1.3}, how);
  else lay(own, undefined, line([-120, 92, 20, 114, 150, 96, 210, 50], 6, 13, 13, 8), '#1c2a6a', 0);
  const look = {at: [[-30, -20], [110, -30]], r: [54, 50]}; // prettier-ignore
  eyes(own, {...look, anger: isEvolved ? 0.4 : null, brow: '#1c3a9a', iris: '#ffa41c', look: [0.5, 0.2]}, how);
  if (!isEvolved) drowsyLids(own, {...look, skin: '#5aa8ff', part: 0.52}, how);
  cap(own.in({at: [24, -136], turn: 0.04, size: 1.1}));
  if (isEvolved) {
    crystal(own.in({at: [216, -130], turn: 0.2, size: 1.1}));
    limb(own, [150, 170, 250, 90, 226, -50], [84, 76, 50], BLUE, 'skin');
    barrier(own.in({at: [-190, 200], turn: 0.2, size: 0.9}), 4);
  } else {
    barrier(cut.in({at: [-90, 168], turn: -0.05, size: 0.92}), 8);
    limb(own, [-140, 110, -130, 190, -40, 176], [80, 78, 56], blend(BLUE, '#ffffff', 0.12), 'skin');
  }
});
