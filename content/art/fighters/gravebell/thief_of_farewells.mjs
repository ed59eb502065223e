// Thief of Farewells: she has a stolen speech bubble under her arm, and reaches for the next. Evolved, she has that, too.
import {onto} from '../../leader_heads/faces.mjs';
import {bodyOnLegs} from '../acting.mjs';
import {blend, fighter, line, many, star} from '../kit.mjs';
import {arm, boot, limb, palm} from '../limbs.mjs';
import {faceOf} from '../people.mjs';

const SKIN = '#ffd0ac';
const person = faceOf(SKIN);
const HAIR = '#34204c';
const COAT = '#8444f0';
const TEAL = '#14d0a8';

const HEART = 'M0 44C-70 -6 -56 -56 -26 -52C-8 -50 0 -34 0 -28C0 -34 8 -50 26 -52C56 -56 70 -6 0 44Z';
/** A speech bubble of torn paper, about 240 wide. Its sign is drawn with a crayon. */
function bubble(own, sign, tone) {
  const paper = 'M-120 0C-120 -36 -92 -66 -58 -74L-40 -70L-14 -78L20 -74L54 -72C92 -62 120 -36 120 -2L114 20C104 50 66 70 30 76L4 72L-24 78L-54 72L-104 108L-92 52C-110 40 -120 20 -120 0Z'; // prettier-ignore
  own(paper, '#f0e4cc', {shadow: 10});
  const paint = onto(own, paper);
  paint(line([-120, 50, -30, 76, 60, 66, 120, 20], 14, 30, 30, 14), '#a87c8c', 0.4, 8);
  paint(line([70, -80, 62, 0, 78, 80], 3, 3), '#a87c8c', 0.5); // a fold
  paint(sign, tone, 0.5);
  const crayon = onto(own, sign);
  crayon(
    many(13, (i) => line([-70 + i * 13, -70, -96 + i * 13, 60], 8, 9)),
    tone,
    0.95,
  );
}

function head(own, {isEvolved, isHurt, strikes}) {
  own('M-90 -60C-130 20 -130 110 -150 170C-100 190 -60 180 -40 150L70 140C110 150 130 130 126 100C100 60 110 -10 96 -60Z', HAIR, {shadow: 8}); // prettier-ignore
  own('M-70 -40C-60 -80 80 -82 92 -40C100 30 70 88 20 108C-30 88 -78 30 -70 -40Z', SKIN, {shadow: 9});
  person.cheeks(own, [-42, 26, 78, 22], 18);
  person.mouth(
    own,
    {at: [24, 58], size: isEvolved ? 0.86 : 0.76, kind: isEvolved || strikes ? 'laughs' : 'smirks'},
    {isHurt},
  );
  person.eyes(
    own,
    {
      at: [-20, -12, 58, -16],
      r: [32, 29],
      lids: isEvolved ? 0 : 0.34,
      skin: SKIN,
      anger: isEvolved ? -0.1 : 0.7,
      brow: HAIR,
    },
    {isHurt},
  );
  person.nose(own, [34, 18], [18, 28]);
  own('M-78 -60C-84 -150 -20 -140 10 -128C50 -146 100 -140 90 -66Z', COAT, {shadow: 7});
  own(line([-80, -66, 6, -82, 92, -72], 26, 28, 26), TEAL, {shadow: 4});
  own('M-146 -30C-90 -80 90 -90 156 -42C140 -14 60 -52 0 -48C-60 -46 -120 -4 -146 -30Z', blend(COAT, '#ffffff', 0.1), {shadow: 8}); // prettier-ignore
}

const coat = (own) => {
  own('M-60 30C-30 10 50 10 70 34C90 90 92 140 84 184H-76C-90 140 -84 80 -60 30Z', COAT, {shadow: 10});
};

const LIGHT = blend(COAT, '#ffffff', 0.14);
const FAR_COAT = blend(COAT, '#1c0848', 0.3);
const heart = (own) => bubble(own, HEART, '#d8304c');
const praise = (own) => bubble(own, star(4, -4, 54, 24, 5), '#e8941c');

/** Hard words: the speech bubble is a club. If she is hurt, it lands on her. */
function acting(cut, how) {
  const own = bodyOnLegs(cut, {tone: HAIR, shoe: TEAL}, how);
  if (how.strikes && how.isEvolved) {
    praise(own.in({at: [230, -150], size: 0.9, turn: -0.2}));
    arm(own, [50, 40, 90, -40, 140, -90], {sleeve: FAR_COAT, skin: SKIN});
  } else arm(own, [-40, 50, -120, 70, -180, 30], {sleeve: FAR_COAT, skin: SKIN, open: true});
  coat(own);
  head(own.in({at: [10, -92]}), how);
  if (how.strikes) {
    heart(own.in({at: [236, 20], size: 1.06, turn: 0.3}));
    arm(own, [-30, 60, 20, 130, 120, 60], {sleeve: LIGHT, skin: SKIN, wide: 50});
    return;
  }
  heart(own.in({at: [-50, -240], size: 0.9, turn: -0.2}));
  arm(own, [50, 60, 140, 60, 170, -20], {sleeve: LIGHT, skin: SKIN, open: true});
}

export default fighter((own, how) => {
  if (how.strikes || how.isHurt) return acting(own, how);
  limb(own, [-40, 160, -100, 170, -110, 200], [50, 46, 38], HAIR);
  boot(own, {at: [-118, 226], tone: TEAL, turn: 0.4});
  limb(own, [30, 160, 70, 180, 64, 210], [50, 46, 40], HAIR);
  boot(own, {at: [62, 240], tone: TEAL});
  if (how.isEvolved) praise(own.in({at: [220, -50], size: 0.96, turn: 0.1}));
  coat(own);
  head(own.in({at: [14, -92], turn: 0.08}), how);
  heart(own.in({at: [-106, 70], turn: -0.2}));
  limb(own, [-30, 50, -50, 130, -80, 140], [50, 48, 42], LIGHT);
  palm(own, {at: [-98, 140], turn: -1.1, skin: SKIN, flip: -1, size: 0.8});
  limb(own, [60, 56, 114, 110, 160, 70], [50, 46, 38], LIGHT);
  palm(own, {at: [178, 46], turn: 0.6, skin: SKIN, size: 1.1, flip: -1});
});
