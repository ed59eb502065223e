// Bear of the High Pass: "Mine!" He holds his cheese, and shows his claws. Evolved, the cheese is hot, and he throws
// it.
import {fighter} from '../kit.mjs';
import {blend, brush, cheeks, circle, eyes, lay, limb, many, mouth} from '../more_parts.mjs';

const FUR = '#c8743c';
const PALE = '#ffdca0';
const CHEESE = '#ffd02a';
const RIND = '#f0503c';
const SNOW = '#ffffff';

const paw = (own, place, tone = FUR) => {
  const put = own.in(place);
  lay(
    put,
    'paper',
    many(3, (i) => `M${-50 + i * 34} -20L${-36 + i * 36} -72L${-18 + i * 34} -20Z`),
    SNOW,
    5,
  );
  lay(put, 'skin', circle(0, 0, 56, 48), tone);
  lay(put, 'skin', circle(0, 8, 26, 20), blend(tone, '#4a1430', 0.5), 0);
};

function cheese(own, isHot) {
  lay(own, 'paper', circle(0, 0, 104), RIND, 12);
  lay(own, 'paper', circle(4, -4, 88), CHEESE, 4);
  lay(own, undefined, circle(-34, -34, 21, 18) + circle(36, -12, 26, 22) + circle(-22, 38, 24, 20), '#e8961c', 0);
  if (isHot) lay(own, 'skin', 'M-88 40C-90 130 -70 150 -56 130C-46 110 -50 96 -36 100C-20 104 -30 190 -8 190C14 190 4 110 20 104C36 100 34 150 50 146C70 140 60 80 84 30C40 70 -40 80 -88 40Z', '#ffe05a', 8); // prettier-ignore
}

function head(own, how) {
  const {isEvolved} = how;
  for (const x of [-88, 88]) {
    lay(own, 'skin', circle(x, -72, 42), FUR);
    lay(own, 'skin', circle(x, -68, 22), PALE, 0);
  }
  lay(own, 'skin', 'M-124 10C-124 -70 -70 -100 0 -100C74 -100 126 -70 128 10C128 76 74 104 0 104C-74 104 -124 76 -124 10Z', FUR, 12); // prettier-ignore
  lay(own, 'skin', 'M-86 -66C-90 -120 -30 -140 10 -134C60 -134 96 -110 86 -64C60 -50 50 -76 24 -72C0 -66 -10 -50 -34 -62C-50 -72 -66 -50 -86 -66Z', SNOW); // prettier-ignore
  cheeks(own, [[-80, 30], [106, 26]], 24); // prettier-ignore
  lay(own, 'skin', circle(32, 44, 74, 56), PALE, 8);
  mouth(own, {at: [36, 62], size: isEvolved ? 1.05 : 0.86, kind: isEvolved ? 'laughs' : 'roars'}, how);
  eyes(own, {at: [[-36, -22], [62, -26]], r: [36, 34], anger: isEvolved ? 0.5 : 1, brow: '#5a2434'}, how); // prettier-ignore
  lay(own, 'skin', circle(42, 10, 34, 24), '#3a1c3c', 6);
  brush(own)(circle(50, 2, 11, 6), '#ffffff', 2, 0.9);
}

function body(own) {
  lay(own, 'skin', circle(-76, 214, 66, 30) + circle(76, 214, 66, 30), blend(FUR, '#4a1430', 0.3));
  lay(own, 'skin', 'M-100 0C-160 60 -170 220 -90 226C-40 232 40 232 90 226C170 220 160 60 100 0Z', FUR, 12);
  lay(own, 'skin', circle(10, 140, 84, 76), PALE, 0);
}

function guards(own, how) {
  limb(own, [-100, 50, -180, 40, -180, -50], [96, 84, 66], blend(FUR, '#4a1430', 0.25), 'skin');
  paw(own, {at: [-182, -78], turn: -0.1}, blend(FUR, '#4a1430', 0.12));
  body(own);
  head(own.in({at: [0, -90]}), how);
  cheese(own.in({at: [120, 110], turn: 0.2}));
  limb(own, [-90, 90, -70, 190, 70, 170], [96, 86, 66], blend(FUR, '#ffffff', 0.08), 'skin');
  paw(own, {at: [86, 162], turn: 1.4});
}

function throws(own, how) {
  limb(own, [-100, 50, -180, 70, -196, -10], [96, 84, 66], blend(FUR, '#4a1430', 0.25), 'skin');
  paw(own, {at: [-200, -38], turn: -0.2}, blend(FUR, '#4a1430', 0.12));
  body(own);
  head(own.in({at: [-10, -80]}), how);
  cheese(own.in({at: [186, -94]}), true);
  limb(own, [100, 60, 180, 110, 190, 30], [96, 84, 66], blend(FUR, '#ffffff', 0.08), 'skin');
  paw(own, {at: [194, 4]});
}

export default fighter((cut, how) => (how.isEvolved ? throws : guards)(cut, how));
