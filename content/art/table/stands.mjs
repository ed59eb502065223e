// What stands on the stage in battles has a small stand, which carries its numbers. Its metal shows the rarity, and those
// of evolved followers are golden.
import {circle, down, Picture, polygon, rect, star, xy} from '../../lib/draw.mjs';
import {METAL_OF, stone} from '../card_frames.mjs';
import {forge, METALS} from '../metalwork.mjs';

import {LIFE, ORDER, seat} from './frames.mjs';

const SHARP = 1.6; // pixels for each unit
const SIZE = {width: 240 * SHARP, height: 80 * SHARP};
const [X, Y] = [SIZE.width / 2, SIZE.height / 2];
/** How far numbers are from a stand's middle. A follower's numbers are closer to each other than to its neighbours'. */
export const NUMBER_AT = 54;
const NUMBER = NUMBER_AT * SHARP;
const DISC = 29 * SHARP;
const BAR = {half: 62 * SHARP, up: 6 * SHARP, down: 8 * SHARP};

const WOODS = {
  plain: ['#9a6a5c', '#74464a', '#4a2838'],
  gold: ['#f0b848', '#c07a1c', '#7a400c'],
  legend: ['#5c3488', '#3f1c68', '#250f44'],
};

/** The bar from its upper edge on, `by` pixels inside its outline. */
const bar = (by, half = BAR.half) =>
  rect(X - half + by, Y - BAR.up + by, 2 * (half - by), BAR.up + BAR.down - 2 * by, 7);

/** Legends stand on a higher stand: a golden step with stones is below it. */
function step(p) {
  const [top, foot] = [Y + BAR.down - 6, Y + BAR.down + 14 * SHARP];
  const [back, front] = [64 * SHARP, 56 * SHARP];
  forge(p, `M${X - back} ${top}H${X + back}L${X + front} ${foot}H${X - front}Z`, METALS.gold, {round: 7, shadow: 8});
  for (const to of [-1, 0, 1])
    stone(p, {x: X + to * 27 * SHARP, y: (top + foot) / 2 + 3, size: to ? 6 : 9}, '#9a4dff', METALS.gold);
}

function body(rarity, isGolden, half) {
  const p = new Picture(SIZE.width, SIZE.height);
  const metal = isGolden ? METALS.gold : METAL_OF[rarity];
  if (rarity === 3) step(p);
  p.paint(p.blur(p.cover(bar(-2, half), undefined, 30), 10), '#0a0418', {alpha: 0.7, down: 7});
  p.fill(bar(0, half), '#140820');
  p.fill(bar(2, half), down(Y - BAR.up, Y + BAR.down, ...WOODS[isGolden ? 'gold' : rarity === 3 ? 'legend' : 'plain']));
  p.fill(rect(X - half + 3, Y - BAR.up + 2, 2 * half - 6, 2.5, 1), metal.tones[3], {alpha: 0.9});
  return p;
}

const rims = (metal) => ({
  from: [0, Y - DISC],
  to: [0, Y + DISC],
  stops: xy([0, metal.tones[5], 0.4, metal.tones[3], 1, metal.tones[1]]),
});

/** rarity: from 0 for bronze to 3 for legendary cards */
function followerStand(rarity, isEvolved) {
  const p = body(rarity, isEvolved, BAR.half);
  if (isEvolved) p.fill(star(X, Y + 3, 19, 7, 4), '#fffbe0', {glow: 8, glowColor: '#ffb347', shadow: 4});
  const rim = rims(isEvolved ? METALS.gold : METAL_OF[rarity]);
  seat(p, X - NUMBER, Y, DISC, '#2f62b8', rim);
  seat(p, X + NUMBER, Y, DISC, LIFE, rim);
  return {picture: p};
}
/**
 * A fan of folded paper, which stands behind legends. It is still, so that nobody takes it for the light around those
 * who can act.
 */
function fan() {
  const [wide, high] = [300 * SHARP, 240 * SHARP];
  const p = new Picture(wide, high);
  const folds = 15;
  const at = (i, part) => {
    const a = Math.PI * (1 - i / folds);
    const out = i % 1 ? part : 0.95 * part;
    return [wide / 2 + Math.cos(a) * out * (wide / 2 - 12), high - 8 - Math.sin(a) * out * (high - 24)];
  };
  const foot = [wide / 2, high - 8];
  const whole = (part) => polygon([foot, ...Array.from({length: 2 * folds + 1}, (_, i) => at(i / 2, part))]);
  p.fill(whole(1), '#8c2440', {shadow: 12}).fill(whole(0.95), '#d89450');
  for (let i = 0; i < folds; i++)
    for (const [from, tones] of [
      [i, ['#fffaec', '#ffe9bc', '#f0bc7c']],
      [i + 0.5, ['#fff0cc', '#f8cf90', '#d89450']],
    ]) {
      const pleat = (inner, outer) =>
        polygon([at(from, inner), at(from, outer), at(from + 0.5, outer), at(from + 0.5, inner)]);
      p.fill(polygon([foot, at(from, 0.95), at(from + 0.5, 0.95)]), {
        center: [wide / 2, high * 0.6],
        radius: high * 0.7,
        stops: xy([0, tones[0], 0.5, tones[1], 1, tones[2]]),
      });
      p.fill(pleat(0.78, 0.82), from % 1 ? '#b03c50' : '#d4586a');
    }
  return {picture: p};
}
/** White light, so that it can be tinted. `edge`: where it begins to fade, as a part of its radius. */
function light(edge) {
  const half = 96;
  const stops = Array.from({length: 25}, (_, i) => {
    const alpha = Math.round(255 * (1 - Math.max(0, (i / 24 - edge) / (1 - edge)) ** 2) ** 2);
    return [i / 24, `#ffffff${alpha.toString(16).padStart(2, '0')}`];
  });
  return {
    picture: new Picture(2 * half, 2 * half).fill(circle(half, half, half), {
      center: [half, half],
      radius: half,
      stops,
    }),
  };
}
const amuletStand = (rarity) => ({picture: body(rarity, false, 64 * SHARP)});

/** Light around a stand. It is white, so that it can be tinted. */
function glow() {
  const [width, height] = [SIZE.width + 96, SIZE.height + 96];
  const p = new Picture(width, height);
  const place = {x: 48, y: 48, scale: 1};
  const shape = (by) => bar(-by) + [-1, 1].map((to) => circle(X + to * NUMBER, Y, DISC + by)).join('');
  for (const [by, radius, alpha] of [
    [7, 24, 0.5],
    [5, 9, 0.6],
    [4, 3, 0.9],
  ])
    p.paint(p.blur(p.cover(shape(by), place, 60), radius), '#ffffff', {alpha});
  return {picture: p};
}

export const standSprites = () => ({
  glow_stand: glow(),
  fan_legend: fan(),
  light_figure: light(0),
  spot_figure: light(0.55),
  ...Object.fromEntries(
    ORDER.flatMap((name, rarity) => [
      [`CardFrame_BTL_${name}`, followerStand(rarity, false)],
      [`CardFrame_BTL_${name}_e`, followerStand(rarity, true)],
      [`stand_field_${name}`, amuletStand(rarity)],
    ]),
  ),
});
