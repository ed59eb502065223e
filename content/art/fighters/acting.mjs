// How people act. They have three poses: they stand, strike, or fall back because they are hit. kit.mjs explains `own` and `how`.
import {blend} from './kit.mjs';
import {arm, leg} from './limbs.mjs';

const nameOfPose = ({strikes, isHurt}) => (isHurt ? 'falls' : strikes ? 'strikes' : 'stands');

/**
 * Returns what a table has for the pose. Its keys are "stands", "strikes" and "falls". Its `evolved` has the same keys,
 * with only what is different for evolved figures.
 */
export function poseOf(table, how) {
  const name = nameOfPose(how);
  return {...table[name], ...(how.isEvolved && table.evolved?.[name])};
}

/** Cuts a body that leans to the right by `turn`. It turns around x, y, where the hips of most people are. */
export function leaning(own, turn, [x, y] = [0, 150]) {
  const [sin, cos] = [Math.sin(turn), Math.cos(turn)];
  return own.in({turn, at: [x - x * cos + y * sin, y - x * sin - y * cos]});
}

/** Limbs behind a body are darker. */
const farther = (tone) => blend(tone, '#1c0c40', 0.25);

/** Both legs from the hip to the ankle, and how far their boots are turned. ankle: its y when a boot is on the ground */
const LEGS = {
  stands: (ankle) => ({rear: [-38, 150, -50, ankle], front: [38, 150, 50, ankle]}),
  strikes: (ankle) => ({
    rear: [-26, 150, -86, 176, -146, ankle],
    front: [26, 150, 110, 134, 118, ankle],
    turns: [0.5, 0],
  }),
  falls: (ankle) => ({
    rear: [-30, 150, -58, 168, -74, ankle - 12],
    front: [30, 150, 62, 160, 70, ankle - 4],
    turns: [0.2, -0.14],
  }),
};
/**
 * Both legs. They stand, lunge at the opponent, or step back.
 *   look       as in `leg`
 *     rearTone   the colour of the rear leg, if it isn't just darker
 *     lean       how far `own` leans in a blow. Legs don't lean, so this is undone for them
 *   stance     how they stand, if not as in LEGS. It has the same keys: rear, front, turns
 */
export function legs(own, {rearTone, lean = 0, ...look}, how, stance) {
  const pose = nameOfPose(how);
  const {size = 1, tone} = look;
  const {rear, front, turns = [0, 0]} = (pose === 'stands' && stance) || LEGS[pose](240 - 50 * size);
  const upright = how.strikes ? leaning(own, -lean) : own;
  leg(upright, rear, {...look, tone: rearTone ?? farther(tone), turn: turns[0]});
  leg(upright, front, {...look, turn: turns[1]});
}

/**
 * Draws the legs of somebody who strikes or falls, and returns the cut function of the body above them. It leans into a
 * blow, and stands at the left then, which leaves room for what hits.
 */
export function bodyOnLegs(cut, look, how) {
  const own = how.strikes ? cut.in({at: [-95, 14], size: 0.94}) : cut;
  legs(own, look, how);
  return how.strikes ? leaning(own, 0.28) : own;
}

/**
 * Arms of somebody who is hit: the rear hand is on the hat, and the front one keeps the opponent away. Behind somebody who
 * strikes, the rear arm is up. look: as in `arm`; sides: -1 is the rear arm
 */
export function raisedArms(own, look, sides = [-1, 1]) {
  for (const side of sides) {
    const sleeve = side < 0 ? farther(look.sleeve) : look.sleeve;
    const way =
      side > 0
        ? [56, 62, 122, 104, 146, 50]
        : sides.length > 1
          ? [-56, 62, -140, 34, -122, -46]
          : [-56, 62, -134, 40, -178, -40];
    arm(own, way, {open: true, flip: side, ...look, sleeve});
  }
}
