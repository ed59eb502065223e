// Queen of Small Doors: her tree is at home to nobody, least of all to her opponent. Evolved, she has come out, with
// the key to all doors.
import {leaning, legs, poseOf, raisedArms} from '../acting.mjs';
import {blend, circle, fighter, flat, GOLD, line, many, ring} from '../kit.mjs';
import {arm, fist, limb} from '../limbs.mjs';
import {faceOf} from '../people.mjs';
import {crownOfLeaves, leaf, spots} from './things.mjs';

const SKIN = '#b8703c';
const person = faceOf(SKIN);
const HAIR = '#5a2a3a';
const GREEN = '#2f9a4c';
const RED = '#e0343c';
const BARK = '#c07a40';

/** What hangs down behind her shoulders. */
function hair(own) {
  own(
    'M-100 -30C-100 -110 110 -110 112 -30C130 40 128 90 110 116L62 116C72 84 60 60 8 60C-40 60 -60 84 -52 116L-96 116C-120 80 -120 30 -100 -30Z',
    HAIR,
    {shadow: 9},
  );
}
function face(own, how) {
  own('M-76 -40C-50 -84 66 -84 88 -40C106 16 86 84 10 92C-66 84 -94 16 -76 -40Z', SKIN, {shadow: 9});
  person.cheeks(own, [-46, 34, 74, 30]);
  spots(own, [-52, 22, -34, 30, 62, 18, 80, 22], 4, '#7a3420');
  person.mouth(
    own,
    {at: [20, 56], size: 0.76, turn: 0.1, kind: how.strikes ? 'roars' : how.isEvolved ? 'smirks' : 'laughs'},
    how,
  );
  person.eyes(
    own,
    {at: [-26, -6, 54, -10], r: [30, 28], look: [0.8, 0], anger: how.strikes ? 0.7 : 0.2, brow: HAIR, iris: '#3ab85a'},
    how,
  );
  person.nose(own, [18, 18], [18, 14]);
  own('M-84 0C-90 -70 -40 -90 8 -92C60 -92 104 -60 96 0C80 -40 50 -62 6 -66C-40 -62 -70 -40 -84 0Z', HAIR, {shadow: 6});
  crownOfLeaves(own, {at: [6, -78], wide: 74, size: 0.7});
  own(
    many(5, (i) => circle(-66 + i * 36, -72 - (i % 4 ? 14 : 0), 17)),
    '#ff9ab8',
    {shadow: 5},
  );
}

const SLEEVE = blend(GREEN, '#ffffff', 0.14);

const WOOD = '#96583c';
const [DEEP, RIDGE] = [blend(WOOD, '#4a1430', 0.5), blend(WOOD, '#ffd890', 0.46)];

/** A hollow tree with roots. Somebody has left the light on. When it leans, its left root is short, not a leg in the air. */
function tree(own, leans) {
  const root = leans
    ? 'C-178 150 -186 180 -196 210C-202 236 -190 246 -178 240C-172 236 -168 236 -162 238'
    : 'C-186 164 -246 180 -276 212C-290 236 -264 248 -232 240C-204 230 -182 230 -162 238';
  leaf(own, {at: [-150, -170], turn: -1.1, size: 1.1}, '#6ac83c');
  leaf(own, {at: [160, -180], turn: 1.2, size: 0.9});
  own(`M-164 -206C-140 -110 -148 20 -170 110${root}C-126 252 -96 228 -60 234C-30 242 0 248 30 238C60 226 96 234 124 240C154 250 192 226 228 240C260 250 290 238 276 212C244 182 194 166 178 110C156 20 152 -110 176 -206Z`, WOOD, {shadow: 12}); // prettier-ignore
  own(line([-134, -150, -122, -60, -134, 60, -156, 150, leans ? -176 : -216, 214], 5, 12, 10, 12, 4) + line([150, -130, 136, -40, 150, 70, 170, 150, 226, 212], 5, 12, 10, 12, 4) + line([-92, -158, -104, -110, -100, -60], 4, 9, 3) + line([112, -160, 118, -120, 110, -70], 4, 9, 3) + line([10, -160, 4, -140, 12, -116], 4, 9, 3), DEEP, flat); // prettier-ignore
  own(line([-146, -130, -136, -50, -148, 50], 3, 8, 3) + line([164, -90, 152, 0, 166, 84], 3, 8, 3), RIDGE, flat);
  own('M-168 -206C-176 -250 -100 -262 -70 -248C-40 -268 50 -266 76 -250C120 -264 186 -246 178 -206C170 -176 120 -184 90 -170C50 -158 -40 -160 -80 -172C-120 -180 -160 -176 -168 -206Z', RIDGE, {shadow: 7}); // prettier-ignore
  own(circle(6, -212, 128, 28), '#ffe4b0', {shadow: 3});
  own(ring(0, 0, 30, 24) + ring(0, 0, 17, 11), WOOD, {...flat, at: [6, -212], size: 1});
  own('M-130 216V-30C-130 -184 144 -184 144 -30V216Z', RIDGE, {shadow: 6});
  own('M-110 212V-30C-110 -156 124 -156 124 -30V212Z', '#ffb638', flat);
  own('M-110 212V110C-60 60 70 60 124 110V212Z', '#c85a2c', flat);
}
/** Leaves that grow from the upper edge, and a toadstool on the roots */
function growth(own) {
  leaf(own, {at: [-124, -206], turn: -0.5, size: 0.8});
  leaf(own, {at: [-110, -204], turn: 0.3, size: 0.64}, '#6ac83c');
  own(line([206, 216, 208, 176], 26, 20), '#fff0d8', {shadow: 5});
  own('M166 182C166 126 250 126 252 182C230 194 188 194 166 182Z', RED, {shadow: 7});
  own(circle(194, 164, 9, 8) + circle(224, 158, 10, 9), '#fff6ec', flat);
}
/** Her dress, with a collar of leaves. Its shoulders are at x -84 and 98. */
function bodice(own) {
  own('M-80 204C-80 160 -92 120 -88 84C-76 46 -30 36 8 36C46 36 90 46 100 84C106 120 94 160 94 204Z', GREEN, {shadow: 9}); // prettier-ignore
  for (const [x, turn] of [[-40, 2.1], [56, -2.1], [-16, 2.7], [32, -2.7]]) leaf(own, {at: [x, 34], turn, size: 0.62}, '#8ade4a'); // prettier-ignore
}
/** The lower half of a door, with a shelf on it. Its middle is at 0, 0. */
function halfDoor(own) {
  own('M-118 -46H118V54H-118Z', RED, {shadow: 9});
  own(line([-60, -40, -60, 52], 5, 5) + line([0, -40, 0, 52], 5, 5) + line([60, -40, 60, 52], 5, 5), '#a01c3c', flat);
  own('M-134 -62H134C142 -62 142 -36 134 -36H-134C-142 -36 -142 -62 -134 -62Z', RIDGE, {shadow: 7});
  own(circle(88, 8, 15), GOLD, {shadow: 5});
}
/** Fingers that hold the shelf's edge */
function fingers(own, x) {
  for (const i of [0, 1, 2, 3]) own(line([x + i * 17, 98, x + i * 17, 122], 19, 19), SKIN, {shadow: 4});
}

/** She leans out of her tree and waves. She strikes with her door. If she is hit, it hangs askew. */
function atHome(all, how) {
  const {strikes, isHurt} = how;
  const cut = strikes ? leaning(all.in({at: [-80, 0]}), 0.2, [100, 236]) : all;
  const her = cut.in({at: [strikes ? 14 : 4, 0], turn: isHurt ? -0.08 : 0.05});
  const place = {at: [8, -56], size: 0.96};
  tree(cut, strikes);
  hair(her.in({...place, flip: 0.92})); // narrow, so that the light behind her is seen
  bodice(her);
  if (isHurt) {
    halfDoor(cut.in({at: [-10, 176], turn: 0.2}));
    raisedArms(her.in({at: [6, 30]}), {sleeve: SLEEVE, skin: SKIN});
  } else if (strikes) {
    halfDoor(cut.in({at: [216, 60], turn: 1.42, size: 1.16}));
    limb(her, [-64, 92, -20, 150, 76, 146], [50, 46, 42], SLEEVE);
    limb(her, [80, 84, 126, 90, 166, 66], [50, 46, 42], SLEEVE);
    for (const at of [[96, 142], [186, 54]]) fist(her, {at, skin: SKIN}); // prettier-ignore
  } else {
    limb(her, [-70, 82, -104, 104, -84, 122], [50, 46, 42], SLEEVE);
    halfDoor(cut.in({at: [7, 162]}));
    fingers(cut, -92);
    arm(her, [82, 82, 160, 96, 196, 30], {sleeve: SLEEVE, skin: SKIN, open: true, wide: 50, size: 1.05, flip: 1});
  }
  growth(cut);
  face(her.in(place), how);
}

function key(own) {
  own(line([0, 60, 0, -150], 30, 30), GOLD, {shadow: 8});
  own('M0 60H66V20H40V2H66V-34H0Z', GOLD, {shadow: 8, at: [0, -110]});
  own(ring(0, 110, 62, 28), GOLD, {shadow: 8});
}

/** Where the key is, and the arms without their shoulders. */
const POSES = {
  stands: {key: {at: [172, -74], turn: 0.14}, rear: [-106, 110, -46, 150], front: [126, 90, 168, -4]},
  strikes: {key: {at: [190, 50], turn: 1.4, size: 1.1}, rear: [-10, 110, 90, 70], front: [120, 40, 160, 56]},
  falls: {key: {at: [196, -110], turn: 0.7}, rear: [-134, 40, -180, -40], front: [140, 40, 176, -50]},
};

const HEAD = {at: [4, -78], turn: 0.04, size: 1.1};
function onHerWay(all, how) {
  const {strikes} = how;
  const {key: place, rear, front} = poseOf(POSES, how);
  const still = strikes ? all.in({at: [-80, 0]}) : all;
  const cut = strikes ? leaning(still, 0.26) : still;
  cut('M-70 20C-120 60 -180 130 -196 226C-120 250 80 250 120 226L70 30Z', RED, {shadow: 10});
  legs(still, {tone: HAIR, shoe: BARK}, how);
  hair(cut.in(HEAD));
  cut('M-60 30C-30 6 50 6 76 30C100 100 110 150 118 206C50 222 -40 222 -96 206C-90 150 -84 90 -60 30Z', GREEN, {shadow: 10}); // prettier-ignore
  key(cut.in(place));
  limb(cut, [-50, 60, ...rear], [52, 48, 44], SLEEVE);
  fist(cut, {at: rear.slice(2), turn: 0.2, skin: SKIN, size: 0.9});
  limb(cut, [60, 60, ...front], [52, 48, 44], SLEEVE);
  fist(cut, {at: front.slice(2), turn: -0.2, skin: SKIN});
  cut(line([-84, 40, 6, 72, 96, 38], 40, 46, 40), '#fff6ec', {shadow: 7});
  face(cut.in(HEAD), how);
}

export const draw = (cut, how) => (how.isEvolved ? onHerWay : atHome)(cut, how);
export default fighter(draw);
