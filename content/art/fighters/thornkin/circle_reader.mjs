// Circle Reader: through her ring of moss, she has a close look at what will happen to her opponent. Evolved, the ring
// is golden, and she sees everything. Whatever she puts through a ring is as large as it looks there.
import {flyingArms, leaning, legs} from '../acting.mjs';
import {blend, circle, fighter, flat, GOLD, line, many, of, ring, star} from '../kit.mjs';
import {boot, fist, limb, pointingHand} from '../limbs.mjs';
import {faceOf} from '../people.mjs';

const SKIN = '#86523a';
const person = faceOf(SKIN);
const HAIR = '#f4f2ff';
const BLUE = '#3458d8';
const SLEEVE = blend(BLUE, '#ffffff', 0.14);
const MOSS = '#4cc83c';

const aura = (own, place) => {
  of(own, 'glow');
  own(ring(0, 0, 130, 106), '#ffd83c', {shadow: 8, ...place});
};
/** What is in it looks larger. */
function mossyRing(own, inside = SKIN) {
  of(own, 'paper');
  own(
    many(14, (i) => circle(Math.cos(i * 0.449) * 76, Math.sin(i * 0.449) * 76, 21)),
    MOSS,
    {shadow: 7},
  );
  own(circle(0, 0, 72), inside, flat);
}

const goldenRing = (own) => {
  aura(own, {size: 0.8});
  own(circle(0, 0, 84), SKIN, flat);
};

function head(own, how) {
  const {isEvolved, strikes, isHurt} = how;
  const isReading = !strikes && !isHurt;
  of(own, 'hair');
  own('M-104 -40C-130 20 -126 80 -100 104C-70 112 -50 100 -40 80L60 80C80 104 110 106 122 92C136 50 130 0 110 -40Z', HAIR, {shadow: 10}); // prettier-ignore
  of(own, 'skin');
  own('M-80 -40C-60 -80 70 -84 96 -40C112 20 90 84 14 94C-66 84 -96 20 -80 -40Z', SKIN, {shadow: 9});
  person.cheeks(own, [-50, 36, 70, 56]);
  person.mouth(
    own,
    {at: [8, 64], size: isEvolved ? 0.72 : 0.6, kind: isEvolved ? 'laughs' : strikes ? 'roars' : 'smirks'},
    how,
  );
  of(own, 'hair');
  own('M-104 30C-120 -50 -80 -108 0 -112C80 -112 124 -60 112 4C104 -30 84 -50 50 -56C20 -36 -30 -36 -66 -30C-84 -14 -86 20 -104 30Z', HAIR, {shadow: 6}); // prettier-ignore
  bun(own);
  if (isReading) (isEvolved ? goldenRing : mossyRing)(own.in({at: [122, -10]}));
  person.eyes(
    own,
    {
      at: isReading ? [-22, -8, 122, -10] : [-34, -4, 56, -8],
      r: isReading ? [31, 41] : [36, 34],
      look: [0.7, 0.1],
      anger: isReading ? null : 0.5,
      brow: '#e8e4ff',
      iris: '#3aa0e8',
    },
    how,
  );
  person.nose(own, [isReading ? 16 : 4, 26], [17, 14]);
}
/** Her hair is tied up with a ribbon, and a star is pinned to it. */
function bun(own) {
  of(own, 'hair');
  own(circle(-34, -150, 66, 58), HAIR, {shadow: 9});
  of(own, 'paper');
  own(line([-84, -104, -30, -114, 30, -112], 22, 28, 22), BLUE, {shadow: 6});
  own(star(-56, -64, 38, 15, 4), GOLD, {shadow: 5});
}

function robe(own) {
  of(own, 'paper');
  own('M-60 30C-30 10 50 10 70 30C100 100 116 160 118 212C50 228 -60 228 -126 212C-110 150 -90 90 -60 30Z', BLUE, {shadow: 10}); // prettier-ignore
  own(line([-52, 40, 8, 90, 66, 40], 20, 24, 20), GOLD, {shadow: 5});
  own(line([-112, 200, 0, 212, 106, 200], 18, 20, 18), GOLD, flat);
}

function reading(cut, how) {
  const {isEvolved} = how;
  for (const x of [-46, 40]) boot(cut, {at: [x, 240], tone: GOLD});
  robe(cut.in({size: 0.88}));
  limb(cut, [-46, 56, -120, 100, -90, 150], [50, 50, 50], SLEEVE);
  fist(cut, {at: [-82, 160], turn: 0.4, skin: SKIN, size: 0.9});
  head(cut.in({at: [-20, -50], turn: 0.05}), how);
  limb(cut, [52, 60, 130, 110, isEvolved ? 150 : 122, 60], [50, 50, 46], SLEEVE);
  if (isEvolved) pointingHand(cut, {at: [168, 60], turn: -0.2, skin: SKIN});
  else fist(cut, {at: [108, 42], turn: -1.4, skin: SKIN, size: 0.9});
}
function punching(cut, how) {
  legs(cut, {tone: BLUE, shoe: GOLD}, how);
  const own = leaning(cut.in({at: [-70, 0]}), 0.24);
  flyingArms(own, {sleeve: SLEEVE, skin: SKIN}, [-1]);
  robe(own);
  head(own.in({at: [-20, -50], turn: -0.04}), how);
  limb(own, [52, 60, 120, 70, 180, 40], [50, 50, 46], SLEEVE);
  if (how.isEvolved) aura(own, {at: [200, 40], size: 0.84});
  else mossyRing(own.in({at: [200, 40]}));
  fist(own, {at: [240, 40], skin: SKIN, size: 2});
}
function falling(cut, how) {
  legs(cut, {tone: BLUE, shoe: GOLD}, how);
  if (how.isEvolved) aura(cut, {at: [206, -70], size: 0.74});
  else mossyRing(cut.in({at: [206, -70]}), '#d8f4ff');
  flyingArms(cut, {sleeve: SLEEVE, skin: SKIN});
  robe(cut);
  head(cut.in({at: [-20, -50], turn: -0.1}), how);
}

export default fighter((cut, how) => (how.isHurt ? falling : how.strikes ? punching : reading)(cut, how));
