// Grandmother Typhoon: she comes for a hug, and nobody can stop her. Evolved, she dances, and a house has to dance,
// too.
import {fighter} from '../kit.mjs';
import {blend, brush, cheeks, circle, eyes, glasses, lay, limb, line, mouth, nose, palm, rect} from '../more_parts.mjs'; // prettier-ignore

const CLOUD = '#d4e6ff';
const WHITE = '#ffffff';
const STORM = '#5a7af0';
const SHAWL = '#b03af0';
const RED = '#f03a4a';

const puffs = (own, places, tone = WHITE) =>
  lay(own, 'skin', places.map((place) => circle(...place)).join(''), tone, 9);

/** Instead of legs, she has a whirlwind. */
function whirl(own) {
  [
    [0, 60, 130, 54],
    [-14, 118, 104, 44],
    [12, 168, 74, 34],
    [-4, 210, 44, 26],
  ].forEach(([x, y, r, high], i) => {
    lay(own, 'skin', circle(x, y, r, high), i % 2 ? blend(STORM, '#ffffff', 0.4) : STORM, 10);
    brush(own)(line([x - r * 0.6, y + high * 0.4, x, y + high * 0.66, x + r * 0.6, y + high * 0.3], 3, 9, 3), '#ffffff', 3, 0.8); // prettier-ignore
  });
}

function head(own, how) {
  const {isEvolved} = how;
  lay(own, 'paper', line([-90, -190, 90, -166], 13, 13) + circle(-92, -190, 17) + circle(92, -166, 17), RED, 6);
  puffs(own, [[0, -164, 56]]);
  puffs(own, [[-104, -50, 52], [-112, 20, 46], [-70, -104, 56], [0, -116, 60], [72, -100, 54], [112, -40, 48], [112, 24, 42]]); // prettier-ignore
  lay(own, 'skin', circle(4, 4, 100, 92), CLOUD, 8);
  puffs(own, [
    [-54, -78, 34],
    [4, -88, 38],
    [62, -78, 32],
  ]);
  cheeks(own, [[-48, 40], [84, 36]], 26); // prettier-ignore
  mouth(own, {at: [28, 60], size: isEvolved ? 1.05 : 0.95, turn: -0.06, kind: 'laughs'}, how);
  const look = {at: [[-22, -8], [66, -12]], r: [35, 32]}; // prettier-ignore
  eyes(own, {...look, anger: isEvolved ? 0 : -0.5, brow: '#7a8ae0', iris: '#3a8af0'}, how);
  if (!how.isHurt) glasses(own, look);
  nose(own, [28, 24], [18, 15], CLOUD);
}

function house(own) {
  lay(own, 'paper', rect(-50, -60, 100, 90, 4), '#ffe0a0');
  lay(own, undefined, rect(-18, -24, 36, 54), '#8a3a4c', 0);
  lay(own, 'paper', 'M-76 -52L0 -128L76 -52Z', RED, 8);
}

export default fighter((cut, how) => {
  const {isEvolved} = how;
  const own = isEvolved ? cut.in({turn: -0.08}) : cut.in({turn: 0.1});
  whirl(own);
  if (isEvolved) house(own.in({at: [204, -94], turn: 0.2}));
  limb(own, isEvolved ? [-90, 40, -170, 60, -196, -30] : [-90, 40, -160, 20, -184, -40], [76, 66, 52], STORM, 'skin');
  palm(own, {at: isEvolved ? [-200, -62] : [-190, -70], turn: -0.3, flip: -1, skin: WHITE, size: 1.1});
  lay(own, 'paper', 'M-110 20C-60 -10 70 -10 116 20C140 60 120 90 90 96C40 120 -40 120 -90 96C-120 90 -134 60 -110 20Z', SHAWL, 10); // prettier-ignore
  limb(own, isEvolved ? [90, 50, 190, 70, 206, 10] : [90, 50, 170, 66, 196, 0], [76, 66, 52], blend(STORM, '#ffffff', 0.2), 'skin'); // prettier-ignore
  palm(own, {at: isEvolved ? [212, -26] : [204, -30], turn: 0.3, skin: WHITE, size: 1.1});
  head(own.in({at: [0, -58], size: 0.94, turn: isEvolved ? 0.1 : 0}), how);
});
