// Cellar Cat: it crouches, its rear in the air, and its tail is lightning. The weather is about to change. Evolved, the
// storm is there.
import {leaning, poseOf} from '../acting.mjs';
import {catsMouth, ear, hindPaw, strikingPaw} from '../beasts.mjs';
import {eyes, mouth} from '../faces.mjs';
import {blend, circle, fighter, flat, line} from '../kit.mjs';
import {limb} from '../limbs.mjs';
import {fur} from '../materials.mjs';

const FUR = '#6a74f0';
const DARK = '#3a3aa8';
const PALE = '#dce4ff';
const BOLT = 'M-34 60L-70 -40L-20 -30L-64 -130L60 -10L8 -16L40 60Z';

function head(own, how) {
  const {isEvolved, strikes} = how;
  ear(own, {at: [-80, -62], turn: -0.5, size: 1.04, tone: FUR, lining: '#ff9ac0'});
  ear(own, {at: [82, -64], turn: 0.4, size: 1.04, tone: FUR, lining: '#ff9ac0'});
  fur(own, 'M4 -100C84 -100 138 -56 140 0L164 30L132 40L140 70L104 74C60 104 -60 104 -98 74L-136 70L-126 40L-158 30L-132 0C-130 -56 -74 -100 4 -100Z', FUR, {from: [20, 20]}); // prettier-ignore
  own(
    line([-24, -99, -14, -62], 26, 10) + line([12, -101, 14, -54], 26, 10) + line([48, -96, 42, -62], 26, 10),
    DARK,
    flat,
  );
  if (isEvolved || strikes) mouth(own, {at: [28, 50], size: 1.3, kind: 'roars'}, how);
  else {
    own('M-36 42C-30 14 84 12 94 40C98 74 60 84 30 80C-4 86 -40 74 -36 42Z', PALE, {shadow: 5});
    catsMouth(own, {at: [30, 50], size: 1.1, tone: DARK}, how);
  }
  eyes(
    own,
    {kind: 'slit', at: [-42, -14, 76, -18], r: [44, 41], look: [0.6, 0.1], anger: 0.8, brow: DARK, iris: '#ffd82c'},
    how,
  );
  own('M10 18C18 8 46 8 54 18C48 32 38 36 32 36C26 36 16 32 10 18Z', '#ff6a9c', {shadow: 5});
}

function lurking(cut, how) {
  cut(BOLT, '#ffe03c', {at: [-156, -120], size: 1.1, shadow: 9});
  cut(line([-110, 20, -160, -20, -164, -60], 60, 54, 44), FUR, {shadow: 8});
  fur(cut, 'M-190 60C-190 -30 -90 -50 -30 10C40 60 100 120 90 200H-150C-190 180 -196 120 -190 60Z', FUR, {step: 52});
  cut(line([-120, -18, -112, 30], 26, 10) + line([-64, -10, -66, 36], 26, 10), DARK, flat);
  cut(circle(-140, 150, 62, 70), blend(FUR, '#ffffff', 0.1), {shadow: 8});
  hindPaw(cut, {at: [-140, 240], tone: FUR});
  head(cut.in({at: [30, 70], turn: 0.06}), how);
  for (const x of [-10, 120]) strikingPaw(cut, {at: [x, 206], tone: FUR, claws: PALE});
}

function pouncing(all, how) {
  const cut = all.in({at: [-30, -30], turn: 0.2});
  cut(BOLT, '#ffe03c', {at: [-230, -110], turn: -0.5, size: 1.1, shadow: 9});
  cut(line([-150, 40, -210, 10, -226, -50], 60, 54, 44), FUR, {shadow: 8});
  limb(cut, [-130, 110, -220, 130, -276, 160], [70, 56, 46], DARK);
  hindPaw(cut, {at: [-280, 170], turn: 1.5, tone: DARK});
  limb(cut, [60, 60, 140, 20, 216, 0], [66, 60, 50], DARK);
  strikingPaw(cut, {at: [228, -4], turn: -0.1, size: 1.2, tone: DARK, claws: PALE});
  fur(cut, 'M-200 60C-190 -20 -70 -40 0 -10C80 20 100 80 80 140C20 170 -100 180 -170 150C-200 130 -206 90 -200 60Z', FUR, {step: 52}); // prettier-ignore
  cut(line([-130, -12, -122, 34], 26, 10) + line([-76, -20, -76, 28], 26, 10), DARK, flat);
  limb(cut, [-140, 120, -190, 180, -250, 216], [76, 60, 50], FUR);
  hindPaw(cut, {at: [-250, 230], turn: 1.2, tone: FUR});
  limb(cut, [50, 110, 140, 130, 220, 110], [66, 60, 50], FUR);
  strikingPaw(cut, {at: [232, 106], turn: 0.1, size: 1.3, tone: FUR, claws: PALE});
  head(cut.in({at: [60, 10], turn: -0.16}), how);
}

/**
 * Where its tail's lightning is, the arms without their shoulders, and both hind paws. The last number of each is how far
 * the paw is turned.
 */
const POSES = {
  stands: {bolt: {at: [-166, 130], size: 0.9, turn: -0.2}, rear: [-130, 90, -150, 34, -2], front: [136, 90, 160, 28, -1.15], feet: [[-70, 240, 0], [56, 240, 0]]}, // prettier-ignore
  strikes: {
    bolt: {at: [236, 46], size: 1.4, turn: 2.2},
    rear: [10, 100, 150, 110, 0.2],
    front: [150, 40, 200, 0, -0.1],
    feet: [[-150, 240, 0.3], [110, 240, 0]], // prettier-ignore
  },
  falls: {
    bolt: {at: [-190, 130], size: 0.9, turn: -1},
    rear: [-160, 30, -200, -40, -2.2],
    front: [150, 20, 190, -60, -1],
    feet: [[70, 250, -0.8], [156, 190, -1.2]], // prettier-ignore
  },
};

function storming(all, how) {
  const {strikes} = how;
  const {bolt, rear, front, feet} = poseOf(POSES, how);
  const still = strikes ? all.in({at: [-80, 0]}) : all;
  const cut = strikes ? leaning(still, 0.3) : still;
  const frontLegs = () =>
    [rear, front].forEach(([u, v, x, y, turn], i) => {
      limb(cut, [i ? 90 : -84, 60, u, v, x, y], [62, 58, 52], FUR);
      strikingPaw(cut, {at: [x, y], turn, size: strikes ? 1.4 : 1.15, tone: FUR, claws: PALE});
    });
  cut(BOLT, '#ffe03c', {...bolt, shadow: 9});
  cut(line([-60, 200, -130, 210, -156, 180], 66, 60, 44), FUR, {shadow: 8});
  if (strikes) limb(still, [-40, 180, -140, 210], [70, 56], FUR);
  fur(cut, 'M-90 20C-40 -20 60 -20 90 20C130 90 130 180 96 226C40 240 -60 240 -104 226C-140 180 -130 90 -90 20Z', FUR, {step: 52}); // prettier-ignore
  cut(circle(10, 140, 62, 76), PALE, {shadow: 5});
  for (const [x, y, turn] of feet) hindPaw(still, {at: [x, y], turn, tone: FUR});
  if (!strikes) head(cut.in({at: [0, -84], turn: -0.04}), how);
  frontLegs();
  if (strikes) head(cut.in({at: [0, -84], turn: -0.1}), how);
}

export default fighter((cut, how) => {
  const draw = how.isEvolved || how.isHurt ? storming : how.strikes ? pouncing : lurking;
  draw(cut, how);
});
