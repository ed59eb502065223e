// Keeper of Springs: "Drink first!" Her jug shoots at the opponent's mouth. Evolved, she pours the whole spring over
// them.
import {fighter} from '../kit.mjs';
import {blend, boot, brush, cheeks, circle, eyes, fist, GOLD, lay, limb, line, many, mouth, nose} from '../more_parts.mjs'; // prettier-ignore

const SKIN = '#a8643e';
const ORANGE = '#ff8a1f';
const RED = '#d83a3c';
const WATER = '#3ac8ff';
const JUG = '#2a6ad8';

/** Its opening points to the right. */
function jug(own) {
  lay(own, 'paper', line([-30, -50, -10, -104, 50, -92, 60, -36], 18, 18, 18), blend(JUG, '#140c50', 0.3));
  lay(own, 'paper', 'M70 -34C40 -36 30 -80 -30 -80C-90 -80 -120 -40 -120 0C-120 40 -90 80 -30 80C30 80 40 36 70 34Z', JUG, 12); // prettier-ignore
  lay(own, 'paper', line([-46, -62, -36, 0, -46, 62], 26, 32, 26), GOLD, 0);
  lay(own, 'paper', circle(74, 0, 24, 46), blend(JUG, '#ffffff', 0.3), 6);
}

function head(own, how) {
  lay(own, 'paper', 'M-86 -40C-130 -110 -80 -190 10 -186C100 -184 130 -110 96 -40Z', ORANGE, 12);
  lay(own, 'paper', line([-100, -110, -20, -130, 100, -70], 14, 20, 14) + line([-70, -160, 20, -160, 104, -120], 12, 18, 12), RED, 4); // prettier-ignore
  lay(own, 'skin', 'M-84 -40C-60 -64 70 -66 94 -40C108 40 70 96 14 96C-46 96 -96 40 -84 -40Z', SKIN, 9);
  cheeks(own, [[-52, 40], [80, 36]], 14); // prettier-ignore
  mouth(
    own,
    {at: [28, 56], size: how.isEvolved ? 0.95 : 0.74, turn: -0.06, kind: how.isEvolved ? 'laughs' : 'smirks'},
    how,
  );
  eyes(own, {at: [[-18, -4], [62, -8]], r: [34, 31], anger: 0.5, brow: '#2a1030', iris: '#e08a1a'}, how); // prettier-ignore
  nose(own, [28, 24], [20, 14], SKIN);
  lay(own, 'paper', circle(-90, 52, 21), GOLD, 5);
  lay(own, 'paper', line([-90, -46, 0, -66, 98, -48], 22, 28, 22), '#fff2d8', 6);
}

function dress(own) {
  boot(own, {at: [-54, 240], tone: RED});
  boot(own, {at: [46, 240], tone: '#f04a48'});
  lay(own, 'paper', 'M-50 30H54C76 90 96 160 100 206C40 220 -40 220 -102 206C-96 160 -76 90 -50 30Z', ORANGE, 12);
  lay(
    own,
    'paper',
    many(5, (i) => circle(-48 + i * 25, 46 + 15 * Math.sin((i * Math.PI) / 4), 16)),
    '#18c0b8',
    5,
  );
}

function shoots(own, how) {
  const she = own.in({at: [-50, 0]});
  dress(she);
  head(she.in({at: [0, -54], turn: -0.05}), how);
  lay(own, 'skin', 'M116 100C150 40 200 10 250 34C296 40 304 90 284 112C304 150 276 190 250 180C226 208 190 190 176 170C150 168 126 160 116 136Z', WATER, 9); // prettier-ignore
  brush(own)(line([140, 104, 186, 70, 242, 68], 8, 20, 12), '#ffffff', 4, 0.9);
  jug(own.in({at: [70, 122], turn: -0.1, size: 0.94}));
  limb(she, [-40, 74, -30, 150, 60, 160], [48, 46, 42], blend(ORANGE, '#ffffff', 0.16));
  fist(she, {at: [86, 156], skin: SKIN, size: 0.95});
}

function pours(own, how) {
  const she = own.in({at: [-90, 0]});
  dress(she);
  lay(own, 'skin', 'M120 -170C240 -190 260 -60 256 60C256 120 290 150 310 200C320 240 280 244 250 240H110C80 244 60 220 84 190C130 130 130 -20 110 -110Z', WATER, 12); // prettier-ignore
  brush(own)(line([150, -130, 196, -40, 190, 160], 8, 22, 12) + line([220, 20, 226, 190], 8, 14), '#ffffff', 5, 0.85);
  head(she.in({at: [0, -50], turn: 0.04}), how);
  limb(she, [44, 74, 130, 50, 140, -60], [48, 46, 42], blend(ORANGE, '#ffffff', 0.16));
  jug(own.in({at: [60, -174], turn: 0.3, size: 1.06}));
  fist(she, {at: [142, -96], turn: -1.5, skin: SKIN});
}

export default fighter((cut, how) => (how.isEvolved ? pours : shoots)(cut, how));
