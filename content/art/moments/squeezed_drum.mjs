// Halvard's drum between two people who hug it. Their hands press its middle together, so that it swells above and below,
// and its eyes pop out. Its middle is at 0, 0.
import {circle} from '../../lib/draw.mjs';
import {brush, line, of} from '../brushes.mjs';
import {flat, GOLD, many} from '../card_scenes/kit.mjs';
import {INK} from '../faces.mjs';
import {mouth} from '../fighters/faces.mjs';

const RED = '#ff5238';
const SKIN = '#fff4de';
const HALF = 158; // half the width where it swells
const WAIST = 62; // half the width where it is pressed
const [TOP, LOW] = [-76, 70]; // where the hoops are
const SLANT = 26; // how far a hoop's front hangs down, seen from slightly above

/** Half the width of the shell, from the upper hoop (0) to the lower one (1). */
const halfAt = (t) => WAIST + (HALF - 6 - WAIST) * Math.sin((Math.PI / 2) * Math.abs(2 * t - 1)) ** 1.5;
/** A place on the shell. across: -1 to 1 */
const onShell = (across, t) => [across * halfAt(t), TOP + (LOW - TOP) * t + SLANT * Math.sqrt(1 - across ** 2)];
/** They run up and down in a zigzag, from one hoop to the other. */
const CORDS = 6;
const STEPS = Array.from({length: 17}, (_, i) => i / 16);

const shell = (own) => {
  const put = brush(own);
  const edge = (side) => STEPS.map((t) => [side * halfAt(t), TOP + (LOW - TOP) * t]);
  const bottom = STEPS.map((t) => onShell(1 - 2 * t, 1));
  own(`M${[...edge(1), ...bottom, ...edge(-1).reverse()].map((at) => at.join(' ')).join('L')}Z`, RED, {shadow: 16});
  put(circle(0, -20, 70, 14) + circle(0, 62, 80, 12), '#ffb078', 10, 0.7);
  const hook = (i) => (i / CORDS - 0.5) * 1.8;
  const cord = (from, to) => line(STEPS.flatMap((t) => onShell(hook(from) + (hook(to) - hook(from)) * t, t)), 8, 8); // prettier-ignore
  own(many(CORDS, (i) => (i % 2 ? cord(i + 1, i) : cord(i, i + 1))), '#fffaf0', {shadow: 4}); // prettier-ignore
};
const hoop = (own, y) => {
  // the front of the hoop, or a part of it; up: how far above it; far: how far it reaches to each side, as an angle
  const bow = (up, far) =>
    Array.from({length: 11}, (_, i) => Math.sin((i / 5 - 1) * far)).flatMap((x) => [
      x * HALF,
      y - up + SLANT * Math.sqrt(1 - x * x),
    ]);
  own(line(bow(0, Math.PI / 2), 22, 26, 26, 26, 22), GOLD, {shadow: 9});
  brush(own)(line(bow(5, 0.8), 3, 7, 3), '#fffbe0', 2, 0.9);
};
/** Its skins swell like dough. */
const upperSkin = 'M-148 -74C-152 -132 -96 -164 0 -164C96 -164 152 -132 148 -74C80 -40 -80 -40 -148 -74Z';
const lowerSkin = 'M-148 66C-146 120 -80 142 0 142C80 142 146 120 148 66Z';
/** aside: how far the pupil is from the middle */
const eye = (own, x, y, r, aside) => {
  own(circle(x, y, r, r * 1.1), '#ffffff', {shadow: 8});
  own(circle(x + aside, y + 2, r * 0.34), INK, flat);
  own(circle(x + aside - r * 0.1, y - r * 0.1, r * 0.12), '#ffffff', flat);
};
const face = (own) => {
  brush(own)(circle(-102, -102, 26, 18) + circle(102, -102, 26, 18), '#ff4a3c', 9, 0.8);
  mouth(own, {at: [0, -88], size: 0.66, kind: 'wails'});
  of(own, 'paper');
  eye(own, -44, -142, 37, 8);
  eye(own, 42, -148, 42, -8);
};

export const squeezedDrum = (own) => {
  of(own, 'paper');
  own(lowerSkin, SKIN, {shadow: 14});
  shell(own);
  hoop(own, LOW);
  own(upperSkin, SKIN, {shadow: 12});
  hoop(own, TOP);
  face(own);
};
