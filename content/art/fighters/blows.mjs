// How people's bodies, arms and legs go along with a blow or a fall. `own` is a cut function, see kit.mjs of card_scenes.
import {arm, leg} from './limbs.mjs';

/** The place of what leans to the right by `turn`. It turns around x, y, where the hips of most are. */
export function leaning(own, turn, [x, y] = [0, 150]) {
  const [sin, cos] = [Math.sin(turn), Math.cos(turn)];
  return own.in({turn, at: [x - x * cos + y * sin, y - x * sin - y * cos]});
}

/** Legs that fly in a fall, and else lunge at the opponent. look: see `leg` */
export function wildLegs(own, look, {isHurt}) {
  const {tone, rearTone = tone, ...more} = look;
  const [rear, front] = isHurt
    ? [{points: [-22, 150, 40, 206, 96, 184], turn: -0.9}, {points: [28, 150, 112, 130, 156, 76], turn: -1.4}]
    : [{points: [-26, 150, -86, 176, -146, 192], turn: 0.5}, {points: [26, 150, 110, 134, 118, 190], turn: 0}]; // prettier-ignore
  leg(own, rear.points, {tone: rearTone, turn: rear.turn, ...more});
  leg(own, front.points, {tone, turn: front.turn, ...more});
}

/** An arm that flies in a fall. side: -1 is the rear one; look: see `arm` */
export const wildArm = (own, side, look) =>
  arm(own, [side * 56, 62, side * 134, 40, side * 178, -40], {open: true, flip: side, ...look});
