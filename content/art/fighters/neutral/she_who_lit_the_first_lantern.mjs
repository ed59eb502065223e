// She Who Lit the First Lantern: night has never seen a match before, and steps back. Evolved, she brings the lantern.
import {legs, poseOf, raisedArms} from '../acting.mjs';
import {blend, circle, fighter, line, rect} from '../kit.mjs';
import {arm, limb} from '../limbs.mjs';
import {faceOf} from '../people.mjs';

const SKIN = '#cc8c5c';
const person = faceOf(SKIN);
const CAP = '#f05aa0';
const CLOAK = '#7a3cd0';
const HAIR = '#ffd02c';

function head(own, {isEvolved, strikes, isHurt}) {
  own('M-120 -30C-150 40 -130 110 -170 140C-120 170 -60 150 -40 110L60 100C90 140 130 140 160 120C130 90 150 20 124 -40Z', HAIR, {shadow: 12}); // prettier-ignore
  own('M-92 -10C-96 -90 106 -96 112 -14C116 56 70 94 10 94C-56 94 -92 50 -92 -10Z', SKIN, {shadow: 9});
  person.cheeks(own, [-56, 40, 90, 36], 24);
  person.mouth(
    own,
    {at: [24, 62], size: isEvolved ? 0.9 : 0.7, kind: strikes ? 'roars' : isEvolved ? 'laughs' : 'smirks'},
    {isHurt},
  );
  person.eyes(own, {at: [-30, -2, 64, -8], r: [40, 37], anger: 0.5, brow: '#c8701c', iris: '#8a4ce8'}, {isHurt});
  person.nose(own, [22, 28], [14, 11]);
  own('M-112 70C-130 -40 -90 -118 20 -118C100 -118 136 -60 124 20C110 -30 80 -60 40 -74C-10 -70 -60 -50 -76 0C-84 40 -90 70 -112 70Z', HAIR, {shadow: 9}); // prettier-ignore
  own('M-110 -60C-120 -150 -60 -190 -180 -190C-60 -250 110 -180 120 -70C60 -96 -50 -96 -110 -60Z', CAP, {shadow: 10});
  own(circle(-184, -188, 28), HAIR, {shadow: 7});
}

function match(own) {
  limb(own, [0, 90, 0, -70], [26, 26], '#ffe0b0');
  own('M6 -230C60 -160 90 -100 50 -60C30 -40 -30 -40 -50 -64C-80 -110 -40 -130 -26 -170C-14 -160 0 -190 6 -230Z', '#ff7a1c', {shadow: 12}); // prettier-ignore
  own('M4 -150C34 -110 40 -76 2 -62C-36 -72 -30 -110 4 -150Z', '#fff4a0', {shadow: 4});
}

function lantern(own) {
  limb(own, [-10, 250, -10, -60, 30, -110, 90, -100, 96, -60], [24, 24, 24, 22, 18], '#b8683c');
  const lamp = own.in({at: [96, 20]});
  lamp('M-52 -50H52L62 60H-62Z', '#ffc02c', {shadow: 12});
  lamp('M4 -40C34 -4 40 36 0 46C-40 36 -34 -4 4 -40Z', '#fffbd0', {shadow: 4});
  lamp('M-76 -40C-50 -90 50 -90 76 -40Z', '#a8482c', {shadow: 9});
  lamp(rect(-74, 50, 148, 28, 10), '#a8482c', {shadow: 8});
}

/** Her place, that of the match and of the lantern, and the arm that holds them. */
const POSES = {
  stands: {place: {}, match: {at: [176, 10], turn: 0.16}, lantern: {at: [140, -50], size: 0.84}, front: [66, 80, 110, 110, 150, 80]}, // prettier-ignore
  strikes: {place: {at: [-80, 0], turn: 0.2, size: 0.94}, match: {at: [166, 44], turn: 1.2, size: 1.1}, lantern: {at: [216, -50], turn: 0.36}, front: [66, 80, 120, 90, 156, 46]}, // prettier-ignore
  falls: {place: {}, match: {at: [190, -60], turn: 0.5, size: 0.7}, lantern: {at: [150, -20], turn: 0.3, size: 0.7}},
};

export default fighter((cut, how) => {
  const {isEvolved, strikes, isHurt} = how;
  const arms = {sleeve: CAP, skin: SKIN, wide: 50, size: 1.1};
  const {place, front, ...lights} = poseOf(POSES, how);
  const own = cut.in(place);
  const light = () => (isEvolved ? lantern(own.in(lights.lantern)) : match(own.in(lights.match)));
  if (isHurt) {
    light();
    legs(own.in({at: [40, 20]}), {tone: HAIR, shoe: CAP}, how);
    raisedArms(own, arms);
  } else if (isEvolved || strikes) arm(own, [-60, 70, -120, 80, -140, 20], {...arms, open: true});
  own('M-80 20C-100 110 -150 190 -210 236C-100 246 80 246 140 236C130 170 100 110 80 20Z', CLOAK, {shadow: 12});
  own('M10 50C-10 120 -20 190 -30 240H70C70 180 60 120 50 50Z', blend(HAIR, '#ffffff', 0.3), {shadow: 6});
  own(line([-76, 40, 10, 70, 84, 36], 36, 42, 36), HAIR, {shadow: 7});
  head(own.in({at: [0, -64], size: 0.98}), how);
  if (isHurt) return;
  light();
  arm(own, front, {...arms, holds: strikes ? undefined : 0.1});
});
