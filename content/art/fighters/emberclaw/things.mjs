// What several fighters of the emberclaw cards have.
import {poseOf} from '../acting.mjs';
import {boot} from '../limbs.mjs';

const BOOTS = {
  stands: {rear: {at: [-54, 240]}, front: {at: [46, 240]}},
  strikes: {rear: {at: [-124, 230], turn: 0.6}, front: {at: [84, 238]}},
  falls: {rear: {at: [40, 250], turn: -0.7}, front: {at: [122, 214], turn: -1.2}},
};
/** Boots under a long coat, which ends at y 208. tones: the rear one's and the front one's */
export function boots(own, tones, how) {
  const {rear, front} = BOOTS[poseOf(how)];
  boot(own, {...rear, tone: tones[0]});
  boot(own, {...front, tone: tones[1]});
}
