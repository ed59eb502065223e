// What drifts through the places that home can show, in units of the screen: 1 before whoever lives there, 2 behind
// him.
import {flow, glow} from './effects.mjs';

const GOLD = '#ffd27a', WHITE = '#fff4dc', TEAL = '#7fd8ff', VIOLET = '#a884ff';
const order = (first) => (...parts) =>
    [parts.map((one, i) => ({...one, ParticleSystem: {...one.ParticleSystem, sortingOrder: first + i}})), 'loops'];
const before = order(15), behind = order(5);  // his panel has 10
/** Few that take their time, all over the picture. */
const drifting = (look, color, rate, size, speed, fields) => flow(
    look, color, rate, size, speed, 7,
    {radius: 620, drag: 0, duration: 7, direction: [0.2, 1, 0], fadeIn: 0.3, variety: 0.7, ...fields});

export const BACKGROUND_EFFECTS = {
  // sparks over the water, and the lighthouse's mist
  scn_bg_mypage_1_1: before(drifting('star', `${GOLD}cc`, 5, 22, 26)),
  scn_bg_mypage_1_2: behind(drifting('glow', `${TEAL}44`, 4, 60, 14, {direction: [1, 0.1, 0]})),
  // dust in the candle's light, and a circle that she has drawn
  scn_bg_mypage_2_1: before(drifting('glow', `${WHITE}77`, 6, 16, 12)),
  scn_bg_mypage_2_2: behind(glow('rune', `${VIOLET}66`, 330, 5, {spin: 9}), glow('glow', `${VIOLET}33`, 420, 4)),
  // what the wind carries between the banners
  scn_bg_mypage_3_1:
      before(drifting('shard', '#c8545ccc', 5, 24, 90, {direction: [1, 0.12, 0], randomRotation: true, spin: 90})),
  scn_bg_mypage_3_2: behind(drifting('smoke', '#e8c8a022', 3, 210, 46, {direction: [1, 0, 0], endSize: 1.5})),
};
