// Loose Cog: a small cogwheel rolls up to the opponent, and boxes. Evolved, it has won, and weeps for joy.
import {fighter} from '../kit.mjs';
import {arm, leg} from '../neutral/limbs.mjs';
import {brush, line, of} from '../parts.mjs';
import {BRICK, cog} from './things.mjs';

const LIMBS = '#d8701c';
const GLOVE = '#f03c34';

/** A tear that runs down from 0, 0. */
function tear(own) {
  of(own, undefined);
  own('M0 -20C16 6 24 20 22 36C18 58 -18 58 -22 36C-24 20 -14 6 0 -20Z', '#3cb4f8', {shadow: 0});
  brush(own)(line([-8, 26, -6, 40], 5, 5), '#ffffff', 1, 0.9);
}

export default fighter((cut, how) => {
  const {isEvolved} = how;
  const arms = {sleeve: LIMBS, skin: GLOVE, wide: 36, size: 1.3};
  const legs = {tone: LIMBS, shoe: BRICK, wide: 38};
  if (isEvolved) {
    leg(cut, [-40, 110, -66, 190], legs);
    leg(cut, [50, 100, 110, 140], {...legs, turn: -0.5});
    arm(cut, [-130, 0, -186, -30, -180, -90], arms);
    arm(cut, [130, 0, 186, -30, 184, -90], arms);
    const own = cut.in({at: [0, -40], turn: -0.1, size: 1.55});
    cog(own, {anger: -0.4}, how);
    if (!how.isHurt) for (const x of [-54, 68]) tear(own.in({at: [x, 14], size: 0.6}));
    return;
  }
  leg(cut, [-40, 100, -90, 180], {...legs, turn: 0.3});
  leg(cut, [40, 100, 70, 190], legs);
  arm(cut, [-120, 10, -180, 50, -176, -20], arms);
  cog(cut.in({at: [0, -50], turn: 0.14, size: 1.55}), {kind: 'grits', anger: 0.9}, how);
  arm(cut, [90, 90, 130, 120, 160, 80], arms);
});
