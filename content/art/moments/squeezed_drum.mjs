// Halvard's drum between two bellies: it holds its breath. Its upper hoop is at 0, 0.
import {circle, rect} from '../../lib/draw.mjs';
import {flat, GOLD} from '../card_scenes/kit.mjs';
import {INK} from '../faces.mjs';

import {brush, line} from './embrace_faces.mjs';

const RED = '#f0443a';
const SKIN = '#fff0d4';
const LOW = 102; // where the lower hoop is

/** What bellies cover from both sides. */
export const drumShell = (own) => {
  const put = brush(own);
  own(`M-128 0H128V${LOW}C60 ${LOW + 30} -60 ${LOW + 30} -128 ${LOW}Z`, RED, {shadow: 8});
  put(circle(0, 60, 26, 60), '#ffa070', 16, 0.6);
  own(line([-114, LOW, -76, 10, -38, LOW, 0, 10, 38, LOW, 76, 10, 114, LOW], 8, 8), '#fff6dc', {shadow: 4}); // prettier-ignore
};
/** A hoop whose ends are pushed up or down by the bellies. hooks: where the ropes hang */
const hoop = (own, y, half, pushed, hooks) => {
  const heightAt = (x) => y + pushed * (Math.abs(x) * 1.5 - 0.5);
  const bent = (up) => [-1, -0.6, 0, 0.6, 1].flatMap((x) => [half * x, heightAt(x) - up]);
  own(line(bent(0), 24, 27, 27, 27, 24), GOLD, {shadow: 10});
  brush(own)(line(bent(5).slice(0, 8), 3, 7, 7, 3), '#fffbe0', 2, 0.8);
  for (const x of hooks) own(rect(x - 9, heightAt(x / half) - 17, 18, 34, 7), '#c8402c', {shadow: 5});
};
const eye = (own, x, y, r, aside) => {
  own(circle(x, y, r, r * 1.1), '#fffdf6', {shadow: 8});
  own(circle(x + aside, y + 2, r * 0.34), INK, flat);
  own(circle(x + aside - r * 0.1, y - r * 0.08, r * 0.12), '#ffffff', flat);
};
/** The hoops, which press into the bellies, and the upper skin, which swells like a cheek full of air. */
export const drumFace = (own) => {
  const put = brush(own);
  hoop(own, LOW + 4, 136, 16, [-114, -38, 38, 114]);
  own(line([-146, -18, -120, -34, 0, -44, 120, -34, 146, -18], 20, 18, 16, 18, 20), '#b07a34', {shadow: 6}); // its far side
  own('M-106 0C-156 -24 -154 -88 -108 -96C-80 -134 80 -134 108 -96C154 -88 156 -24 106 0C60 24 -60 24 -106 0Z', SKIN, {shadow: 14}); // prettier-ignore
  put(circle(-102, -48, 36, 34) + circle(102, -48, 36, 34), '#ff3c38', 16, 0.75);
  put(line([-72, -40, -64, -26, -70, -10], 2, 9, 2) + line([72, -40, 64, -26, 70, -10], 2, 9, 2), '#a02048', 5, 0.5);
  put(circle(-112, -70, 14, 9) + circle(94, -70, 14, 9), '#ffffff', 4, 0.95);
  eye(own, -36, -82, 37, 10);
  eye(own, 39, -86, 42, -10);
  own(line([-34, -18, -18, -32, 0, -20, 18, -32, 34, -20], 7, 12, 12, 12, 7), '#7a1038', {shadow: 3});
  hoop(own, 0, 146, -20, [-76, 0, 76]);
};
