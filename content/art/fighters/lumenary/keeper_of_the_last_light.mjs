// Keeper of the Last Light: nobody blows out this candle. Evolved, the creatures of the dark are on her side.
import {bodyOnLegs} from '../acting.mjs';
import {eyes, mouth} from '../faces.mjs';
import {blend, brush, circle, fighter, flat, line, many} from '../kit.mjs';
import {arm, boot, fist} from '../limbs.mjs';
import {faceOf} from '../people.mjs';
import {candle, fire} from '../things.mjs';
import {cuffedSleeve, GOLD, gown} from './lights.mjs';

const SKIN = '#8e5034';
const person = faceOf(SKIN);
const HAIR = '#a078f0';
const VEIL = '#5030a0';
const GREEN = '#2fa658';
const NIGHT = '#3a3ca8';

/** Her veil and the hair behind her face. */
function behindHead(own) {
  own('M4 -142C96 -142 134 -70 132 20C132 90 146 130 160 170C60 196 -60 196 -152 170C-136 130 -124 90 -124 20C-126 -70 -88 -142 4 -142Z', VEIL, {shadow: 9}); // prettier-ignore
  own(line([-104, 0, -106, 80, -126, 158], 4, 10, 6) + line([112, 0, 114, 80, 134, 158], 4, 10, 6), '#7a54cc', flat);
  own('M4 -122C80 -122 116 -70 114 0C114 40 110 70 100 96H-88C-102 70 -106 40 -104 0C-106 -70 -70 -122 4 -122Z', HAIR, {shadow: 8}); // prettier-ignore
}

function head(own, {isEvolved, isHurt, strikes}) {
  own('M-74 -46C-40 -90 74 -94 94 -48C108 16 92 66 34 94C22 99 8 99 -4 94C-64 74 -88 20 -74 -46Z', SKIN, {shadow: 8});
  const warm = brush(own);
  warm(circle(60, 26, 18, 34), '#ffb060', 16, 0.5);
  person.cheeks(own, [-36, 38, 78, 34], 15);
  person.mouth(own, {at: [30, 60], size: 0.62, kind: strikes ? 'laughs' : 'smirks'}, {isHurt});
  const anger = strikes ? 0.6 : isEvolved ? -0.1 : 0.1;
  person.eyes(own, {at: [-14, 0, 62, -4], r: [34, 31], look: [0.8, 0], anger, brow: '#4c2a80'}, {isHurt});
  person.nose(own, [33, 27], [15, 13]);
  own('M-86 66C-112 -30 -90 -118 4 -122C98 -122 124 -40 102 62C96 30 98 -10 90 -42C40 -54 -20 -54 -62 -38C-76 -10 -78 30 -86 66Z', HAIR, {shadow: 8}); // prettier-ignore
  own(line([-34, -104, -44, -76, -44, -50], 4, 8, 4) + line([34, -108, 38, -80, 36, -54], 4, 8, 4), '#c4a6ff', flat);
  own(line([-84, -70, -40, -106, 6, -114, 54, -108, 98, -74], 12, 16, 18, 16, 12), GOLD, {shadow: 5});
  const spikes = many(5, (i) => {
    const [x, y] = [[-58, -94], [-28, -110], [6, -116], [40, -112], [70, -98]][i]; // prettier-ignore
    return `M${x - 11} ${y + 4}L${x + (x - 6) * 0.3} ${y - (i === 2 ? 62 : 44)}L${x + 11} ${y + 4}Z`;
  });
  own(spikes, GOLD, {shadow: 5});
}

/** A creature of the dark with pointed ears. */
function creature(own, isWild) {
  own('M-66 50C-84 0 -80 -50 -78 -116C-50 -100 -32 -82 -22 -68H26C36 -82 54 -100 82 -116C86 -50 88 0 70 50C64 96 -58 96 -66 50Z', NIGHT, {shadow: 9}); // prettier-ignore
  mouth(own, {at: [14, 34], size: isWild ? 0.62 : 0.46, kind: isWild ? 'roars' : 'laughs'});
  eyes(own, {at: [-22, -10, 38, -12], r: [28, 26], iris: '#6ad0ff', anger: isWild ? 0.8 : -0.2, brow: '#1c1a5c'});
}

const LIGHT = blend(GREEN, '#ffffff', 0.14);
const FAR = blend(GREEN, '#1c0c40', 0.24);
/** Her gown with a golden collar and belt. how: as in `gown` */
function dress(own, how) {
  gown(own, {...how, tone: GREEN, fold: '#1f8048'});
  own(line([4, -20, 4, 20], 44, 50), blend(SKIN, '#4a1230', 0.25), {shadow: 4});
  own('M-56 14C-26 0 34 0 62 14C72 50 62 84 56 116H-52C-58 84 -66 50 -56 14Z', LIGHT, {shadow: 9});
  own(line([-54, 18, 4, 44, 60, 18], 26, 32, 26), GOLD, {shadow: 6});
  own(line([-50, 112, 4, 120, 56, 112], 17, 18, 17), GOLD, {shadow: 5});
}
const HEAD = {at: [2, -84], size: 0.84};

/** Her candle spits fire. Evolved, a creature bites, too. If she is hurt, the candle is out after all. */
function acting(cut, how) {
  const {strikes, isEvolved} = how;
  const own = bodyOnLegs(cut, {tone: '#d8c8f4', shoe: '#a05a34'}, how);
  const far = {sleeve: FAR, skin: SKIN, open: true};
  arm(own, strikes && isEvolved ? [50, 40, 100, -20, 150, -60] : [-50, 50, -120, 60, -180, 30], far);
  if (strikes && isEvolved) creature(own.in({at: [226, -120], turn: 0.2, size: 1.2}), true);
  behindHead(own.in(HEAD));
  dress(own, {hem: strikes ? 178 : 190, wide: 92, sway: strikes ? 20 : -8});
  head(own.in(HEAD), how);
  const near = {sleeve: LIGHT, skin: SKIN, wide: 50};
  if (strikes) {
    fire(own, {at: [200, 50], turn: 1.4, size: 2});
    candle(own, {at: [216, 48], turn: 1.4, wide: 30, tall: 100, isOut: true});
    arm(own, [-50, 60, 10, 130, 110, 70], near);
    return;
  }
  candle(own, {at: [214, -110], turn: 0.4, wide: 28, tall: 110, isOut: true});
  arm(own, [60, 60, 140, 60, 170, 0], near);
}

export default fighter((cut, how) => {
  if (how.strikes || how.isHurt) return acting(cut, how);
  const own = cut.in({at: [-8, -20]});
  cuffedSleeve(own, [-48, 34, -104, 86, -16, 124], FAR); // the far hand is behind her gown
  behindHead(own.in(HEAD));
  for (const x of [-60, 34]) boot(cut, {at: [x, 238], tone: '#a05a34', size: 0.8});
  dress(own, {hem: 228, wide: 104});
  if (how.isEvolved) {
    creature(own.in({at: [-128, 192], turn: -0.08, size: 0.84}));
    creature(own.in({at: [122, 186], turn: 0.1, size: 0.96}));
  }
  head(own.in(HEAD), how);
  candle(own, {at: [150, -14], size: 1.9, wide: 15, tall: 56});
  cuffedSleeve(own, [58, 34, 88, 104, 132, 82], LIGHT);
  fist(own, {at: [148, 72], turn: -0.2, skin: SKIN, size: 0.78});
});
