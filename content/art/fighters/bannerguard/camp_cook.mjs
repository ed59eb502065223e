// Camp Cook: the opponent has to taste her soup. Evolved, they get the whole pot, with the recruit who sits in it.
import {legs, raisedArms} from '../acting.mjs';
import {blend, circle, fighter, line, many} from '../kit.mjs';
import {fist, limb} from '../limbs.mjs';
import {faceOf} from '../people.mjs';

const SKIN = '#c87c4e';
const person = faceOf(SKIN);
const HAIR = '#6a3224';
const GREEN = '#1fa45c';
const RED = '#e2303c';
const WHITE = '#fffaf0';
const IRON = '#5a5aa8';
const SOUP = '#ffb02e';

const braid = (own, x, by) => {
  own(
    many(4, (i) => circle(x + by * i, 34 + i * 32, 27 - i)),
    HAIR,
    {shadow: 7},
  );
  own(circle(x + by * 4, 158, 18, 22), RED, {shadow: 5});
};

function head(own, {isEvolved, isHurt}) {
  braid(own, -92, -8);
  own('M-86 -30C-50 -76 74 -80 96 -34C112 20 100 84 24 92C-46 92 -100 40 -86 -30Z', SKIN, {shadow: 9});
  person.cheeks(own, [-50, 38, 90, 34]);
  person.mouth(own, {at: [26, 60], size: 0.84, kind: 'laughs'}, {isHurt});
  person.eyes(own, {at: [-22, -8, 64, -12], r: [38, 35], anger: isEvolved ? 0.8 : -0.2, brow: HAIR}, {isHurt});
  person.nose(own, [28, 24], [20, 15]);
  own('M-92 -64C-170 -100 -140 -190 -66 -172C-40 -216 50 -216 72 -174C146 -190 172 -104 98 -64Z', WHITE, {shadow: 10});
  own(line([-90, -58, 4, -76, 98, -60], 36, 40, 36), RED, {shadow: 7});
}

/** A ladle full of soup. spills: the soup flies out of it */
function ladle(own, spills) {
  own(line([-50, 40, 60, -20, 130, -10], 17, 17, 17), '#c4c8ee', {shadow: 6});
  own('M84 -14H196C196 40 170 56 140 56C108 56 84 36 84 -14Z', '#c4c8ee', {shadow: 8});
  own(spills ? 'M86 -10C60 -50 40 -110 76 -124C100 -130 104 -100 112 -100C120 -100 104 -164 136 -170C166 -172 156 -120 166 -116C176 -114 186 -150 212 -136C240 -116 214 -50 194 -10Z' : circle(140, -14, 56, 20), SOUP, {shadow: 4}); // prettier-ignore
}

const HEAP = 'M-88 -40C-90 -70 -66 -84 -48 -74C-40 -104 6 -108 18 -82C40 -98 90 -84 88 -40Z';
const SPLASH =
  'M-80 -40C-120 -110 -90 -170 -60 -160C-40 -150 -46 -110 -30 -112C-14 -116 -30 -200 6 -204C40 -204 26 -124 40 -118C56 -112 56 -168 84 -164C116 -150 110 -90 80 -40Z';

/** A pot. inside: draws what looks out of it */
function pot(own, inside) {
  own(circle(0, -44, 106, 32), '#3a3070', {shadow: 8});
  inside(own);
  own('M-106 -44C-70 -10 70 -10 106 -44C120 50 70 84 0 84C-70 84 -120 50 -106 -44Z', IRON, {shadow: 10});
  own(line([-100, -38, 0, -6, 100, -38], 20, 24, 20), SOUP, {shadow: 6});
  own(line([60, -20, 66, 24], 24, 22), SOUP, {shadow: 3});
}

const dress = (own) => {
  own('M-78 20C-40 0 50 0 80 20C100 90 116 150 110 200C40 214 -50 214 -108 200C-112 150 -100 80 -78 20Z', GREEN, {shadow: 11}); // prettier-ignore
  own('M-30 40C0 30 50 30 72 40C90 90 96 140 92 186C50 196 0 196 -44 190C-44 140 -40 80 -30 40Z', WHITE, {shadow: 6});
};

const SHOE = '#a84a38';

/** She offers a ladle of soup, or pours it over the opponent. */
function serves(own, how) {
  const {strikes} = how;
  legs(own, {tone: GREEN, shoe: SHOE, lean: 0.3}, how);
  dress(own);
  head(own.in({at: [0, -86], turn: 0.03}), how);
  limb(own, [-70, 54, -130, 90, -90, 130], [54, 48, 42], blend(GREEN, '#1c0c40', 0.1));
  fist(own, {at: [-74, 134], turn: 0.2, skin: SKIN, size: 0.95});
  const hand = strikes ? [176, -10] : [150, 60];
  limb(own, [70, 54, 116, strikes ? 50 : 86, ...hand], [54, 48, 42], blend(GREEN, '#ffffff', 0.12));
  ladle(own.in(strikes ? {at: [190, -40], turn: 0.95, size: 1.15} : {at: [130, 34], turn: -0.1}), strikes);
  fist(own, {at: [hand[0] + 8, hand[1] - 8], turn: -0.5, skin: SKIN, size: 0.95});
}

/** Evolved, she lifts the pot above her head, or empties it over the opponent. */
function servesWholePot(own, how) {
  const {strikes} = how;
  legs(own, {tone: GREEN, shoe: SHOE, lean: 0.3}, how);
  dress(own.in({at: [0, 48], size: 0.8}));
  const hands = strikes ? [[116, -130], [176, 76]] : [[-110, -102], [118, -96]]; // prettier-ignore
  limb(own, [-60, 80, ...(strikes ? [20, -130] : [-150, 40]), ...hands[0]], [52, 46, 38], GREEN);
  limb(own, [60, 80, ...(strikes ? [110, 110] : [158, 40]), ...hands[1]], [52, 46, 38], blend(GREEN, '#ffffff', 0.12));
  head(own.in({at: [0, 6], size: 0.94}), how);
  pot(own.in(strikes ? {at: [176, -40], turn: 1.5, size: 0.94} : {at: [8, -168], turn: 0.1, size: 0.9}), (put) =>
    put(strikes ? SPLASH : HEAP, SOUP, {shadow: 6}),
  );
  hands.forEach(([x, y], i) => fist(own, {at: [x + (i ? -2 : 6), y - 20], turn: i ? -1.9 : -1.2, skin: SKIN}));
}

function falls(own, how) {
  raisedArms(own, {sleeve: GREEN, skin: SKIN});
  legs(own, {tone: GREEN, shoe: SHOE}, how);
  dress(own);
  head(own.in({at: [0, -86], turn: 0.03}), how);
  pot(own.in({at: [0, -206], turn: 2.8, size: 0.84}), () => {}); // it is on her head
}

export default fighter((cut, how) => {
  const {isEvolved, strikes, isHurt} = how;
  const own = cut.in(strikes ? {turn: 0.3, at: [-90, 0]} : {turn: isEvolved ? 0 : 0.06, at: [-20, 0]});
  (isHurt ? falls : isEvolved ? servesWholePot : serves)(own, how);
});
