// Whistling Kettle: it is about to boil over, and takes aim. Evolved, it has boiled over, and flies.
import {onto} from '../../leader_heads/faces.mjs';
import {legs, raisedArms} from '../acting.mjs';
import {cheeks, eyes, mouth} from '../faces.mjs';
import {blend, circle, fighter, line, many} from '../kit.mjs';
import {arm, leg, limb} from '../limbs.mjs';
import {rivets} from '../materials.mjs';

const COPPER = '#d4743c';
const DARK = blend(COPPER, '#5a1048', 0.45);
const LID = '#e0a848';
const GLOVE = '#fff0d8';
const RED = '#e0303c';
const STEAM = '#ffffff';

const cloud = (own, places) => {
  for (const [x, y, r] of places) own(circle(x, y, r), STEAM, {shadow: 7});
};

function spout(own) {
  own(line([100, 60, 170, 40, 190, -40, 220, -70], 90, 64, 46, 44), COPPER, {shadow: 10});
  own(circle(0, 0, 30, 16), DARK, {at: [228, -84], turn: 0.5, shadow: 5});
}

function pot(own, {isEvolved, strikes, isHurt}) {
  limb(own, [-96, -110, -100, -200, 10, -226, 110, -200, 100, -110], [28, 30, 34, 30, 28], DARK);
  limb(own, [-50, -220, 10, -228, 66, -220], [46, 50, 46], RED);
  const isOpen = isEvolved || strikes || isHurt;
  const lid = own.in({at: [0, isOpen ? -26 : -6], turn: isOpen ? -0.2 : 0.06});
  lid(circle(4, -164, 28, 24), RED, {shadow: 6});
  lid('M-104 -110C-80 -160 90 -160 112 -110Z', LID, {shadow: 10});
  const belly = 'M-160 60C-160 -50 -100 -116 4 -116C110 -116 166 -50 164 60C160 140 100 160 4 160C-90 160 -160 140 -160 60Z'; // prettier-ignore
  own(belly, COPPER, {shadow: 14});
  const paint = onto(own, belly);
  paint(line([-170, 130, 0, 172, 170, 130], 40, 60, 40), '#3c1c34', 0.7, 12); // soot
  // Each blow of the hammer has left a small hollow.
  const hollows = (by, r) =>
    many(30, (i) => {
      const [side, row] = [i % 2 ? 1 : -1, Math.floor(i / 6)];
      const aside = 142 - (Math.floor(i / 2) % 3) * 34 - (row % 2) * 16;
      return circle(4 + side * aside + by, -20 + row * 38 + by, r, r * 0.86);
    });
  paint(hollows(0, 15), '#7c2c2c', 0.26);
  paint(hollows(3, 11), '#ffc088', 0.3);
  own(line([-152, -10, -110, -84, 4, -108, 114, -84, 156, -10], 16, 18, 18, 18, 16), DARK, {shadow: 4}); // its seam
  rivets(own, [-136, -40, -92, -88, -34, -104, 44, -104, 100, -88, 142, -40], 8, '#f0b878');
  cheeks(own, [-88, 44, 114, 38], 20);
  mouth(own, {at: [18, 80], size: isEvolved ? 1.2 : 0.9, kind: isEvolved || strikes ? 'roars' : 'grits'}, {isHurt});
  eyes(own, {kind: 'lamp', at: [-44, -16, 72, -22], r: [46, 43], anger: 0.9, brow: DARK, iris: '#ffd84a'}, {isHurt});
}

const ARMS = {sleeve: DARK, skin: GLOVE, wide: 36, size: 1.1};
const LEGS = {tone: DARK, shoe: RED, wide: 36, size: 0.95};

function flies(cut, how) {
  const {strikes} = how;
  const own = cut.in(strikes ? {at: [0, -10], turn: 0.6, size: 0.94} : {at: [0, -6], turn: -0.1, size: 0.94});
  cloud(strikes ? cut.in({at: [-30, -40], turn: 0.9}) : cut, [[-70, 190, 56], [80, 186, 60], [0, 200, 64], [-130, 150, 50]]); // prettier-ignore
  arm(own, [-130, 60, -190, 60, -200, 0], ARMS);
  spout(own);
  cloud(own, [[214, -104, 34], [244, -76, 30]]); // prettier-ignore
  pot(own, how);
}

/** It has aimed, and now it lets off steam. */
function blows(cut, how) {
  const own = cut.in({at: [-100, 10], turn: 0.3, size: 0.94});
  leg(cut, [-130, 130, -180, 170, -200, 180], {...LEGS, turn: 0.5});
  leg(cut, [-80, 150, -60, 194], LEGS);
  arm(own, [-130, 60, -180, 40, -176, -20], ARMS);
  spout(own);
  cloud(own, [[250, -110, 50], [310, -150, 54], [330, -80, 64], [380, -130, 50]]); // prettier-ignore
  pot(own, how);
}

export default fighter((cut, how) => {
  if (how.isHurt) {
    legs(cut, LEGS, how);
    raisedArms(cut.in({size: 1.16}), ARMS);
    spout(cut);
    return pot(cut, how);
  }
  if (how.isEvolved) return flies(cut, how);
  if (how.strikes) return blows(cut, how);
  leg(cut, [-60, 150, -70, 194], LEGS);
  leg(cut, [50, 150, 56, 194], LEGS);
  arm(cut, [-130, 60, -206, 80, -150, 120], ARMS);
  spout(cut);
  pot(cut, how);
});
