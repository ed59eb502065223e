// Doorstep Golem: like a door, it has a keyhole and a mat, and nobody comes past its hand with muddy boots. Evolved, it
// has fetched the brush.
import {fighter} from '../kit.mjs';
import {
  blend,
  cheeks,
  circle,
  eyes,
  fist,
  GOLD,
  lay,
  limb,
  line,
  many,
  mouth,
  nose,
  palm,
  rect,
} from '../more_parts.mjs';

const CLAY = '#f08a50';
const BODY = '#d86c44';
const DARK = '#b04a3c';
const LEAF = '#2fae62';

function brush(own) {
  lay(own, 'paper', line([-10, 90, 0, -60], 34, 30), '#3f7ae0');
  lay(
    own,
    'paper',
    many(6, (i) => line([-70 + i * 28, -90, -76 + i * 30, -150], 30, 26)),
    '#fff4d8',
  );
  lay(own, 'paper', rect(-94, -100, 188, 46, 20), '#3f7ae0');
}

function head(own, how) {
  lay(own, 'paper', 'M2 -126C-10 -174 -60 -180 -82 -166C-70 -136 -30 -124 2 -126ZM2 -126C4 -168 50 -192 84 -174C76 -142 40 -124 2 -126Z', LEAF); // prettier-ignore
  lay(own, 'skin', 'M-110 110V-30C-110 -94 -60 -128 0 -128C60 -128 116 -94 116 -30V110Z', CLAY, 12);
  lay(own, 'paper', 'M-66 -106C-40 -132 40 -132 70 -106C30 -88 -30 -88 -66 -106Z', DARK);
  cheeks(own, [[-66, 36], [100, 32]], 28); // prettier-ignore
  mouth(own, {at: [28, 82], size: how.isEvolved ? 1.2 : 1.05, kind: how.isEvolved ? 'laughs' : 'grits'}, how);
  eyes(own, {at: [[-32, -28], [68, -32]], r: [43, 40], anger: 1, brow: '#7a2434', iris: '#2f9a4a'}, how); // prettier-ignore
  nose(own, [24, 20], [34, 26], CLAY);
}

export default fighter((cut, how) => {
  lay(cut, 'paper', 'M-146 206H146L180 240H-180Z', LEAF);
  lay(cut, 'paper', rect(-184, 234, 368, 18, 8), '#a8e070', 4);
  lay(cut, 'skin', rect(-124, 160, 100, 72, 26) + rect(24, 160, 100, 72, 26), DARK);
  lay(cut, 'skin', rect(-158, -4, 316, 200, 60), BODY, 12);
  lay(cut, 'paper', circle(0, 118, 46), GOLD);
  lay(cut, undefined, circle(0, 106, 14) + 'M-7 108H7L15 144H-15Z', '#4a1838', 0);
  head(cut.in({at: [0, -76]}), how);
  limb(cut, [-130, 40, -166, 96, -146, 150], [84, 80, 64], CLAY, 'skin');
  fist(cut, {at: [-140, 166], turn: 1.3, skin: CLAY, size: 1.35});
  if (how.isEvolved) {
    limb(cut, [126, 70, 186, 60, 188, -20], [84, 76, 62], CLAY, 'skin');
    brush(cut.in({at: [186, -76], turn: -0.04, size: 0.9}));
    fist(cut, {at: [190, -44], turn: -1.3, skin: CLAY, size: 1.3});
    return;
  }
  limb(cut, [120, 70, 170, 110, 184, 60], [84, 78, 60], blend(CLAY, '#ffffff', 0.08), 'skin');
  palm(cut, {at: [184, 24], turn: 0.06, skin: CLAY, size: 1.4});
});
