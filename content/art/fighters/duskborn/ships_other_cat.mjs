// Ship's Other Cat: it rides on the captain's head, and gives orders with its claws. He is used to it. Evolved, it is the
// captain.
import {ear, hindPaw, strikingPaw} from '../beasts.mjs';
import {fighter} from '../kit.mjs';
import {blend, boot, brush, circle, eyes, GOLD, limb, line, many, mouth, nose, of, palm, ring, star} from '../parts.mjs'; // prettier-ignore

const flat = {shadow: 0};
const FUR = '#ff9a34';
const DARK = '#c84c1c';
const CREAM = '#fff0d4';
const BLUE = '#2f64d8';
const SKIN = '#e8a078';
const BEARD = '#5a4a68';

function catsHead(own, how) {
  const {isEvolved} = how;
  ear(own, {at: [-74, -62], turn: -0.4, size: 0.9, tone: FUR, lining: '#ff8a9c'});
  ear(own, {at: [76, -64], turn: 0.4, size: 0.9, tone: FUR, lining: '#ff8a9c'});
  own('M4 -98C84 -98 132 -54 134 4C136 66 76 96 4 96C-70 96 -130 66 -128 4C-126 -54 -74 -98 4 -98Z', FUR, {shadow: 11}); // prettier-ignore
  own(line([-22, -97, -12, -62], 26, 10) + line([12, -99, 14, -54], 26, 10) + line([46, -94, 40, -62], 26, 10), DARK, flat); // prettier-ignore
  own(line([-126, 14, -94, 16], 24, 8) + line([-116, 46, -84, 42], 24, 8), DARK, flat);
  own('M-30 44C-24 14 84 12 92 42C98 76 60 84 30 80C-4 84 -36 76 -30 44Z', CREAM, {shadow: 5});
  mouth(own, {at: [32, 56], size: 0.86, kind: isEvolved ? 'laughs' : 'roars'}, how);
  eyes(own, {at: [[-36, -14], [74, -18]], r: [38, 35], look: [0.7, 0], lids: isEvolved ? 0.2 : 0, skin: FUR, anger: 0.9, brow: DARK, iris: '#7ad83c'}, how); // prettier-ignore
  own('M12 20C20 10 46 10 54 20C48 34 38 38 32 38C26 38 18 34 12 20Z', '#f0506c', {shadow: 5});
}

function captain(own) {
  for (const x of [-50, 50]) boot(own, {at: [x, 240], tone: '#6a3a4c', size: 0.9});
  of(own, 'paper');
  own('M-84 110C-40 90 50 90 92 110C120 150 120 180 116 214C50 226 -50 226 -112 214C-116 180 -112 150 -84 110Z', BLUE, {shadow: 10}); // prettier-ignore
  own(
    many(2, (i) => circle(10, 172 + i * 30, 10)),
    GOLD,
    {shadow: 4},
  );
  limb(own, [-86, 136, -150, 140, -160, 80], [46, 42, 38], blend(BLUE, '#ffffff', 0.12));
  palm(own, {at: [-164, 56], turn: -0.2, skin: SKIN, size: 0.76, flip: -1});
  of(own, 'skin');
  own('M-94 0C-90 -70 100 -70 108 0C116 70 80 120 8 122C-66 120 -102 70 -94 0Z', SKIN, {shadow: 9});
  brush(own)(line([74, 26, 92, 54], 7, 5) + line([88, 16, 102, 40], 7, 5), '#d81c3c', 1, 1);
  eyes(own, {at: [[-26, 14], [48, 12]], r: [28, 26], look: [0.1, -0.8], anger: -1, brow: BEARD}); // prettier-ignore
  of(own, 'beard');
  own('M14 56C-20 46 -60 60 -86 44C-84 92 -44 104 14 84C70 104 106 88 106 40C80 60 50 46 14 56Z', BEARD, {shadow: 7});
  nose(own, [14, 46], [25, 20], SKIN);
}

function riding(cut, how) {
  captain(cut);
  of(cut, 'paper');
  cut(line([-90, -40, -150, -50, -176, -110, -160, -170], 50, 46, 42, 34), FUR, {shadow: 8});
  cut('M-120 -20C-130 -110 -60 -140 10 -130C90 -130 130 -80 122 -16C60 -40 -50 -40 -120 -20Z', FUR, {shadow: 10});
  strikingPaw(cut, {at: [-76, -18], turn: 1.3, size: 0.74, tone: FUR, claws: CREAM});
  limb(cut, [70, -60, 120, -50, 146, -80], [56, 50, 42], FUR, 'paper');
  strikingPaw(cut, {at: [158, -88], turn: -0.3, size: 0.96, tone: FUR, claws: CREAM});
  catsHead(cut.in({at: [6, -128], size: 0.78, turn: 0.06}), how);
}

/** The wheel of the ship, which is also a shield. */
function wheel(own) {
  of(own, 'paper');
  own(
    many(4, (i) => line([-Math.cos(i * 0.785) * 124, -Math.sin(i * 0.785) * 124, Math.cos(i * 0.785) * 124, Math.sin(i * 0.785) * 124], 26, 20, 26)), // prettier-ignore
    '#e89a4c',
    {shadow: 8},
  );
  own(ring(0, 0, 94, 64), '#b8622c', {shadow: 7});
  own(circle(0, 0, 27), GOLD, {shadow: 6});
}

function commanding(cut, how) {
  of(cut, 'paper');
  cut(line([-60, 190, -160, 200, -204, 130, -180, 60], 56, 56, 50, 38), FUR, {shadow: 8});
  for (const x of [-50, 50]) hindPaw(cut, {at: [x, 240], tone: FUR});
  of(cut, 'paper');
  cut('M-70 20C-30 0 50 0 80 20C110 90 110 150 100 210C40 226 -40 226 -96 210C-110 150 -100 90 -70 20Z', BLUE, {shadow: 10}); // prettier-ignore
  limb(cut, [-66, 50, -150, 50, -170, -30], [56, 52, 46], blend(BLUE, '#ffffff', 0.12));
  strikingPaw(cut, {at: [-172, -48], turn: -1.8, tone: FUR, claws: CREAM});
  wheel(cut.in({at: [120, 126], turn: 0.2}));
  limb(cut, [76, 50, 130, 40, 150, 80], [56, 52, 46], blend(BLUE, '#ffffff', 0.12));
  cut(circle(152, 88, 34, 31), FUR, {shadow: 7});
  const own = cut.in({at: [0, -76]});
  catsHead(own, how);
  own('M-150 -60C-140 -120 -70 -170 6 -170C90 -170 160 -120 168 -62C110 -88 60 -94 8 -94C-50 -94 -100 -86 -150 -60Z', '#2c3484', {shadow: 10}); // prettier-ignore
  own(star(12, -132, 26, 11, 5), GOLD, {shadow: 4});
}

export default fighter((cut, how) => (how.isEvolved ? commanding : riding)(cut, how));
