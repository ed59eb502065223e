// Reader of Tides: she turns the sea's page, and it falls on the opponent. Evolved, she rides on it.
import {fighter} from '../kit.mjs';
import {blend, brush, cheeks, circle, eyes, fist, lay, limb, line, many, mouth, nose, palm} from '../more_parts.mjs';

const SKIN = '#d8925c';
const HAIR = '#3a2458';
const STRAW = '#ffcf4a';
const TOP = '#ff6a3c';
const SEA = '#1f78e0';
const SHALLOW = '#3ad0e8';
const FOAM = '#ffffff';

function head(own, how) {
  const {isEvolved} = how;
  lay(own, 'hair', 'M-104 -30C-110 40 -112 80 -100 104C-40 120 50 120 104 100C112 60 108 0 100 -40Z', HAIR, 10);
  lay(own, 'skin', 'M-76 -50H92C104 40 70 92 16 94C-40 94 -84 50 -76 -50Z', SKIN, 8);
  cheeks(own, [[-42, 40], [78, 36]]); // prettier-ignore
  mouth(own, {at: [28, 56], size: isEvolved ? 0.9 : 0.66, turn: -0.06, kind: isEvolved ? 'laughs' : 'smirks'}, how);
  eyes(own, {at: [[-16, 0], [64, -4]], r: [33, 30], anger: 0.5, brow: HAIR, iris: '#1f9ad0'}, how); // prettier-ignore
  nose(own, [28, 26], [15, 12], SKIN);
  lay(own, 'hair', 'M-84 -50H98L84 -14C50 -30 -40 -30 -70 -6Z', HAIR, 5);
  lay(own, 'paper', 'M-166 -28C-100 -80 -40 -140 4 -168C50 -140 110 -86 172 -34C100 -64 -90 -60 -166 -28Z', STRAW, 12);
  brush(own)(line([-2, -150, -70, -70], 3, 8) + line([8, -150, 84, -74], 3, 8), '#b8702c', 3, 0.7);
}

const foam = (own, places, r) =>
  lay(
    own,
    'skin',
    many(places.length, (i) => circle(...places[i], r)),
    FOAM,
    7,
  );

function turnsPage(own, how) {
  lay(own, 'paper', 'M-180 236C-230 80 -200 -120 -40 -200C60 -250 190 -220 226 -110C170 -150 110 -140 90 -100C60 -20 100 160 120 236Z', SEA, 12); // prettier-ignore
  lay(own, 'paper', 'M-120 236C-160 90 -130 -70 -20 -140C40 -170 90 -160 110 -140C60 -90 60 60 90 236Z', SHALLOW, 0);
  foam(own, [[20, -216], [80, -222], [136, -206], [184, -172], [216, -124]], 34); // prettier-ignore
  const she = own.in({at: [-10, 0]});
  lay(she, 'paper', 'M-44 90H48C60 140 76 200 84 236C30 246 -40 246 -84 236C-74 190 -60 140 -44 90Z', TOP, 12);
  limb(she, [-40, 116, -110, 130, -136, 70], [42, 42, 36], blend(TOP, '#5a0c40', 0.25));
  palm(she, {at: [-142, 48], turn: -0.3, flip: -1, skin: SKIN, size: 0.8});
  head(she.in({at: [0, 16], size: 0.92}), how);
  limb(she, [40, 120, 110, 160, 156, 110], [42, 42, 36], blend(TOP, '#ffffff', 0.16));
  palm(she, {at: [166, 88], turn: 0.5, skin: SKIN, size: 0.9});
}

function rides(own, how) {
  const she = own.in({at: [-60, -80], turn: -0.06});
  limb(she, [-40, 76, -120, 70, -150, 10], [42, 42, 36], blend(TOP, '#5a0c40', 0.25));
  palm(she, {at: [-156, -14], turn: -0.3, flip: -1, skin: SKIN, size: 0.9});
  lay(she, 'paper', 'M-44 50H48C60 100 76 150 84 196C30 206 -40 206 -84 196C-74 150 -60 100 -44 50Z', TOP, 12);
  head(she.in({at: [4, -30]}), how);
  limb(she, [40, 80, 100, 110, 150, 60], [42, 42, 36], blend(TOP, '#ffffff', 0.16));
  fist(she, {at: [160, 44], turn: -0.5, skin: SKIN, size: 0.95});
  lay(own, 'paper', 'M-290 240C-220 220 -200 110 -120 80C-40 60 20 90 80 40C140 -10 250 -10 280 80C230 50 180 70 190 120C200 170 240 220 290 240Z', SEA, 12); // prettier-ignore
  lay(own, 'paper', 'M-200 240C-150 210 -140 140 -90 126C-20 120 60 130 130 80C130 150 170 210 210 240Z', SHALLOW, 0);
  foam(own, [[100, 26], [150, 0], [204, 4], [250, 34], [274, 76]], 32); // prettier-ignore
}

export default fighter((cut, how) => (how.isEvolved ? rides : turnsPage)(cut, how));
