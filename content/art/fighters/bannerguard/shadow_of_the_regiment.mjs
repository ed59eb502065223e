// Shadow of the Regiment: he sneaks up on tiptoe, and nobody must tell. Evolved, he doesn't hide any more.
import {poseOf} from '../acting.mjs';
import {blend, brush, circle, fighter, flat, INK, line, many} from '../kit.mjs';
import {fist, limb} from '../limbs.mjs';

const DARK = '#4a2ca0';
const HOOD = '#7a4ce0';
const FACE = '#b49af8';
const YELLOW = '#ffe86a';

/** His eyes and teeth shine. */
function face(own, {isEvolved, strikes, isHurt}) {
  if (isHurt) {
    own(line([-62, -30, -14, -8, -62, 14], 9, 15, 9) + line([96, -34, 48, -12, 96, 10], 9, 15, 9), DARK, flat);
    own('M-40 66C-30 24 60 20 76 60C50 48 -10 50 -40 66Z', DARK, flat);
    return;
  }
  own('M-68 -38C-40 -44 -6 -26 4 -4C-6 26 -58 26 -68 -38ZM104 -46C78 -50 44 -30 36 -6C46 22 96 20 104 -46Z', YELLOW, flat); // prettier-ignore
  own(circle(-20, -6, 11, 14) + circle(72, -10, 10, 13), INK, flat);
  const low = isEvolved || strikes ? 84 : 74;
  own(`M-26 40C0 50 44 50 72 36C72 62 54 ${low} 24 ${low}C-8 ${low} -26 64 -26 40Z`, '#fff8dc', flat);
  own(
    many(2, (i) => line([8 + i * 31, 44, 10 + i * 28, low - 3], 4, 4)),
    '#3a1a6c',
    flat,
  );
}

function head(own, how) {
  own('M-20 -110C-30 -180 -100 -190 -130 -150C-90 -160 -76 -130 -70 -90Z', HOOD, {shadow: 8});
  own(circle(6, 0, 124, 114), FACE, {shadow: 10});
  face(own, how);
  own('M-122 -22C-126 -150 130 -160 134 -30C80 -76 -60 -70 -122 -22Z', HOOD, {shadow: 9});
}

/** A hand with claws, which reaches to the right. */
function claws(own) {
  for (const [x, y] of [[50, -30], [62, -2], [50, 26]]) own(line([0, 0, x * 0.7, y, x, y + 22], 24, 22, 8), HOOD, {shadow: 5}); // prettier-ignore
  own(circle(0, 0, 32, 30), HOOD, {shadow: 6});
}

function sword(own) {
  own('M-22 0V-150L0 -200L22 -150V0Z', '#eef4ff', {shadow: 8});
  own(line([-42, 0, 42, 0], 22, 22) + line([0, 0, 0, 40], 20, 20), '#ffb040', {shadow: 6});
}

const foot = (own, at, turn) => {
  own('M-26 -30C0 -40 20 -30 40 -14C60 -6 74 -10 80 -30C94 0 70 14 40 12H-20C-36 0 -36 -20 -26 -30Z', HOOD, {at, turn, shadow: 8}); // prettier-ignore
};

/** How he leans, both legs from the knee, both arms from the elbow, and how far his sword and his feet are turned. */
const POSES = {
  stands: {lean: {at: [-16, 0]}, legs: [[-100, 150, -110, 204], [110, 130, 90, 204]], rear: [-130, 50, -160, 0], front: [110, 100, 160, 50], blade: -0.3, feet: [0.35, -0.12]}, // prettier-ignore
  strikes: {lean: {at: [-76, -16], turn: 0.3}, legs: [[-110, 180, -190, 190], [110, 120, 130, 170]], rear: [110, -150, 206, -130], front: [120, 110, 210, 80], blade: 1.7, feet: [0.9, -0.3]}, // prettier-ignore
  falls: {lean: {at: [0, 0]}, legs: [[40, 224, 120, 236], [130, 160, 196, 130]], rear: [-150, 70, -190, 0], front: [140, 40, 186, -50], blade: 0.2, feet: [-0.9, -1.3]}, // prettier-ignore
};

export default fighter((cut, how) => {
  const {isEvolved, strikes, isHurt} = how;
  const {lean, legs, rear, front, blade, feet} = poseOf(POSES, how);
  const own = cut.in(lean);
  if (isEvolved) own('M60 20C-60 -40 -130 60 -250 10C-230 60 -240 100 -260 140C-210 130 -180 150 -170 190C-120 160 -60 190 20 180Z', '#8a34b8', {shadow: 9}); // prettier-ignore
  limb(own, [-30, 140, ...legs[0]], [60, 50, 38], blend(DARK, '#1c0c40', 0.25));
  foot(own, [legs[0][2] - 4, legs[0][3] + 22], feet[0]);
  const rearArm = () => {
    limb(own, [-50, 60, ...rear], [54, 48, 38], blend(DARK, '#1c0c40', 0.2));
    const [x, y] = rear.slice(-2);
    if (isEvolved) sword(own.in({at: [x, y - (strikes ? 0 : 40)], turn: blade}));
    if (strikes && !isEvolved) claws(own.in({at: [x + 12, y], turn: 0.4, size: 1.5}));
    else fist(own, {at: [x - 4, y - 6], turn: blade - 1.2, skin: HOOD});
  };
  rearArm();
  own('M-70 20C-30 -10 60 0 80 40C90 90 70 150 30 176C-30 180 -70 160 -80 130C-92 90 -90 50 -70 20Z', DARK, {shadow: 11}); // prettier-ignore
  limb(own, [30, 140, ...legs[1]], [66, 56, 40], blend(DARK, '#ffffff', 0.08));
  foot(own, [legs[1][2], legs[1][3] + 24], feet[1]);
  head(own.in({at: [14, -82], turn: strikes ? -0.1 : 0.1}), how);
  limb(own, [40, 64, ...front], [56, 50, 40], blend(DARK, '#ffffff', 0.1));
  claws(own.in({at: [front[2] + 12, front[3] - 14], turn: isHurt ? -1 : -0.2, size: strikes ? 1.5 : 1}));
  brush(own)(circle(-30, -150, 40, 16), '#d8b8ff', 12, 0.5);
});
