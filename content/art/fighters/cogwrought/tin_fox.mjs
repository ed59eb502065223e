// Tin Fox: it has lost a cogwheel, and throws it at the opponent. Evolved, the cogwheel is back in its belly, and both
// howl.
import {fighter} from '../kit.mjs';
import {arm, leg} from '../neutral/limbs.mjs';
import {blend, brush, circle, eyes, INK, limb, mouth, of} from '../parts.mjs';
import {BRASS, cog, gear, THREAD} from './things.mjs';

const TIN = '#ff7a2c';
const DARK = blend(TIN, '#7a1040', 0.4);
const CREAM = '#fff2dc';

function tail(own) {
  limb(own, [0, 0, -90, 10, -130, -70], [44, 76, 70], TIN, 'paper');
  limb(own, [-122, -50, -132, -90, -110, -150], [72, 60, 12], CREAM, 'paper');
}

/** It is bent from sheets of tin, so it has corners. */
function head(own, {isEvolved, isHurt}) {
  of(own, 'paper');
  for (const [x, turn] of [
    [-70, -0.2],
    [62, 0.2],
  ]) {
    // prettier-ignore
    const ear = own.in({at: [x, -70], turn});
    ear('M-50 20L-14 -108L50 20Z', TIN, {shadow: 9});
    ear('M-24 16L-10 -62L26 16Z', THREAD, {shadow: 3});
  }
  own('M-100 -70L-20 -96L84 -78L124 -10L178 20L150 66L60 108L-60 104L-136 60L-116 30Z', TIN, {shadow: 13});
  own('M-136 60L-70 30L-10 44L70 6L178 20L150 66L60 108L-60 104Z', CREAM, {shadow: 5});
  own(circle(-88, 4, 13) + circle(-84, -46, 13), BRASS, {shadow: 5});
  mouth(own, {at: [62, 66], size: isEvolved ? 1 : 0.8, turn: -0.14, kind: isEvolved ? 'roars' : 'smirks'}, {isHurt});
  eyes(own, {at: [[-26, -22], [70, -30]], r: [40, 36], lids: isEvolved ? 0 : 0.34, skin: DARK, anger: 0.8, brow: THREAD, iris: '#1cb08c'}, {isHurt}); // prettier-ignore
  of(own, 'paper');
  own(circle(166, 18, 27, 22), INK, {shadow: 5});
  brush(own)(circle(172, 10, 9, 5), '#ffffff', 2, 0.8);
}

export default fighter((all, how) => {
  const cut = all.in({at: [20, 0]});
  const {isEvolved} = how;
  const arms = {sleeve: TIN, skin: THREAD, wide: 42, size: 1.05};
  const legs = {tone: TIN, shoe: THREAD, wide: 48};
  tail(cut.in({at: [-60, 150]}));
  leg(cut, [-40, 150, -56, 190], legs);
  leg(cut, [44, 150, 60, 190], legs);
  if (isEvolved) arm(cut, [-60, 60, -140, 60, -160, 0], arms);
  else {
    cog(cut.in({at: [-180, -46], turn: -0.3, size: 0.78}), {kind: 'wails', anger: -1});
    arm(cut, [-60, 70, -130, 100, -160, 70], arms);
  }
  of(cut, 'paper');
  cut('M-70 20L-90 170H90L76 20Z', TIN, {shadow: 12});
  const belly = cut.in({at: [4, 118]});
  if (isEvolved) cog(belly.in({size: 0.62}), {kind: 'roars'}, how);
  else belly(gear(52, 8), THREAD, {shadow: 3});
  head(cut.in({at: [0, -82], turn: isEvolved ? -0.2 : 0}), how);
  arm(cut, isEvolved ? [70, 70, 140, 70, 166, 10] : [70, 70, 110, 110, 150, 110], arms);
});
