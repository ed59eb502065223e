// Master of Seams: she fences with a needle. Evolved, she has sewn a shield that laughs.
import {fighter} from '../kit.mjs';
import {cheeks, circle, eyes, glasses, limb, line, mouth, nose, of} from '../more_parts.mjs';
import {arm, leg} from '../neutral/limbs.mjs';
import {BRICK, clothHead, TEAL, THREAD} from './things.mjs';

const SKIN = '#98583c';
const HAIR = '#fff8ff';
const STEEL = '#dce8ff';

/** It points up from 0, 0. */
function needle(own) {
  of(own, 'paper');
  own('M-13 40C-16 -60 -10 -130 0 -200C10 -130 16 -60 13 40Z', STEEL, {shadow: 8});
  own(circle(0, 44, 30, 36) + circle(0, 44, -13, 19), STEEL, {shadow: 8});
}

function head(own, {isEvolved, isHurt}) {
  of(own, 'hair');
  for (const turn of [-0.7, 0.7]) own(line([0, 66, 0, -76], 16, 16), BRICK, {at: [6, -140], turn, shadow: 5});
  own(circle(6, -132, 60, 48), HAIR, {shadow: 9});
  own(circle(4, -24, 108, 92), HAIR, {shadow: 9});
  of(own, 'skin');
  own('M-88 -20C-70 -74 84 -78 98 -20C108 40 60 96 10 98C-46 96 -98 40 -88 -20Z', SKIN, {shadow: 9});
  cheeks(own, [[-54, 44], [78, 40]], 20); // prettier-ignore
  mouth(own, {at: [20, 64], size: 0.76, kind: isEvolved ? 'laughs' : 'grits'}, {isHurt});
  const face = {at: [[-34, -6], [58, -10]], r: [36, 34]}; // prettier-ignore
  eyes(
    own,
    {...face, lids: isEvolved ? 0 : 0.4, skin: '#7a3c38', anger: 0.7, brow: HAIR, iris: TEAL, look: [0.7, 0.1]},
    {isHurt},
  );
  glasses(own, face, '#2ce0d0');
  nose(own, [16, 28], [18, 15], SKIN);
  limb(own, [-96, -48, 0, -86, 106, -52], [28, 32, 28], BRICK, 'paper');
}

function dress(own) {
  of(own, 'cloth');
  own('M-60 10C-80 80 -110 150 -116 206H120C112 150 86 80 68 10Z', TEAL, {shadow: 12});
  limb(own, [-56, 30, 6, 56, 64, 28], [34, 40, 34], '#ffe0a0', 'paper');
}

export default fighter((cut, how) => {
  const arms = {sleeve: '#3cd0c4', skin: SKIN, wide: 48, size: 1.1};
  const legs = {tone: THREAD, shoe: BRICK, wide: 46};
  if (how.isEvolved) {
    leg(cut, [-46, 180, -56, 190], legs);
    leg(cut, [46, 180, 40, 190], legs);
    needle(cut.in({at: [-168, 0], turn: -0.1, size: 0.9}));
    arm(cut, [-56, 60, -130, 90, -160, 40], arms);
    dress(cut);
    head(cut.in({at: [-6, -62]}), how);
    arm(cut, [50, 60, 120, 70, 180, 60], arms);
    clothHead(cut.in({at: [110, 140], turn: 0.08, size: 0.84}), {kind: 'laughs', anger: 0.3}, how);
    return;
  }
  const own = cut.in({at: [-70, 0]});
  leg(own, [-40, 180, -70, 190], legs);
  leg(own, [60, 170, 116, 190], legs);
  arm(own, [-50, 60, -120, 60, -116, 0], {...arms, open: true});
  dress(own);
  head(own.in({at: [6, -62], turn: 0.08}), how);
  needle(own.in({at: [150, 92], turn: 0.9}));
  arm(own, [56, 60, 90, 110, 130, 100], arms);
});
