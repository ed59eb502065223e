// Weatherstone Colossus: behind its arms, as behind a wall, its smallest friend is safe. Evolved, it has caught the
// lightning.
import {fighter} from '../kit.mjs';
import {cheeks, circle, eyes, lay, line, mouth, polygon, rect, xy} from '../more_parts.mjs';

const STONE = '#8aa4d8';
const DARK = '#5a72b4';
const MOSS = '#5ac04a';

const rock = (own, numbers, tone = STONE, shadow = 10) => lay(own, 'paper', polygon(xy(numbers)), tone, shadow);

function friend(own, how) {
  lay(own, 'paper', 'M-44 90C-50 30 -30 20 0 20C30 20 50 30 44 90Z', '#ff5a3c');
  lay(own, 'skin', circle(0, 0, 44, 40), '#ffcf9a');
  lay(own, 'paper', 'M-46 -6C-50 -60 50 -60 46 -8C20 -20 -20 -20 -46 -6Z', '#ffd03a', 6);
  eyes(own, {at: [[-8, 4], [22, 2]], r: [13, 12], anger: null}, how); // prettier-ignore
  mouth(own, {at: [8, 24], size: 0.24}, how);
}

function head(own, how) {
  const {isEvolved} = how;
  rock(own, [-120, -30, -84, -104, 0, -128, 90, -104, 126, -20, 104, 90, 20, 116, -90, 92], STONE, 12);
  rock(own, [-84, -104, 0, -128, 30, -76, -40, -60], '#b4c8f0', 0);
  lay(own, 'paper', 'M-118 -44C-110 -100 -60 -140 0 -140C60 -140 104 -110 116 -60C90 -70 84 -100 50 -96C20 -92 10 -110 -20 -100C-50 -90 -60 -74 -80 -76C-100 -76 -110 -60 -118 -44Z', MOSS); // prettier-ignore
  lay(own, 'paper', 'M0 -136C-20 -190 -70 -190 -90 -170C-70 -140 -30 -130 0 -136ZM4 -136C10 -180 50 -200 86 -180C74 -150 40 -132 4 -136Z', MOSS); // prettier-ignore
  cheeks(own, [[-66, 36], [100, 32]], 24); // prettier-ignore
  mouth(own, {at: [22, 64], size: isEvolved ? 1.1 : 0.9, kind: isEvolved ? 'laughs' : 'smirks'}, how);
  eyes(own, {at: [[-30, -16], [70, -20]], r: [38, 36], anger: isEvolved ? 0.6 : 0.3, brow: MOSS, iris: '#c8781c'}, how); // prettier-ignore
  rock(own, [12, 0, 36, 0, 54, 38, 4, 42], '#a8bce8', 6);
}

function legs(own) {
  rock(own, [-116, 150, -20, 150, -16, 240, -130, 240], DARK);
  rock(own, [16, 150, 110, 150, 130, 240, 16, 240], DARK);
}

/** A forearm of stones, 270 long. */
function wall(own) {
  lay(own, 'paper', rect(-140, -44, 280, 88, 18), '#a8bcec', 12);
  lay(own, undefined, line([-130, 0, 130, 0], 8, 8) + line([-60, -38, -60, 0], 8, 8) + line([40, -38, 40, 0], 8, 8) + line([-14, 0, -14, 38], 8, 8) + line([88, 0, 88, 38], 8, 8), DARK, 0); // prettier-ignore
}

function protects(own, how) {
  legs(own);
  rock(own, [-150, 0, -70, -40, 80, -40, 156, 0, 130, 170, -126, 170], DARK, 12);
  head(own.in({at: [0, -90]}), how);
  rock(own, [-190, 20, -120, -10, -90, 60, -110, 150, -190, 140]);
  rock(own, [190, 20, 120, -10, 90, 60, 110, 150, 190, 140]);
  friend(own.in({at: [116, 20]}), how);
  wall(own.in({at: [-30, 150], turn: 0.06}));
  wall(own.in({at: [70, 100], turn: -0.06}));
}

function storms(own, how) {
  legs(own);
  rock(own, [-110, 30, -190, 10, -220, -80, -150, -90], DARK);
  lay(own, 'paper', 'M-210 -280L-90 -270L-150 -170L-80 -176L-250 60L-210 -100L-280 -90Z', '#ffe03a', 10);
  rock(own, [-234, -130, -180, -160, -130, -130, -130, -70, -190, -50, -236, -76]);
  rock(own, [-150, 0, -70, -40, 80, -40, 156, 0, 130, 170, -126, 170], STONE, 12);
  head(own.in({at: [10, -70]}), how);
  friend(own.in({at: [214, -20], size: 1.1}), how);
  rock(own, [110, 20, 160, 10, 200, 70, 170, 130, 100, 110], DARK);
  rock(own, [140, 66, 286, 50, 296, 90, 240, 130, 170, 126]);
}

export default fighter((cut, how) => (how.isEvolved ? storms : protects)(cut, how));
