// Seraline, Herald of Dawn: an angel in golden armour, who has raised the sword that cuts the night in two. Evolved, the
// night is her cape, and the sun rises from her hand.
import {bodyOnLegs} from '../acting.mjs';
import {blend, brush, circle, fighter, flat, line, many, star} from '../kit.mjs';
import {fist, leg, palm} from '../limbs.mjs';
import {faceOf} from '../people.mjs';
import {CLOTH, cuffedSleeve as sleeve, featheredWing as wing, GOLD, gown, SHADE} from './lights.mjs';

const SKIN = '#a0603c';
const person = faceOf(SKIN);
const HAIR = '#fbf6ff';
const PALE_GOLD = '#ffe79a';
const VIOLET = '#7a52cc';
const NIGHT = '#2c34a4';

/** Her halo and the hair behind her. */
function behindHead(own) {
  const rays = many(14, (i) => {
    const angle = (i * Math.PI) / 7;
    const at = (far, by) => `${Math.sin(angle + by) * far} ${-20 - Math.cos(angle + by) * far}`;
    return `M${at(130, -0.13)}L${at(i % 2 ? 166 : 194, 0)}L${at(130, 0.13)}Z`;
  });
  own(rays, GOLD, {shadow: 6});
  own(circle(0, -20, 143), '#ffd860', {shadow: 6});
  own(circle(0, -20, 127), '#f3a72e', {shadow: 3});
  own('M-20 -116C70 -130 118 -76 112 10C112 50 124 80 110 116C84 110 66 90 56 60C0 70 -40 110 -76 150C-90 176 -130 180 -156 164C-136 156 -130 144 -134 130C-150 140 -174 138 -186 122C-150 112 -126 84 -118 40C-124 -40 -100 -104 -20 -116Z', HAIR, {shadow: 9}); // prettier-ignore
  own(
    line([-88, 20, -96, 90, -140, 126], 5, 12, 4) +
      line([-64, 50, -72, 110, -112, 152], 5, 12, 4) +
      line([98, 10, 96, 56, 106, 100], 4, 8, 3),
    SHADE,
    flat,
  );
}

function head(own, {isEvolved, isHurt, strikes}) {
  own('M-70 -50C-40 -94 70 -98 90 -50C106 10 92 66 34 96C22 101 8 101 -4 96C-66 76 -86 20 -70 -50Z', SKIN, {shadow: 8});
  const warm = brush(own);
  warm(circle(58, 24, 18, 36), '#ffb060', 16, 0.55);
  warm(circle(20, -58, 46, 16), '#ffb868', 18, 0.4);
  person.cheeks(own, [-32, 36, 74, 32], 14);
  const mood = strikes ? 'laughs' : 'smirks';
  person.mouth(own, {at: [32, 60], size: strikes ? 0.56 : 0.6, kind: mood}, {isHurt});
  person.eyes(
    own,
    {at: [-14, -4, 62, -8], r: [33, 30], iris: '#f0a020', anger: strikes ? 0.7 : isEvolved ? 0 : 0.12, brow: '#fff6ff'},
    {isHurt},
  );
  person.nose(own, [34, 26], [14, 12]);
  own('M-82 56C-112 -30 -96 -110 -20 -124C50 -136 108 -104 98 -22C88 -58 66 -78 30 -88C-22 -80 -66 -40 -82 56Z', HAIR, {shadow: 8}); // prettier-ignore
  own(line([-84, 10, -70, -50, -24, -92], 4, 10, 4), SHADE, flat);
  own(line([-78, -62, -30, -92, 36, -98, 98, -60], 14, 18, 18, 12), GOLD, {shadow: 5});
  own(star(38, -100, 30, 11, 4), '#fffbe0', flat);
}

/** Her long sword. Her hand is at 0, 0, and the blade points up. */
function sword(own) {
  own(line([0, -20, 0, 44], 18, 18), '#7a4433', {shadow: 5});
  own(circle(0, 50, 14), GOLD, {shadow: 5});
  own('M-24 -40L-20 -232L0 -276L20 -232L24 -40Z', '#ffe9ac', {shadow: 9});
  own('M-24 -40L-20 -232L0 -276V-40Z', '#ffedb8', flat);
  own('M0 -40V-276L20 -232L24 -40Z', '#ffbf5a', flat);
  own('M-6 -44L-4 -212L0 -226L4 -212L6 -44Z', '#fffdf0', flat);
  own('M-66 -58C-50 -44 -24 -42 0 -42C24 -42 50 -44 66 -58C74 -32 46 -20 20 -20H-20C-46 -20 -74 -32 -66 -58Z', GOLD, {shadow: 7}); // prettier-ignore
  own('M0 -54L17 -33L0 -12L-17 -33Z', '#3c62ea', {shadow: 4});
}

function armour(own) {
  own(line([4, -20, 4, 16], 44, 50), blend(SKIN, '#4a1230', 0.25), {shadow: 4});
  own('M-56 14C-26 4 34 4 62 14C70 50 60 84 54 112H-50C-58 84 -66 50 -56 14Z', CLOTH, {shadow: 9});
  own('M-60 10C-26 24 34 24 66 10C74 50 66 84 58 112H-52C-60 84 -68 50 -60 10Z', GOLD, {shadow: 7});
  own(star(6, 62, 30, 13, 8), '#fffbe0', {shadow: 4});
  own('M-53 102C-20 114 24 114 57 102L59 124C24 136 -20 136 -55 124Z', VIOLET, {shadow: 6});
  own(circle(4, 121, 14), GOLD, {shadow: 4});
}

/** The night is her cape. */
function cape(own, {hem = 216, sway = 0} = {}) {
  own(`M-50 10C-96 60 ${-130 - sway} 140 ${-150 - sway} ${hem}C-60 ${hem + 20} 60 ${hem + 20} ${146 - sway} ${hem}C130 140 90 60 56 10Z`, NIGHT, {shadow: 9}); // prettier-ignore
  own(star(-108 - sway * 0.7, hem - 32, 18, 7, 4) + star(108 - sway * 0.7, hem - 30, 16, 6, 4), '#fff2a0', flat);
}
function risingSun(own) {
  own(star(0, 0, 62, 42, 12), '#ff9c2c', {shadow: 7});
  own(circle(0, 0, 38), '#ffd24a', {shadow: 4});
  own(circle(6, -8, 20), '#fff3b8', flat);
}

const HEAD = {at: [2, -88], size: 0.8};
const HOSE = {tone: blend(CLOTH, SHADE, 0.5), shoe: GOLD};

/** The sword comes down. Evolved, she carries the sun behind it. */
function striking(cut, how) {
  const own = bodyOnLegs(cut, HOSE, how);
  for (const flip of [-1, 1]) wing(own.in({at: [-flip * 30, 36], flip, turn: 0.1, size: 0.84}));
  if (how.isEvolved) {
    cape(own, {hem: 150, sway: 60});
    sleeve(own, [-48, 34, -108, 50, -146, 4], SHADE);
    risingSun(own.in({at: [-160, -66]}));
    palm(own, {at: [-154, -20], turn: -0.3, skin: SKIN, size: 0.72});
  } else {
    sleeve(own, [-48, 34, -100, 76, -140, 50], SHADE);
    fist(own, {at: [-154, 40], turn: 3.6, skin: SKIN, size: 0.7});
  }
  behindHead(own.in(HEAD));
  gown(own, {hem: 176, wide: 88, sway: 22});
  armour(own);
  head(own.in(HEAD), how);
  sword(own.in({at: [150, 46], turn: 1.3, size: 0.9}));
  sleeve(own, [58, 34, 92, 72, 132, 54]);
  fist(own, {at: [150, 46], turn: -0.2, skin: SKIN, size: 0.74});
}

/** She is pushed back and holds a hand before her. */
function falling(cut, how) {
  const own = bodyOnLegs(cut, HOSE, how);
  for (const flip of [-1, 1]) wing(own.in({at: [-flip * 30, 40], flip, turn: -0.3, size: 0.84}));
  if (how.isEvolved) cape(own, {hem: 190, sway: 10});
  sword(own.in({at: [-150, 70], turn: -0.9, size: 0.7}));
  sleeve(own, [-48, 34, -96, 82, -136, 76], SHADE);
  fist(own, {at: [-150, 70], turn: 3.1, skin: SKIN, size: 0.7});
  behindHead(own.in(HEAD));
  gown(own, {hem: 190, wide: 92, sway: -8});
  armour(own);
  head(own.in(HEAD), how);
  sleeve(own, [58, 34, 108, 66, 142, 24]);
  palm(own, {at: [152, 6], turn: 0.3, skin: SKIN, size: 0.74});
}

/** A spread wing, which points to the left. Its root is at 0, 0. */
function spreadWing(own) {
  const bone = (t) => [-176 * t, -104 * Math.sin(t * 1.9)];
  const row = (count, long, wide, tone) => {
    for (let i = 0; i < count; i++) {
      const t = i / (count - 1); // from the root outwards
      const [x, y] = bone(t);
      const way = -1.9 - 1.72 * t ** 1.15; // down, then to the upper left
      const far = long * (0.5 + 0.5 * t ** 0.8);
      const at = (part, bend) => [x + Math.cos(way + bend) * far * part, y - Math.sin(way + bend) * far * part];
      own(line([x, y, ...at(0.55, -0.07), ...at(1, 0.03)], wide * 0.7, wide, wide * 0.5), blend(tone, SHADE, 0.35 * (1 - t)), {shadow: 6}); // prettier-ignore
    }
  };
  row(9, 256, 46, '#b7abf0');
  row(8, 170, 44, '#d2c8fb');
  row(7, 92, 42, '#e9e2ff');
  own(line([0, 0.25, 0.5, 0.75, 1].flatMap(bone), 24, 36, 40, 38, 28), '#f4f0ff', {shadow: 6});
}

/** Her hair and her gown fly behind her. */
function flyingHair(own) {
  own(star(-4, -26, 148, 118, 16), GOLD, {shadow: 6});
  own(circle(-4, -26, 111), '#ffdf74', {shadow: 3});
  own('M10 -120C80 -120 110 -60 104 10C90 60 40 70 0 74C-40 130 -110 150 -160 126C-190 112 -222 122 -246 146C-244 96 -214 66 -176 66C-200 54 -226 56 -250 70C-236 24 -190 4 -150 10C-120 -10 -110 -110 10 -120Z', HAIR, {shadow: 9}); // prettier-ignore
  own(line([-70, 30, -130, 44, -190, 44], 4, 11, 4) + line([-50, 70, -120, 98, -196, 96], 4, 11, 4), SHADE, flat);
}
function flyingGown(own) {
  own('M-48 100C-62 156 -110 198 -196 208C-180 228 -154 236 -130 230C-114 246 -86 250 -64 240C-42 252 -10 252 12 238C36 242 64 230 80 212C88 174 66 130 52 100Z', CLOTH, {shadow: 10}); // prettier-ignore
  own(
    line([-34, 124, -72, 180, -134, 217], 4, 12, 12) +
      line([-10, 126, -30, 186, -64, 226], 4, 12, 14) +
      line([16, 126, 22, 180, 12, 225], 4, 11, 14),
    SHADE,
    flat,
  );
  own(line([-194, 210, -160, 229, -130, 227, -96, 242, -64, 236, -26, 246, 12, 235, 48, 234, 80, 210], 9, 14, 14, 14, 14, 14, 14, 14, 11), GOLD, {shadow: 4}); // prettier-ignore
}

/** A small hand that comes out of a cuff. */
function mitten(own, place) {
  const put = own.in(place);
  put(circle(0, 0, 21, 24), SKIN, {shadow: 6});
  put(line([-12, 8, 0, -2, 12, -4], 13, 14, 12), blend(SKIN, '#ffffff', 0.12), {shadow: 4});
}

/** A round shield with a sun on it, in front of her arm. */
function shield(own, place) {
  const put = own.in(place);
  put(circle(0, 0, 66), GOLD, {shadow: 10});
  put(circle(0, 0, 54), '#5a3cc0', {shadow: 4});
  put(star(0, 0, 48, 30, 12), '#ffb43a', {shadow: 4});
  put(circle(0, 0, 25), PALE_GOLD, {shadow: 4});
}

/** She has stepped forward, with her shield, and holds the sword up to the sky. */
function standing(cut, how) {
  const ground = cut.in({at: [-14, 34], size: 0.86});
  const own = ground.in({at: [0, -36]});
  const face = {at: [4, -84], size: 0.84, turn: -0.1};
  for (const flip of [-1, 1]) spreadWing(own.in({at: [-flip * 22, 46], flip, turn: flip * 0.36, size: 0.92}));
  if (how.isEvolved) cape(own, {hem: 216, sway: 70});
  sleeve(own, how.isEvolved ? [-46, 34, -98, 96, -156, 104] : [-46, 34, -96, 74, -142, 108], SHADE);
  flyingHair(own.in(face));
  if (how.isEvolved) {
    risingSun(own.in({at: [-186, 50], size: 0.94}));
    mitten(own, {at: [-174, 104], flip: -1});
  }
  leg(ground, [-20, 110, -50, 160, -84, 192], {tone: HOSE.tone, shoe: GOLD, size: 0.78, turn: 0.42});
  leg(ground, [34, 110, 94, 150, 106, 196], {tone: HOSE.tone, shoe: GOLD, size: 0.86});
  flyingGown(own);
  armour(own);
  head(own.in(face), how);
  sword(own.in({at: [180, -72], turn: 0.1, size: 0.84}));
  sleeve(own, [58, 32, 140, 28, 176, -42]);
  mitten(own, {at: [184, -66]});
  if (!how.isEvolved) shield(own, {at: [-128, 92]});
}

export default fighter((cut, how) => {
  if (how.strikes) return striking(cut, how);
  if (how.isHurt) return falling(cut, how);
  return standing(cut, how);
});
