// Lanternling: a lantern that can't wait to fight, although it is no taller than a boot. Evolved, it kicks with the boots
// that it has run after all its life.
import {fighter} from '../kit.mjs';
import {blend, boot, cheeks, eyes, fist, limb, mouth, of, rect, ring} from '../parts.mjs';

const METAL = '#c4583a';
const DARK = blend(METAL, '#2a0a40', 0.4);
const GLOVE = '#ffd24a';
const RED = '#e8383c';
const LEATHER = '#8a4a9c';

function lantern(own, {isEvolved, isHurt}) {
  of(own, 'paper');
  own(ring(0, -186, 36, 18), DARK, {shadow: 8, holes: true});
  of(own, 'glow');
  own('M-112 -96H112L128 104H-128Z', '#ff9c24', {shadow: 10});
  own('M20 -98C40 -62 108 -50 104 24C100 84 60 102 0 102C-60 102 -106 80 -104 24C-100 -36 -24 -50 20 -98Z', '#fff3b4', {shadow: 6}); // prettier-ignore
  cheeks(own, [[-66, 46], [82, 42]], 22); // prettier-ignore
  mouth(own, {at: [16, 62], size: 0.74, kind: isEvolved ? 'roars' : 'laughs'}, {isHurt});
  eyes(own, {at: [[-32, -4], [58, -8]], r: [40, 37], anger: 0.7, brow: '#8a2c1c'}, {isHurt}); // prettier-ignore
  of(own, 'paper');
  for (const s of [-1, 1]) own(rect(-10, -100, 20, 206, 8), METAL, {at: [s * 118, 0], turn: -s * 0.07, shadow: 6});
  own('M-152 -84C-116 -134 -50 -162 0 -166C50 -162 116 -134 152 -84C60 -100 -60 -100 -152 -84Z', METAL, {shadow: 12});
  own('M-146 92C-60 106 60 106 146 92L130 134H-130Z', METAL, {shadow: 10});
}

/** The wanderer's boot, which is taller than the lantern's legs. Its sole is at y 0. */
function tallBoot(own) {
  of(own, 'paper');
  own('M-52 -150H44L48 -80C92 -78 124 -50 120 -8H-56C-62 -60 -52 -100 -52 -150Z', LEATHER, {shadow: 12});
  own('M-62 -164C-20 -156 20 -156 54 -164V-126C20 -118 -20 -118 -62 -126Z', '#ffc23c', {shadow: 8});
  own('M-60 -18H124V0C124 8 118 12 110 12H-50C-58 12 -62 6 -60 -18Z', '#2a1430', {shadow: 5});
}

const punch = (own) => {
  limb(own, [110, 50, 150, 70, 184, 30], [36, 34, 32], METAL, 'paper');
  fist(own, {at: [196, 8], turn: -0.5, skin: GLOVE, size: 1.4});
};

export default fighter((cut, how) => {
  if (how.isEvolved) {
    const own = cut.in({at: [-30, -40], turn: -0.2, size: 0.9});
    of(cut, 'cloth');
    cut('M-40 -130C-110 -150 -150 -110 -226 -130C-200 -60 -236 0 -220 80C-180 60 -140 110 -100 120C-60 110 -40 90 -20 80Z', RED, {shadow: 10}); // prettier-ignore
    tallBoot(cut.in({at: [-50, 228]}));
    limb(own, [-110, 30, -170, 40, -186, -10], [36, 34, 32], DARK, 'paper');
    fist(own, {at: [-188, -30], turn: -1.4, skin: GLOVE, size: 1.3});
    lantern(own, how);
    tallBoot(cut.in({at: [214, 96], turn: -1.3}));
    return;
  }
  const own = cut.in({turn: 0.06, at: [-16, -10]});
  limb(cut, [-60, 110, -110, 160, -140, 150], [36, 34, 32], DARK, 'paper');
  boot(cut, {at: [-176, 170], turn: 0.9, tone: RED, size: 1.1});
  limb(cut, [30, 110, 66, 160, 40, 200], [36, 34, 32], DARK, 'paper');
  boot(cut, {at: [36, 240], tone: RED, size: 1.2});
  limb(own, [-120, 40, -166, 40, -170, 0], [36, 34, 32], DARK, 'paper');
  fist(own, {at: [-170, -20], turn: -1.4, skin: GLOVE, size: 1.2});
  lantern(own, how);
  punch(own);
});
