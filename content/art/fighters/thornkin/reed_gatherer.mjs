// Reed Gatherer: with a full basket on her back, she waits like a fencer for the right moment. Her blade is a bulrush.
// Evolved, she has dropped the basket, and a Moss Light clings to the bulrush.
import {leaning, legs, poseOf} from '../acting.mjs';
import {blend, fighter, flat, line} from '../kit.mjs';
import {fist, limb} from '../limbs.mjs';
import {faceOf} from '../people.mjs';
import {bulrush, mossLight} from './things.mjs';

const SKIN = '#cc885c';
const person = faceOf(SKIN);
const HAIR = '#34244c';
const STRAW = '#ffcf5c';
const WILLOW = '#c8843c';
const BLUE = '#2f78d8';

function head(own, how) {
  const {isEvolved, isHurt, strikes} = how;
  if (isEvolved)
    own('M-104 20C-150 -20 -170 -20 -196 -50C-160 -60 -150 -80 -166 -130C-130 -110 -110 -130 -110 -170C-70 -140 -50 -150 -20 -186C0 -150 30 -140 70 -160C70 -120 110 -80 112 0L90 70H-90Z', HAIR, {shadow: 10}); // prettier-ignore
  else
    own(
      'M-106 -40C-130 40 -120 90 -96 104C-80 110 -66 106 -56 94L-40 20H60L68 92C80 104 92 104 100 98C126 70 126 20 112 -40C100 -130 -90 -130 -106 -40Z',
      HAIR,
      {shadow: 9},
    );
  own('M-78 -40C-50 -84 70 -84 92 -40C108 20 84 84 12 92C-66 84 -94 20 -78 -40Z', SKIN, {shadow: 9});
  person.cheeks(own, [-46, 40, 78, 36]);
  if (isEvolved || isHurt || strikes) person.mouth(own, {at: [22, 54], size: 0.9, kind: 'roars'}, how);
  else person.mouth(own, {at: [22, 60], size: 0.76, kind: 'smirks'}, how);
  person.eyes(
    own,
    {
      at: [-24, 0, 58, -4],
      r: [36, 33],
      look: [0.9, 0],
      anger: isEvolved || strikes ? 0.7 : 0.3,
      brow: HAIR,
      iris: '#3a6ad8',
    },
    how,
  );
  person.nose(own, [24, 26], [17, 13]);
  own('M-86 -10C-100 -100 110 -104 98 -10C86 -34 70 -44 50 -46L40 -30L20 -50L-4 -30L-20 -50C-50 -44 -70 -34 -86 -10Z', HAIR, {shadow: 6}); // prettier-ignore
}

/** A basket of willow, full of reeds. Its rim is at 0, 0. */
function basket(own) {
  for (const [x, turn] of [[-44, -0.4], [-8, -0.14], [34, 0.12]]) bulrush(own, {at: [x, 30], turn, size: 0.56}); // prettier-ignore
  own('M-84 0H84C84 80 70 140 50 160H-50C-70 140 -84 80 -84 0Z', STRAW, {shadow: 10});
  for (const x of [-42, 0, 42]) own(line([x * 1.2, 10, x * 0.8, 150], 7, 8), WILLOW, flat);
  for (const y of [56, 104]) own(line([-78, y, 0, y + 8, 78, y], 7, 8, 7), WILLOW, flat);
  own(line([-88, 2, 0, 12, 88, 2], 26, 30, 26), '#f0a83c', {shadow: 7});
}

/** The bulrush, and where both hands are on it. */
const POSES = {
  stands: {rush: {at: [110, 96], turn: 0.52}, hands: [[76, 118], [126, 92]]},
  strikes: {rush: {at: [100, 70], turn: 1.5}, hands: [[66, 66], [114, 68]]},
  falls: {rush: {at: [176, -30], turn: 0.5}, hands: [[-180, -20], [180, -30]]},
  evolved: {
    stands: {rush: {at: [126, 56], turn: 0.24}, hands: [[104, 90], [134, 50]]},
  },
}; // prettier-ignore

export const draw = (all, how) => {
  const {isEvolved, strikes, isHurt} = how;
  const {rush, hands} = poseOf(POSES, how);
  const still = strikes ? all.in({at: [-80, 0]}) : all;
  const cut = strikes ? leaning(still, 0.24) : still;
  const onGuard = {rear: [-30, 150, -110, 160, -116, 190], front: [30, 150, 100, 166, 94, 190]};
  legs(still, {tone: blend(BLUE, '#1c1050', 0.25), shoe: '#e0583c', wide: 60}, how, onGuard);
  if (!isEvolved) basket(cut.in({at: [-112, 10], turn: -0.16}));
  cut('M-70 30C-30 10 50 10 76 30C100 80 100 130 92 176C30 190 -40 190 -90 176C-100 130 -96 80 -70 30Z', BLUE, {
    shadow: 10,
  });
  for (const x of [-44, 52]) cut(line([x, 20, x * 1.1, 96, x * 1.3, 176], 22, 22, 22), '#8a4a34', {shadow: 5}); // straps
  const own = cut.in({...rush, size: 0.94});
  limb(cut, [-56, 60, ...(isHurt ? [-130, 40] : [-40, 120]), ...hands[0]], [54, 52, 44], blend(BLUE, '#ffffff', 0.1));
  bulrush(own, {size: 1.1});
  if (isEvolved)
    mossLight(
      own,
      {at: [0, -256], turn: -0.4 - (strikes ? 1.2 : 0), size: strikes ? 1.4 : 1.1},
      {kind: 'laughs', anger: -0.2},
      how,
    );
  head(cut.in({at: [-8, -66], turn: isEvolved ? -0.04 : 0.1}), how);
  if (isHurt) fist(cut, {at: hands[0], turn: -2, skin: SKIN, size: 0.86});
  else fist(own, {at: [0, 36], turn: -0.9, skin: SKIN, size: 0.86});
  limb(cut, [62, 62, 110, strikes || isHurt ? 60 : 110, ...hands[1]], [54, 50, 44], blend(BLUE, '#ffffff', 0.18));
  fist(own, {at: [0, -12], turn: -0.9, skin: SKIN, size: 0.9});
};
export default fighter(draw);
