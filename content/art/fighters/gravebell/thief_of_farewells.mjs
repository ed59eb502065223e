// Thief of Farewells: she has a stolen speech bubble under her arm, and reaches for the next. Evolved, she has that, too.
import {onto} from '../../leader_heads/faces.mjs';
import {bodyOnLegs} from '../acting.mjs';
import {blend, brush, circle, fighter, flat, line, many, star} from '../kit.mjs';
import {arm, boot, limb, palm} from '../limbs.mjs';
import {faceOf} from '../people.mjs';

const SKIN = '#ffd0ac';
const person = faceOf(SKIN);
const HAIR = '#34204c';
const COAT = '#8444f0';
const TEAL = '#14d0a8';

const HEART = 'M0 44C-70 -6 -56 -56 -26 -52C-8 -50 0 -34 0 -28C0 -34 8 -50 26 -52C56 -56 70 -6 0 44Z';
/** A speech bubble, about 240 wide, with a thick edge and a long tip. Its sign is drawn with a crayon. */
function bubble(own, sign, tone) {
  const paper = 'M-104 -4C-104 -88 104 -88 104 -4C104 54 34 72 -26 66L-98 116L-72 50C-92 38 -104 20 -104 -4Z';
  own('M-120 -4C-120 -108 120 -108 120 -4C120 66 42 90 -22 82L-130 148L-92 58C-110 44 -120 22 -120 -4Z', '#2c3c9c', {shadow: 8}); // prettier-ignore
  own(paper, '#ffffff', flat);
  const paint = onto(own, paper);
  paint(sign, tone, 0.5);
  const crayon = onto(own, sign);
  crayon(
    many(13, (i) => line([-70 + i * 13, -70, -96 + i * 13, 60], 8, 9)),
    tone,
    0.95,
  );
}

function head(own, {isEvolved, isHurt, strikes}) {
  own(line([8, 60, 4, 120], 54, 60), SKIN, {shadow: 6}); // the neck
  // two long tails, which leave her chin free
  for (const side of [-1, 1]) {
    const tail = own.in({at: [8 + side * 88, 0], flip: side});
    tail('M-34 -60C40 -50 62 10 54 70C50 110 62 130 74 160C36 164 6 150 -8 120C-18 80 -10 50 -20 20Z', HAIR, {
      shadow: 8,
    });
    for (const x of [0, 18]) brush(tail)(line([x - 6, -10, x + 10, 50, x + 14, 120], 3, 7, 3), '#8c64c4', 3, 0.7);
  }
  own('M-80 -36C-70 -84 90 -86 102 -36C116 40 76 92 12 92C-52 92 -94 40 -80 -36Z', SKIN, {shadow: 9});
  person.cheeks(own, [-42, 26, 78, 22], 18);
  person.mouth(own, {at: [24, 58], size: isEvolved || strikes ? 0.8 : 0.66, kind: 'laughs'}, {isHurt});
  person.eyes(own, {at: [-26, -10, 58, -14], r: [35, 32], anger: strikes ? 0.2 : -0.3, brow: HAIR}, {isHurt});
  person.nose(own, [20, 20], [15, 12]);
  own('M-88 -30C-70 -70 90 -76 106 -36C84 -34 70 -44 56 -56C50 -40 30 -38 16 -52C0 -34 -30 -34 -40 -46C-56 -30 -70 -20 -88 -8Z', HAIR, {shadow: 5}); // prettier-ignore
  // a woollen cap
  own(circle(6, -164, 30), '#fff4e4', {shadow: 6});
  own('M-94 -44C-96 -176 108 -180 112 -48C60 -74 -40 -72 -94 -44Z', COAT, {shadow: 8});
  own(line([-92, -46, 8, -74, 112, -50], 34, 38, 34), TEAL, {shadow: 6});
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
    praise(own.in({at: [236, -160], size: 0.9, turn: -0.2, flip: -1}));
    arm(own, [50, 40, 90, -40, 140, -90], {sleeve: FAR_COAT, skin: SKIN});
  } else arm(own, [-40, 50, -120, 70, -180, 30], {sleeve: FAR_COAT, skin: SKIN, open: true});
  coat(own);
  head(own.in({at: [10, -92]}), how);
  if (how.strikes) {
    heart(own.in({at: [236, 20], size: 1.06, turn: -0.1, flip: -1}));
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
