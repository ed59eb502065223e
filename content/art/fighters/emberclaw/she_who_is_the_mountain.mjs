// She Who Is the Mountain: she holds her breath, because of the village on her shoulder. Evolved, she has put it on her
// hand, and breathes out.
import {fighter} from '../kit.mjs';
import {blend, cheeks, circle, eyes, fist, lay, limb, mouth, nose, palm, rect} from '../more_parts.mjs'; // prettier-ignore

const ROCK = '#d87850';
const DARK = '#2fa05a';
const SNOW = '#fbfaff';
const FIR = '#128a5c';
const MEADOW = '#5ac85a';

const house = (own, tone) => {
  lay(own, 'paper', rect(-30, -40, 60, 46, 3), '#ffe8b8', 6);
  lay(own, undefined, rect(-10, -26, 20, 32), '#7a2c3c', 0);
  lay(own, 'paper', 'M-46 -34L0 -84L46 -34Z', tone, 6);
};
function village(own) {
  house(own.in({at: [-40, 0], size: 0.9}), '#3a7af0');
  house(own.in({at: [44, 4]}), '#f03a4a');
}
const fir = (own) => lay(own, 'paper', 'M-36 0L0 -96L36 0Z', FIR, 6);

function head(own, how) {
  const {isEvolved} = how;
  for (const [x, y, turn] of [[-120, -60, -0.5], [-66, -126, -0.2], [20, -150, 0], [92, -120, 0.3]]) fir(own.in({at: [x, y], turn, size: 0.86})); // prettier-ignore
  lay(own, 'hair', 'M-130 150C-190 60 -170 -150 0 -154C120 -154 160 -60 140 40L-40 120Z', SNOW, 12);
  const puffed = isEvolved ? 0 : 26; // her cheeks
  lay(own, 'skin', `M-80 -60C-40 -100 70 -100 104 -56C120 -20 ${120 + puffed} 10 ${120 + puffed} 50C${120 + puffed} 104 60 112 16 112C-40 112 ${-96 - puffed} 104 ${-96 - puffed} 48C${-96 - puffed} 0 -90 -20 -80 -60Z`, ROCK, 10); // prettier-ignore
  cheeks(own, isEvolved ? [[-60, 40], [96, 36]] : [[-78, 46], [110, 42]], isEvolved ? 22 : 34); // prettier-ignore
  if (isEvolved || how.isHurt) mouth(own, {at: [28, 66], size: 1.05, kind: 'roars'}, how);
  else lay(own, 'skin', circle(26, 72, 22, 15), '#e03a4a', 6);
  eyes(own, {at: [[-30, -18], [64, -22]], r: [38, 35], anger: isEvolved ? 1 : -0.6, brow: '#6a2438', iris: '#ffb81c'}, how); // prettier-ignore
  nose(own, [26, 22], [22, 18], ROCK);
  lay(own, 'hair', 'M-130 30C-130 -80 -60 -140 20 -140C80 -140 130 -90 124 -30C80 -40 40 -70 20 -96C-20 -50 -90 -50 -130 30Z', SNOW, 9); // prettier-ignore
}

function body(own) {
  lay(own, 'skin', 'M-90 30C-150 50 -190 170 -200 240H200C190 170 150 50 90 30Z', MEADOW, 12);
  lay(own, 'paper', 'M-200 240C-170 190 -110 160 -60 196C-10 130 70 140 100 190C140 170 180 200 200 240Z', DARK, 8);
  for (const [x, size] of [[-130, 0.9], [-66, 1.15], [70, 1.2], [136, 0.9]]) fir(own.in({at: [x, 240], size})); // prettier-ignore
}

export default fighter((cut, how) => {
  const {isEvolved} = how;
  if (isEvolved) {
    limb(cut, [-130, 110, -210, 90, -220, -10], [84, 78, 60], blend(ROCK, '#5a1c50', 0.3), 'skin');
    fist(cut, {at: [-222, -40], turn: -1.4, skin: ROCK, size: 1.4});
  }
  body(cut);
  head(cut.in({at: [0, -50], turn: isEvolved ? 0.06 : 0}), how);
  if (isEvolved) {
    village(cut.in({at: [230, 20], size: 1.1}));
    limb(cut, [120, 120, 190, 160, 224, 100], [88, 80, 62], blend(ROCK, '#ffffff', 0.1), 'skin');
    lay(cut, 'skin', 'M140 20C180 40 280 40 316 14C320 70 280 104 226 104C180 104 146 70 140 20Z', ROCK, 9);
    return;
  }
  village(cut.in({at: [-122, 82], turn: -0.5, size: 1.05}));
  limb(cut, [120, 120, 180, 190, 200, 120], [84, 78, 60], blend(ROCK, '#ffffff', 0.1), 'skin');
  palm(cut, {at: [200, 74], turn: 0.1, skin: ROCK, size: 1.3});
});
