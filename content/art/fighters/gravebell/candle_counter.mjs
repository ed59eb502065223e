// Candle Counter: one candle on his cake, which is his hat, is out, and he knows who did it. Evolved, all of them burn, and he has two
// more.
import {bodyOnLegs} from '../acting.mjs';
import {onHead} from '../faces.mjs';
import {blend, brush, circle, fighter, line} from '../kit.mjs';
import {arm, boot, fist, limb} from '../limbs.mjs';
import {faceOf} from '../people.mjs';
import {candle as stripedCandle} from '../things.mjs';

export const SKIN = '#ffc898';
const person = faceOf(SKIN, {hasLashes: false});
const ROBE = '#a83ce0';
const FAR_ROBE = blend(ROBE, '#1c0848', 0.3);
const ICING = '#fffaf2';
const HAIR = '#a8502c';

const candle = (own, look) => stripedCandle(own, {tone: '#2c8cf4', stripe: '#fff27a', ...look});

/** A cake on a plate, with three candles. */
function cake(own, {isEvolved, isHurt}) {
  candle(own, {at: [-50, -166], turn: -0.08, wide: 13, tall: 36, isOut: isHurt});
  candle(own, {at: [58, -166], turn: 0.08, wide: 13, tall: 36, isOut: isHurt || !isEvolved});
  candle(own, {at: [4, -174], wide: 14, tall: 40, isOut: isHurt});
  own('M-82 -136C-40 -150 48 -150 90 -136L94 -70H-86Z', '#ff7aa8', {shadow: 8});
  own('M-88 -128C-84 -154 92 -154 96 -128C98 -98 74 -94 70 -112C62 -120 52 -116 48 -104C40 -88 20 -92 16 -110C6 -120 -8 -118 -12 -106C-20 -86 -40 -92 -44 -110C-52 -118 -60 -114 -64 -106C-74 -92 -92 -104 -88 -128Z', ICING, {shadow: 5}); // prettier-ignore
  own(line([-132, -70, 4, -80, 140, -72], 24, 28, 24), '#2fc4c0', {shadow: 8});
}

export function head(own, how) {
  const {isEvolved, isHurt, strikes} = how;
  for (const [x, y] of [[-100, -50], [-116, -14], [-108, 24], [104, -46]]) own(circle(x, y, 30), HAIR, {shadow: 6}); // prettier-ignore
  own(circle(-92, 16, 26, 30), SKIN, {shadow: 7});
  own('M-92 -40C-90 -100 94 -104 98 -40C106 30 72 92 14 96C-50 94 -96 34 -92 -40Z', SKIN, {shadow: 9});
  brush(own)(line([-60, 40, -40, 66, -10, 78], 3, 6, 3), '#b84a4c', 3, 0.6);
  person.mouth(own, {at: [24, 60], size: 0.8, kind: strikes ? 'roars' : isEvolved ? 'laughs' : 'grits'}, {isHurt});
  const big = isEvolved ? 34 : 36;
  person.eyes(
    own,
    {at: [-28, -16, 56, -20], r: [isEvolved ? 32 : 28, big], anger: isEvolved ? 0.3 : 0.9, brow: HAIR},
    {isHurt},
  );
  person.nose(own, [22, 20], [22, 18]);
  for (const [x, y] of [[-84, -54], [-46, -68], [-4, -72], [40, -70], [82, -58]]) own(circle(x, y, 25), HAIR, {shadow: 5}); // prettier-ignore
  cake(onHead(own, how), how);
}

const LIGHT = blend(ROBE, '#ffffff', 0.14);

const robe = (own) => {
  own('M-58 30H70C100 90 112 140 128 204C60 222 -60 222 -132 204C-120 150 -100 90 -58 30Z', ROBE, {shadow: 10});
};

/** He swings his candles like clubs. If he is hurt, all of them are out. */
function acting(cut, how) {
  const own = bodyOnLegs(cut, {tone: FAR_ROBE, shoe: '#ffb02c'}, how);
  const far = {sleeve: FAR_ROBE, skin: SKIN, wide: 54};
  const near = {...far, sleeve: LIGHT};
  robe(own.in({size: 0.86, at: [0, 16]}));
  if (how.isHurt) {
    candle(own, {at: [-206, -70], turn: -0.7, wide: 34, tall: 170, isOut: true});
    arm(own, [-50, 60, -120, 80, -140, 30], far);
    head(own.in({at: [0, -50]}), how);
    arm(own, [50, 70, 130, 60, 160, -10], {...near, open: true});
    return;
  }
  if (how.isEvolved) {
    candle(own, {at: [196, -230], turn: 0.3, wide: 34, tall: 170});
    arm(own, [50, 50, 130, 20, 152, -84], {...far, holds: 0.3});
  }
  head(own.in({at: [0, -50]}), how);
  candle(own, {at: [278, -110], turn: 0.9, wide: 36, tall: 190});
  arm(own, [-40, 80, 60, 120, 142, 18], {...near, holds: 0.9});
}

export default fighter((cut, how) => {
  if (how.strikes || how.isHurt) return acting(cut, how);
  const own = cut.in({at: [how.isEvolved ? 0 : -50, 0]});
  boot(own, {at: [-64, 240], tone: '#ffb02c'});
  boot(own, {at: [50, 240], tone: '#ffb02c'});
  robe(own);
  if (how.isEvolved) {
    candle(own, {at: [-176, -110], turn: -0.2, wide: 32, tall: 150});
    limb(own, [-50, 60, -130, 90, -156, 20], [56, 50, 42], FAR_ROBE);
    fist(own, {at: [-160, -8], turn: -1.5, skin: SKIN});
  } else limb(own, [-50, 70, -90, 126, -20, 104], [56, 50, 42], FAR_ROBE);
  head(own.in({at: [0, -50], turn: 0.05}), how);
  const held = how.isEvolved ? {at: [186, -70], turn: 0.3} : {at: [206, -40], turn: 0.5};
  candle(own, {...held, wide: 34, tall: 170});
  limb(own, [50, 70, 70, 130, 116, 100], [56, 52, 44], LIGHT);
  fist(own, {at: [134, 80], turn: -0.5, skin: SKIN, size: 1.05});
  if (!how.isEvolved) fist(own, {at: [16, 98], turn: -0.5, skin: SKIN});
});
