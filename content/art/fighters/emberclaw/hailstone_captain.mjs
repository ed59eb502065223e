// Hailstone Captain: he shuts one eye and aims at a hat. Evolved, he wears all the hats that he has shot.
import {fighter} from '../kit.mjs';
import {blend, boot, circle, eyes, fist, GOLD, lay, limb, line, many, mouth, nose, polygon, xy} from '../more_parts.mjs'; // prettier-ignore

const SKIN = '#9a5c3c';
const WHITE = '#ffffff';
const BLUE = '#2a64e8';
const ICE = '#8ae8ff';
const HATS = ['#f03a4a', '#ffc22a', '#2ab86a'];

const hail = (own) => {
  lay(own, 'paper', polygon(xy([-46, -20, -14, -50, 34, -44, 52, -4, 30, 42, -20, 48, -50, 18])), ICE, 9);
  lay(own, undefined, polygon(xy([-14, -50, 34, -44, 10, -8, -46, -20])), WHITE, 0);
};

function furHat(own) {
  hail(own.in({at: [0, -152], size: 0.9}));
  lay(own, 'paper', 'M-86 -70C-90 -140 90 -140 92 -70Z', BLUE, 10);
  lay(
    own,
    'skin',
    many(6, (i) => circle(-90 + i * 37, -58 - 16 * Math.sin((i * Math.PI) / 5), 32)),
    WHITE,
  );
}
function hats(own) {
  HATS.forEach((tone, i) => {
    const hat = own.in({at: [6 - i * 8, -58 - i * 58], turn: i % 2 ? -0.12 : 0.08, size: 1 - i * 0.1});
    lay(hat, 'paper', 'M-74 0C-80 -90 80 -90 78 0Z', tone, 9);
    lay(hat, 'paper', line([-116, 4, 0, -10, 120, 4], 20, 30, 20), blend(tone, '#3a0c50', 0.25), 7);
  });
}

function head(own, how) {
  const {isEvolved} = how;
  lay(own, 'skin', circle(0, 0, 94, 88), SKIN, 9);
  lay(own, 'beard', 'M-96 -10C-90 24 -50 28 -20 30C20 24 70 30 98 -14C116 60 90 130 10 150C-70 140 -110 70 -96 -10Z', WHITE, 9); // prettier-ignore
  mouth(own, {at: [28, 70], size: isEvolved ? 0.95 : 0.66, turn: -0.06, kind: isEvolved ? 'laughs' : 'grits'}, how);
  lay(own, 'beard', 'M24 28C0 14 -40 24 -62 52C-30 62 0 56 24 46C50 58 90 52 114 32C90 18 50 18 24 28Z', WHITE, 6);
  if (isEvolved)
    eyes(own, {at: [[-22, -16], [60, -20]], r: [32, 30], anger: 0.2, brow: WHITE}, how); // prettier-ignore
  else {
    eyes(own, {at: [[-26, -12]], r: [28], anger: null}, {isHurt: true}); // shut for aiming
    eyes(own, {at: [[58, -18]], r: [36], anger: -0.6, brow: WHITE, look: [0.6, 0.1]}, how); // prettier-ignore
  }
  nose(own, [26, 18], [25, 20], SKIN);
  if (isEvolved) hats(own);
  else furHat(own);
}

function coat(own) {
  boot(own, {at: [-58, 240], tone: '#4a2c6a'});
  boot(own, {at: [48, 240], tone: '#5c3a80'});
  lay(own, 'paper', 'M-66 30H70C96 90 106 160 106 206C40 220 -50 220 -112 206C-110 160 -96 90 -66 30Z', BLUE, 12);
  lay(own, 'paper', circle(14, 140, 13) + circle(16, 184, 13), GOLD, 4);
}
/** Its fork is at the top. */
function sling(own) {
  lay(own, 'paper', line([0, 90, 0, 10, -46, -40, -50, -92], 30, 30, 26, 22) + line([0, 20, 46, -40, 50, -92], 28, 26, 22), '#d8783c', 10); // prettier-ignore
}

function aims(own, how) {
  const he = own.in({at: [-50, 0]});
  coat(he);
  limb(he, [50, 84, 120, 90, 190, 60], [52, 48, 42], blend(BLUE, '#140c50', 0.3));
  head(he.in({at: [0, -34], size: 0.98}), how);
  sling(own.in({at: [190, 40], turn: 0.1}));
  lay(own, 'paper', line([150, -48, 40, 76], 12, 12) + line([250, -44, 40, 92], 12, 12), '#ff5a4a', 4);
  hail(own.in({at: [44, 84], size: 0.9}));
  fist(own, {at: [188, 76], turn: -0.1, skin: SKIN});
  limb(he, [-56, 84, -120, 140, -10, 110], [52, 50, 42], blend(BLUE, '#ffffff', 0.16));
  fist(he, {at: [36, 104], skin: SKIN, size: 0.95});
}

function triumphs(own, how) {
  const he = own.in({at: [-20, 0]});
  limb(he, [-60, 80, -150, 80, -166, 0], [52, 48, 42], blend(BLUE, '#140c50', 0.25));
  fist(he, {at: [-168, -26], turn: -1.4, skin: SKIN});
  coat(he);
  head(he.in({at: [0, -34]}), how);
  limb(he, [60, 90, 150, 110, 180, 30], [54, 50, 42], blend(BLUE, '#ffffff', 0.16));
  sling(he.in({at: [190, -50], turn: 0.2, size: 1.1}));
  fist(he, {at: [184, 6], turn: -0.2, skin: SKIN, size: 1.05});
}

export default fighter((cut, how) => (how.isEvolved ? triumphs : aims)(cut, how));
