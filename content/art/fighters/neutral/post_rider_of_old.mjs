// Post Rider of Old: the letter is late, so the horse must run, and doesn't like it. Evolved, his grandchild, who
// got the letter, rides with them.
import {poseOf} from '../acting.mjs';
import {eyes, mouth} from '../faces.mjs';
import {blend, circle, fighter, flat, line, rect, star} from '../kit.mjs';
import {arm, limb} from '../limbs.mjs';
import {beard} from '../materials.mjs';
import {faceOf} from '../people.mjs';

const HORSE = '#f4a82c';
const DARK = blend(HORSE, '#8a2c3c', 0.45);
const MANE = '#fff2d0';
const MUZZLE = '#ffc8b4';
const BLUE = '#2f6ae0';
const SKIN = '#b87448';
const person = faceOf(SKIN, {hasLashes: false});
const girlsFace = faceOf(SKIN);
const HAIR = '#4a2450';
const RED = '#f0383c';
const WHITE = '#ffffff';
const YELLOW = '#ffe04c';

function letter(own) {
  own(rect(-70, -48, 140, 96, 8), '#fff8e8', {shadow: 10});
  own('M-70 -44L0 16L70 -44Z', '#ffe0a8', {shadow: 6});
  own(circle(0, 10, 32), '#8a4ce0', {shadow: 5});
  own(star(0, 10, 24, 10, 5), WHITE, {shadow: 2});
}

/** A flat cap with a badge and a peak, as postmen wear it. */
function cap(own) {
  own('M-80 -34L-84 -96H90L88 -40C30 -60 -30 -58 -80 -34Z', BLUE, {shadow: 8});
  own('M-102 -104C-90 -140 96 -146 112 -108C100 -84 -84 -80 -102 -104Z', blend(BLUE, '#ffffff', 0.16), {shadow: 7});
  own(rect(-6, -96, 60, 42, 5), YELLOW, {shadow: 5}); // a small letter
  own(line([-4, -92, 24, -72, 52, -92], 6, 6, 6), '#a8602c', flat);
  own('M-50 -44C0 -70 80 -66 122 -24C70 -36 10 -40 -50 -44Z', '#1c2c80', {shadow: 6}); // its peak
}

function oldMan(own, {isHurt}) {
  own('M-74 -40C-74 -80 80 -80 82 -40C86 30 50 60 6 60C-46 60 -80 30 -74 -40Z', SKIN, {shadow: 8});
  beard(own, 'M-82 -14C-110 70 -90 110 -130 140C-30 150 90 120 90 -18C70 30 40 24 10 24C-30 24 -60 20 -82 -14Z', WHITE, [12, 0], 9); // prettier-ignore
  person.mouth(own, {at: [18, 54], size: 0.66, kind: 'roars'}, {isHurt});
  person.eyes(own, {at: [-20, -14, 46, -16], r: [28, 25], anger: 0.7, brow: WHITE}, {isHurt});
  person.nose(own, [18, 10], [24, 18]);
  cap(own);
}

function girl(own, {isHurt}) {
  own('M-82 -30C-102 0 -104 40 -84 52C-30 40 40 40 92 50C106 36 104 0 90 -30Z', HAIR, {shadow: 7});
  own(circle(4, 4, 76, 70), SKIN, {shadow: 9});
  girlsFace.cheeks(own, [-40, 28, 60, 26], 18);
  girlsFace.mouth(own, {at: [18, 40], size: 0.7}, {isHurt});
  girlsFace.eyes(own, {at: [-18, 0, 46, -2], r: [27, 25], anger: 0, brow: HAIR}, {isHurt});
  own(circle(0, -98, 26), YELLOW, {shadow: 6});
  own('M-86 -26C-84 -112 80 -116 90 -30C40 -50 -40 -48 -86 -26Z', RED, {shadow: 8});
  own(line([-82, -26, 2, -48, 88, -30], 28, 32, 28), YELLOW, {shadow: 6});
}

function horseHead(own, {isEvolved, isHurt}) {
  for (const x of [-70, 20]) own(`M${x - 26} -50C${x - 30} -100 ${x - 10} -130 ${x + 10} -136C${x + 34} -110 ${x + 36} -70 ${x + 28} -50Z`, HORSE, {shadow: 8}); // prettier-ignore
  own('M-100 -20C-110 -90 60 -96 76 -30C110 0 150 30 150 80C150 130 90 136 40 130C-30 130 -90 80 -100 -20Z', HORSE, {shadow: 12}); // prettier-ignore
  own('M-10 100C-10 40 60 20 110 30C156 40 166 80 154 110C130 146 20 150 -10 100Z', MUZZLE, {shadow: 8});
  mouth(own, {at: [66, 106], size: 0.76, turn: 0.1, kind: isEvolved ? 'laughs' : 'grits'}, {isHurt});
  own(circle(66, 56, 9, 13), '#8a2448', {shadow: 0});
  own(circle(124, 58, 9, 13), '#8a2448', {shadow: 0});
  eyes(
    own,
    {kind: 'dark', iris: '#8a5a34', at: [-36, -16, 46, -24], r: [44, 40], anger: isEvolved ? null : -0.9, brow: DARK},
    {isHurt},
  );
  own('M-130 40C-150 -40 -90 -120 10 -110C40 -100 50 -80 40 -60C-20 -90 -70 -50 -90 0Z', MANE, {shadow: 9});
}

const leg = (own, points, tone) => {
  limb(own, points, [60, 48, 40], tone);
  own(circle(...points.slice(-2), 34, 26), '#4a2040', {shadow: 7});
};

/**
 * Their place, the legs from the farthest to the nearest, and the letter. The horse leaps, or strikes with its hooves.
 */
const POSES = {
  stands: {far: [[-90, 130, -130, 170, -160, 190], [40, 130, 110, 180, 150, 196]], near: [[-90, 150, -80, 190, -90, 212], [20, 150, 50, 190, 50, 212]]}, // prettier-ignore
  strikes: {place: {at: [-40, 0], turn: 0.16}, far: [[-90, 130, -170, 140, -210, 110], [60, 130, 150, 130, 220, 100]], near: [[-90, 150, -150, 190, -200, 180], [40, 150, 130, 180, 210, 160]]}, // prettier-ignore
  falls: {place: {size: 0.94}, far: [[-90, 130, -30, 190, 20, 220], [60, 100, 180, 80, 220, 10]], near: [[-60, 150, 30, 200, 90, 210], [40, 150, 150, 170, 210, 120]]}, // prettier-ignore
  evolved: {
    strikes: {place: {at: [-36, 10], turn: -0.3, size: 0.94}, far: [[-90, 130, -120, 180, -110, 220], [60, 130, 160, 150, 230, 130]], near: [[-90, 150, -50, 190, -50, 236], [40, 150, 130, 190, 220, 210]]}, // prettier-ignore
  },
};

export default fighter((all, how) => {
  const {isEvolved, strikes} = how;
  const {place = {}, far, near} = poseOf(POSES, how);
  const cut = all.in(place);
  cut(line([-130, 90, -190, 70, -220, 120, -210, 180], 30, 56, 56, 12), MANE, {shadow: 9});
  for (const points of far) leg(cut, points, DARK);
  cut('M-150 100C-150 30 -60 20 30 30C100 40 100 160 40 176C-40 190 -150 180 -150 100Z', HORSE, {shadow: 12});
  for (const points of near) leg(cut, points, HORSE);
  cut('M-130 110C-130 20 -110 -30 -70 -40C-10 -40 10 20 10 90C-30 120 -90 126 -130 110Z', BLUE, {shadow: 10});
  oldMan(cut.in({at: isEvolved ? [-118, -120] : [-70, -130], size: isEvolved ? 0.9 : 1}), how);
  const his = {sleeve: blend(BLUE, '#ffffff', 0.14), skin: SKIN};
  if (isEvolved) arm(cut, [-116, -20, -216, -50, -184, -160], {...his, open: true, flip: -1}); // he holds his cap
  const girls = {sleeve: RED, skin: SKIN, wide: 40, size: 0.8};
  if (isEvolved) {
    letter(cut.in(strikes ? {at: [226, -110], turn: 0.6} : {at: [196, -176], turn: 0.2}));
    arm(cut, strikes ? [70, -70, 130, -60, 180, -90] : [70, -70, 130, -60, 160, -116], girls);
    cut('M-6 -100C20 -120 60 -120 84 -100C104 -50 110 0 110 60H-30C-30 0 -26 -50 -6 -100Z', RED, {shadow: 9});
    girl(cut.in({at: [46, -164], size: 0.9}), how);
  }
  horseHead(cut.in(isEvolved ? {at: [124, 66], size: 0.9} : {at: [90, 40]}), how);
  if (isEvolved) {
    arm(cut, [0, -70, -24, -10, 24, 10], girls);
    return arm(cut, [-84, 0, -70, 64, 0, 60], his); // he holds her and the horse
  }
  letter(cut.in(strikes ? {at: [210, -110], turn: 0.4, size: 1.3} : {at: [130, -180], turn: 0.2}));
  arm(cut, strikes ? [-20, -10, 50, -60, 120, -90] : [-20, -10, 50, -40, 84, -130], {sleeve: BLUE, skin: SKIN});
});
