// Candle Counter: one candle on his head is out, and he knows who did it. Evolved, all of them burn, and he has two
// more.
import {bodyOnLegs} from '../acting.mjs';
import {blend, brush, circle, fighter, line, of} from '../kit.mjs';
import {arm, boot, fist, limb} from '../limbs.mjs';
import {faceOf} from '../people.mjs';
import {candle} from '../things.mjs';

const SKIN = '#ffc898';
const person = faceOf(SKIN, {hasLashes: false});
const ROBE = '#a83ce0';
const FAR_ROBE = blend(ROBE, '#1c0848', 0.3);
const WAX = '#fffaf2';

function head(own, {isEvolved, isHurt, strikes}) {
  candle(own, {at: [-54, -122], turn: -0.12, wide: 19, tall: 50, isOut: isHurt});
  candle(own, {at: [62, -122], turn: 0.14, wide: 19, tall: 50, isOut: isHurt || !isEvolved});
  candle(own, {at: [2, -146], wide: 22, tall: 60, isOut: isHurt});
  of(own, 'skin');
  own(circle(-104, 4, 34, 40), SKIN, {shadow: 7});
  own('M-92 -40C-90 -100 94 -104 98 -40C106 30 72 92 14 96C-50 94 -96 34 -92 -40Z', SKIN, {shadow: 9});
  brush(own)(line([-60, 40, -40, 66, -10, 78], 3, 6, 3), '#b84a4c', 3, 0.6);
  person.mouth(own, {at: [24, 60], size: 0.8, kind: strikes ? 'roars' : isEvolved ? 'laughs' : 'grits'}, {isHurt});
  const big = isEvolved ? 34 : 36;
  person.eyes(
    own,
    {at: [-28, -16, 56, -20], r: [isEvolved ? 32 : 28, big], anger: isEvolved ? 0.3 : 0.9, brow: '#9a6cb8'},
    {isHurt},
  );
  person.nose(own, [20, 18], [20, 26]);
  of(own, 'skin');
  own('M-100 -40C-112 -110 -60 -136 4 -134C70 -136 116 -110 106 -44C104 -26 84 -28 82 -46C80 -70 56 -74 50 -62C42 -44 24 -52 20 -68C10 -82 -20 -82 -30 -66C-34 -52 -54 -52 -58 -40C-64 -16 -94 -16 -100 -40Z', WAX, {shadow: 7}); // prettier-ignore
}

const LIGHT = blend(ROBE, '#ffffff', 0.14);

const robe = (own) => {
  of(own, 'paper');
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
    candle(own, {at: [262, -120], turn: 1, wide: 34, tall: 170});
    arm(own, [50, 50, 90, -40, 140, -44], far);
  }
  head(own.in({at: [0, -50]}), how);
  candle(own, {at: [264, 40], turn: 1.4, wide: 40, tall: 190});
  arm(own, [-40, 80, 10, 140, 90, 76], near);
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
  } else limb(own, [-50, 70, -80, 130, -20, 150], [56, 50, 42], FAR_ROBE);
  head(own.in({at: [0, -50], turn: 0.05}), how);
  const held = how.isEvolved ? {at: [184, -60], turn: 0.3} : {at: [196, 40], turn: 0.95};
  candle(own, {...held, wide: 34, tall: 230});
  limb(own, [40, 80, 20, 140, 90, 116], [56, 52, 44], LIGHT);
  fist(own, {at: [112, 104], turn: -0.5, skin: SKIN, size: 1.05});
  if (!how.isEvolved) fist(own, {at: [20, 170], turn: -0.5, skin: SKIN});
});
