// Apprentice Runewright: her rune has made a chair again, so she keeps the opponent away with it, like a lion tamer.
// Evolved, the chair is on fire at last.
import {fighter} from '../kit.mjs';
import {
  blend,
  boot,
  cheeks,
  circle,
  eyes,
  fist,
  flame,
  GOLD,
  lay,
  limb,
  line,
  mouth,
  nose,
  rect,
} from '../more_parts.mjs';

const SKIN = '#f6c8a4';
const HAIR = '#f07a2c';
const PURPLE = '#6a48c8';
const WOOD = '#e09a4c';
const DARK_WOOD = '#a85c34';

/** Its legs point down. */
function chair(own, isBurning) {
  lay(own, 'paper', line([-34, 10, -40, 84], 20, 18) + line([34, 10, 40, 84], 20, 18), DARK_WOOD);
  lay(own, 'paper', line([-44, 0, -44, -100], 20, 20) + line([44, 0, 44, -100], 20, 20), DARK_WOOD);
  lay(own, 'paper', rect(-66, -130, 132, 50, 20), WOOD);
  lay(own, 'paper', line([-62, 30, -74, 118], 24, 22) + line([62, 30, 74, 118], 24, 22), WOOD);
  lay(own, 'paper', 'M-56 -24H56L84 16V38H-84V16Z', '#f8b868');
  if (!isBurning) return;
  for (const [x, y, size] of [[0, 64, 1.1], [-76, 100, 1.25], [76, 100, 1.25]]) flame(own, {at: [x, y], size, turn: Math.PI}); // prettier-ignore
}

function head(own, {isEvolved, isHurt}) {
  lay(own, 'paper', circle(-92, 26, 33, 28) + circle(-112, 68, 30, 27) + circle(-128, 108, 25), HAIR);
  lay(own, 'skin', circle(0, 6, 100, 92), SKIN, 9);
  cheeks(own, [
    [-46, 42],
    [78, 38],
  ]);
  mouth(
    own,
    {at: [26, 60], size: isEvolved ? 0.86 : 0.66, turn: -0.08, kind: isEvolved ? 'laughs' : 'grits'},
    {isHurt},
  );
  eyes(own, {at: [[-18, 4], [62, 0]], r: [34, 31], anger: isEvolved ? 0.5 : -0.4, brow: '#a8441c', iris: '#2faa5a'}, {isHurt}); // prettier-ignore
  nose(own, [26, 28], [17, 14], SKIN);
  lay(own, 'paper', circle(-118, -170, 27), GOLD);
  lay(own, 'paper', 'M-84 -62C-84 -114 -92 -156 -122 -176C-50 -210 66 -190 92 -72C40 -54 -40 -50 -84 -62Z', PURPLE, 10);
  lay(own, 'paper', 'M-88 -54C-90 -70 -88 -86 -84 -96C-30 -80 40 -84 88 -102L98 -64Z', GOLD, 5);
  lay(own, 'paper', 'M-136 -44C-100 -80 100 -94 148 -66C110 -40 -80 -26 -136 -44Z', PURPLE, 10);
}

export default fighter((cut, how) => {
  const own = cut.in({at: [-60, 0]});
  boot(own, {at: [-66, 240], tone: '#b84a30'});
  boot(own, {at: [46, 240], tone: '#e0603c'});
  lay(own, 'paper', 'M-50 20H54C70 90 92 150 104 200C40 220 -50 220 -108 200C-92 140 -70 90 -50 20Z', PURPLE, 10);
  limb(own, [44, 76, 96, 66, 130, 50], [42, 40, 38], blend(PURPLE, '#2a0c50', 0.3));
  head(own.in({at: [0, -48], turn: 0.05}), how);
  chair(own.in({at: [190, 92], turn: -1.36, size: 0.88}), how.isEvolved);
  limb(own, [-36, 90, -10, 146, 60, 132], [48, 46, 42], blend(PURPLE, '#ffffff', 0.18));
  fist(own, {at: [86, 126], skin: SKIN, size: 0.92});
});
