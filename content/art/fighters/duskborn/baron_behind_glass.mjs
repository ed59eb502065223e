// Baron Behind Glass: whatever his opponent does, it will see itself in his mirror. Evolved, he has come through it.
import {leaning, legs, raisedArms} from '../acting.mjs';
import {blend, circle, fighter, flat, GOLD, line, many, ring} from '../kit.mjs';
import {arm, boot, fist, limb, palm} from '../limbs.mjs';
import {faceOf} from '../people.mjs';

const SKIN = '#f4dcec';
const person = faceOf(SKIN, {hasLashes: false});
const HAIR = '#3a2458';
const RED = '#d8285c';
const GLASS = '#a8e8ff';
const WHITE = '#fffaf4';

function head(own, how) {
  const isAwake = how.isEvolved || how.strikes;
  own('M-90 -50C-130 30 -130 100 -150 130C-90 140 -60 120 -40 90L60 90C80 120 110 140 160 126C130 90 130 30 104 -50Z', HAIR, {shadow: 9}); // prettier-ignore
  own('M-76 -50C-50 -96 70 -96 92 -50C104 20 70 90 14 106C-50 90 -90 20 -76 -50Z', SKIN, {shadow: 9});
  person.mouth(own, {at: [22, 72], size: isAwake ? 0.76 : 0.4, kind: isAwake ? 'roars' : 'grits'}, how);
  person.eyes(
    own,
    {
      at: [-24, -10, 56, -14],
      r: [30, 28],
      look: [0.8, 0.2],
      lids: isAwake ? 0 : 0.5,
      skin: '#c88ac8',
      anger: isAwake ? 0.9 : 0,
      brow: HAIR,
      iris: '#f0284c',
    },
    how,
  );
  own(ring(56, -14, 44, 35), GOLD, {shadow: 5});
  person.nose(own, [20, 20], [18, 14]);
  own('M20 40C0 40 -30 50 -56 30C-54 56 -20 66 20 54C60 66 90 54 96 26C70 48 40 40 20 40Z', HAIR, {shadow: 5});
  own('M-92 -10C-110 -90 -50 -124 10 -124C80 -124 120 -84 106 -14C90 -60 60 -84 14 -50C-30 -84 -70 -60 -92 -10Z', HAIR, {shadow: 7}); // prettier-ignore
}

function mirror(own) {
  own(line([0, 80, 0, 190], 26, 30), GOLD, {shadow: 7});
  own(circle(0, -10, 90, 116), GOLD, {shadow: 9});
  own(circle(0, -10, 70, 95), GLASS, {shadow: 3});
  own('M-40 30L20 -80L44 -70L-24 54Z', WHITE, flat);
}

/** The frame that he bursts out of, and its splinters. */
function brokenGlass(own) {
  own(
    many(9, (i) => {
      const at = (a, r) => `${Math.cos(a) * r} ${Math.sin(a) * r}`;
      const a = i * 0.52 - 3.65;
      return `M${at(a - 0.24, 140)}L${at(a, i % 2 ? 228 : 206)}L${at(a + 0.24, 140)}Z`;
    }),
    GLASS,
    {shadow: 8},
  );
  own(circle(0, 0, 168, 162), GOLD, {shadow: 9});
  own(circle(0, 0, 138, 133), '#5a2a7c', {shadow: 3});
}

const SLEEVE = blend(RED, '#ffffff', 0.12);

function coat(own) {
  own('M-66 30C-30 10 50 10 74 30C100 90 100 150 94 200C30 214 -40 214 -90 200C-100 150 -90 90 -66 30Z', RED, {
    shadow: 10,
  });
  own('M-10 30C-14 90 0 140 16 170C40 140 54 90 50 30Z', WHITE, {shadow: 5});
}
function headAndBow(own, turn, how) {
  head(own.in({at: [0, -72], turn}), how);
  own('M20 44L-24 20V68ZM20 44L64 20V68Z', HAIR, {shadow: 5});
}

function standing(cut, how) {
  const {isEvolved} = how;
  const own = cut.in({at: [isEvolved ? 0 : -50, 0]});
  if (isEvolved) brokenGlass(own.in({at: [0, 40]}));
  for (const x of [-40, 44]) {
    limb(own, [x, 170, x, 216], [52, 46], HAIR);
    boot(own, {at: [x, 240], tone: '#5a3a6c'});
  }
  coat(own);
  if (isEvolved) {
    limb(own, [-60, 60, -140, 60, -180, -20], [50, 48, 42], SLEEVE);
    palm(own, {at: [-188, -46], turn: -0.3, skin: WHITE, flip: -1});
    limb(own, [66, 60, 140, 60, 176, -10], [50, 48, 42], SLEEVE);
    palm(own, {at: [188, -34], turn: 0.4, skin: WHITE});
  } else {
    limb(own, [-58, 62, -120, 110, -70, 150], [50, 48, 42], SLEEVE);
    fist(own, {at: [-60, 154], turn: 0.2, skin: WHITE, size: 0.84});
    mirror(own.in({at: [190, 0], turn: 0.06}));
    limb(own, [66, 64, 110, 140, 166, 140], [50, 48, 42], SLEEVE);
    fist(own, {at: [184, 140], turn: -0.2, skin: WHITE, size: 0.9});
  }
  headAndBow(own, isEvolved ? 0.04 : -0.08, how);
}
/** He knocks with the mirror, or leaps out of it. */
function striking(cut, how) {
  const {isEvolved} = how;
  const still = cut.in({at: [-80, 0]});
  if (isEvolved) brokenGlass(still.in({at: [-50, 50], size: 0.94}));
  legs(still, {tone: HAIR, shoe: '#5a3a6c'}, how);
  const own = leaning(still, 0.34);
  const arms = {sleeve: SLEEVE, skin: WHITE, open: true};
  if (!isEvolved) raisedArms(own, arms, [-1]);
  coat(own);
  headAndBow(own, -0.16, how);
  if (isEvolved) {
    arm(own, [-40, 70, 60, 116, 180, 110], {...arms, size: 1.3, flip: -1});
    arm(own, [66, 60, 140, 30, 206, -10], {...arms, size: 1.3});
  } else {
    mirror(own.in({at: [270, 10], turn: 1.2, size: 1.1}));
    limb(own, [66, 64, 110, 80, 130, 60], [50, 48, 42], SLEEVE);
    fist(own, {at: [136, 58], skin: WHITE});
  }
}
function falling(cut, how) {
  if (how.isEvolved)
    brokenGlass(cut.in({at: [0, 60], size: 1.06})); // back to where he came from
  else mirror(cut.in({at: [226, -90], turn: 0.7, size: 0.9}));
  legs(cut, {tone: HAIR, shoe: '#5a3a6c'}, how);
  coat(cut);
  raisedArms(cut, {sleeve: SLEEVE, skin: WHITE});
  headAndBow(cut, -0.1, how);
}

export default fighter((cut, how) => (how.isHurt ? falling : how.strikes ? striking : standing)(cut, how));
