// How fighters act: what tables of poses are asked for, and legs. `own` is a cut function, see kit.mjs of card_scenes.
import {wildLegs} from './blows.mjs';
import {leg} from './limbs.mjs';

/** The name of a look's pose: "stands", "strikes" or "falls" */
export const poseOf = ({strikes, isHurt}) => (isHurt ? 'falls' : strikes ? 'strikes' : 'stands');

/** Both legs. They stand at these points, and lunge or fly else. look: see `leg` */
export function legs(own, {rear, front}, look, how) {
  if (poseOf(how) !== 'stands') return wildLegs(own, look, how);
  leg(own, rear, look);
  leg(own, front, look);
}
