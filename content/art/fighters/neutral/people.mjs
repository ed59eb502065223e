// Arms and legs of people who strike or fall. They are drawn before the body. `own` is a cut function.
import {arm, leg} from '../limbs.mjs';

/** Somebody lunges to the right. legs: what `leg` gets */
export function lungingLegs(own, legs) {
  const ankle = 240 - 50 * (legs.size ?? 1);
  leg(own, [-36, 150, -110, 176, -160, ankle - 16], {...legs, turn: 0.5});
  leg(own, [36, 150, 104, 150, 96, ankle], legs);
}
/** Somebody is knocked off their feet. */
export function flyingLegs(own, legs) {
  leg(own, [-40, 150, 30, 196, 90, 180], {...legs, turn: -0.9});
  leg(own, [40, 140, 110, 150, 160, 110], {...legs, turn: -1.3});
}
/** arms: what `arm` gets */
export function flyingArms(own, arms) {
  arm(own, [-60, 70, -140, 50, -184, -20], {...arms, open: true, flip: -1});
  arm(own, [60, 70, 150, 40, 180, -30], {...arms, open: true});
}
