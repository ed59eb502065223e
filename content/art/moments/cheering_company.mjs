// Drums and soldiers who see Halvard find his captain. They cheer and weep. `own` is a cut function, see kit.mjs of
// card_scenes.
import {blend, circle, xy} from '../../lib/draw.mjs';
import {brush, line, of} from '../brushes.mjs';
import {flat, GOLD, many} from '../card_scenes/kit.mjs';
import {INK} from '../faces.mjs';
import {cheeks, mouth, nose} from '../fighters/faces.mjs';
import {fist, limb} from '../fighters/limbs.mjs';
import {tear} from '../tears.mjs';

const SKIN = '#e8a888';

/** Eyes that are shut with joy or grief, with a large tear below each. x, y: the middle of the right one */
const weepingEyes = (own, x, y, size, isSad) => {
  const bow = isSad ? -1 : 1;
  for (const side of [-1, 1]) {
    const at = (dx, dy) => [side * (x + dx * size), y + dy * size];
    const lid = xy([-26, 9, -17, -5, 0, -11, 17, -5, 26, 9]).flatMap(([dx, dy]) => at(dx, dy * bow));
    own(line(lid, ...[5, 11, 12, 11, 5].map((wide) => wide * size)), INK, flat);
    if (isSad) own(line([...at(-26, -46), ...at(4, -38), ...at(28, -22)], 8, 13, 6), INK, flat);
    tear(own, [at(8, 12), at(20, 36), at(20, 70)], 2.6 * size);
  }
};

/** A drum that beats itself. Its face is at 0, 0. */
export function cheeringDrum(cut, {tone, ...place}) {
  const own = cut.in(place);
  for (const side of [-1, 1]) {
    const hand = [side * 150, -110];
    limb(own, [side * 90, 60, side * 160, 20, ...hand], [36, 34, 30], tone);
    of(own, 'paper');
    own(line([...hand, side * 70, -200], 13, 15), '#fff2d8', {shadow: 6});
    own(circle(side * 68, -204, 21), '#fff2d8', {shadow: 6});
    fist(own, {at: hand, turn: -Math.PI / 2, flip: side, skin: '#fff2d8', size: 0.8});
  }
  of(own, 'paper');
  own('M-112 0L-100 220C-60 250 60 250 100 220L112 0Z', tone, {shadow: 12});
  own(line([-106, 90, -70, 220, -36, 110, 0, 232, 36, 110, 70, 220, 106, 90], 8, 8), '#fff2d8', {shadow: 4});
  own(circle(0, 0, 124, 96), GOLD, {shadow: 10});
  own(circle(0, -2, 106, 79), '#fff0dc', {shadow: 4});
  cheeks(own, [-66, 14, 66, 14], 20);
  weepingEyes(own, 40, -22, 0.9);
  mouth(own, {at: [0, 30], size: 0.8});
}

/** A soldier with a plumed helmet and a raised fist. The face is at 0, 0. */
export function weepingSoldier(cut, {tone, isSad, ...place}) {
  const own = cut.in(place);
  limb(own, [-80, 150, -160, 110, -150, -20], [56, 52, 44], blend(tone, '#ffffff', 0.14));
  fist(own, {at: [-150, -44], turn: -Math.PI / 2, skin: SKIN});
  of(own, 'paper');
  own('M-110 420C-120 200 -110 110 0 100C110 110 120 200 110 420Z', tone, {shadow: 12});
  own(line([-60, 108, 0, 132, 60, 108], 26, 30, 26), GOLD, {shadow: 6});
  own(
    many(3, (i) => circle(0, 172 + i * 44, 13)),
    GOLD,
    {shadow: 5},
  );
  own('M-10 -110C0 -190 100 -210 150 -130C110 -146 70 -130 40 -90Z', '#e0483f', {shadow: 8});
  of(own, 'skin');
  own('M-92 -30C-92 -90 92 -90 92 -30C104 60 60 112 0 112C-60 112 -104 60 -92 -30Z', SKIN, {shadow: 10});
  cheeks(own, [-56, 26, 56, 26], 24);
  mouth(own, {at: [0, 66], size: 0.85, kind: isSad ? 'wails' : 'laughs'});
  weepingEyes(own, 40, -8, 1, isSad);
  nose(own, [0, 20], [24, 19], SKIN);
  of(own, 'paper');
  own('M-100 -30C-110 -150 110 -150 100 -30C50 -52 -50 -52 -100 -30Z', '#b8b4d8', {shadow: 9});
  own(line([-118, -22, 0, -52, 118, -22], 20, 24, 20), GOLD, {shadow: 7});
  brush(own)(line([-60, -80, -30, -104, 10, -110], 4, 12, 4), '#ffffff', 5, 0.7);
}
