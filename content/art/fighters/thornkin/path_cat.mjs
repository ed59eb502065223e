// Path Cat: fat, tired, and bored, it stretches out a paw to push the opponent off the table. Evolved, it is wide
// awake, and the signpost on its tail shows at its prey.
import {leaning, poseOf} from '../acting.mjs';
import {catsMouth, ear, hindPaw, strikingPaw} from '../beasts.mjs';
import {eyes, mouth} from '../faces.mjs';
import {circle, fighter, flat, line, many} from '../kit.mjs';
import {limb} from '../limbs.mjs';
import {fur} from '../materials.mjs';

const FUR = '#f6bc5c';
const DARK = '#b05c24';
const CREAM = '#fff4dc';

/** The tail, the signpost on it, and where the forepaw is. */
const POSES = {
  stands: {tail: [-186, 110, -180, 10], paw: {at: [170, 92], turn: -0.1}},
  strikes: {tail: [-210, 120, -250, 40], paw: {at: [232, 76], turn: 0.3, size: 1.6}},
  falls: {tail: [-230, 140, -290, 60], post: {at: [-296, 20], turn: -0.9}, paw: {at: [190, -10], turn: -0.9}},
  evolved: {
    stands: {tail: [-186, 110, -200, -140], post: {at: [-186, -176], turn: -0.1}, paw: {at: [166, 24], turn: -0.7}},
    strikes: {tail: [-290, -20, -170, -240, 20, -276, 160, -200], post: {at: [226, -150], turn: 2}, paw: {at: [190, 150], turn: 0.3}}, // prettier-ignore
  },
};

function tail(own, points) {
  own(line([-90, 200, -160, 190, ...points], 70, 70, 64, 50), FUR, {shadow: 9});
  if (points.length > 4) return;
  const [x, y] = points;
  own(
    many(3, (i) => line([x - 18, y + 20 - i * 44, x + 22, y + 26 - i * 44], 22, 20)),
    DARK,
    flat,
  );
}
function signpost(own) {
  own(line([-8, 80, 0, -20], 24, 24), '#8a4a30', {shadow: 6});
  own('M-60 -58H66L124 -14L66 30H-60Z', '#e0904c', {shadow: 9});
  own('M-34 -26H44V-44L86 -14L44 16V-2H-34Z', CREAM, flat);
}

function head(own, how) {
  const isAwake = how.isEvolved || how.strikes;
  ear(own, {at: [-78, -68], turn: -0.4, size: 0.94, tone: FUR, lining: '#f08a7c'});
  ear(own, {at: [76, -70], turn: 0.4, size: 0.94, tone: FUR, lining: '#f08a7c'});
  fur(own, 'M0 -104C84 -104 136 -54 138 6C142 70 76 102 6 102C-76 102 -138 70 -136 6C-132 -54 -76 -104 0 -104Z', FUR, {from: [20, 20]}); // prettier-ignore
  own(
    line([-22, -103, -14, -62], 24, 12) + line([12, -105, 14, -54], 26, 12) + line([46, -98, 42, -62], 24, 12),
    DARK,
    flat,
  );
  own(line([-134, 10, -100, 12], 24, 10) + line([-126, 44, -92, 40], 24, 10), DARK, flat);
  own('M-32 44C-24 12 84 10 92 42C98 80 64 90 30 84C-4 92 -38 82 -32 44Z', CREAM, {shadow: 5});
  if (isAwake) mouth(own, {at: [32, 60], size: 0.8, kind: how.strikes ? 'roars' : 'laughs'}, how);
  else catsMouth(own, {at: [32, 52], tone: '#5a2030'}, how);
  eyes(
    own,
    {
      kind: 'slit',
      at: [-34, -12, 76, -14],
      r: [34, 32],
      look: [0.7, 0.1],
      lids: isAwake ? 0 : 0.56,
      skin: FUR,
      anger: isAwake ? 0.7 : null,
      brow: DARK,
      iris: '#8ac83c',
    },
    how,
  );
  own('M10 22C18 12 46 12 54 22C48 38 38 42 32 42C26 42 16 38 10 22Z', '#e8547c', {shadow: 5});
}

export default fighter((all, how) => {
  const {isEvolved, strikes, isHurt} = how;
  const pose = poseOf(POSES, how);
  const cut = strikes ? leaning(all.in({at: [-70, 0]}), 0.34, [100, 236]) : all;
  tail(cut, pose.tail);
  if (strikes || isHurt)
    hindPaw(cut, {at: isHurt ? [190, 200] : [-130, 250], turn: isHurt ? -1 : 0.7, tone: FUR, size: 1.1});
  fur(cut, 'M-20 -20C90 -30 150 60 148 160C150 220 130 240 90 240H-110C-170 240 -186 190 -170 130C-154 50 -110 -10 -20 -20Z', FUR, {step: 52}); // prettier-ignore
  cut(line([-164, 110, -112, 122], 26, 12) + line([-172, 156, -118, 160], 26, 12), DARK, flat);
  cut(circle(30, 150, 66, 80), CREAM, {shadow: 4});
  if (isHurt) {
    hindPaw(cut, {at: [150, 246], turn: -0.7, tone: FUR, size: 1.1});
    limb(cut, [-90, 60, -150, 30, -196, -30], [66, 60, 54], FUR);
    strikingPaw(cut, {at: [-206, -44], turn: -2.2, tone: FUR});
  } else {
    limb(cut, [-20, 130, -26, 210], [64, 56], FUR);
    cut(circle(-16, 218, 48, 25), FUR, {shadow: 8});
  }
  const {paw} = pose;
  limb(cut, [66, 120, 120, 130, paw.at[0], paw.at[1]], [72, 66, 58], FUR);
  strikingPaw(cut, {
    size: 1.1,
    tone: FUR,
    claws: (isEvolved || strikes) && CREAM,
    ...paw,
    at: [paw.at[0] + 14, paw.at[1] - 4],
  });
  head(cut.in({at: [-6, -88], turn: isEvolved ? -0.06 : 0.08}), how);
  if (isEvolved) signpost(cut.in({size: 0.9, ...pose.post}));
});
