// Cliff Bear: he comes belly first, because he is wider than any path. Evolved, he throws the mountain that was in his way.
import {fighter} from '../kit.mjs';
import {blend, brush, cheeks, circle, eyes, INK, limb, line, mouth, of} from '../parts.mjs';

const FUR = '#5f86dc';
const PALE = '#dfe8ff';
const DARK = blend(FUR, '#1c1458', 0.28);

/** Its claws point up. */
function paw(own, {at, turn = 0, size = 1}) {
  const put = own.in({at, turn, size});
  of(own, 'paper');
  for (const [x, y, by] of [
    [-34, -44, -0.3],
    [0, -56, 0],
    [34, -44, 0.3],
  ])
    // prettier-ignore
    put('M-15 14C-14 -10 -8 -30 0 -40C8 -30 14 -10 15 14Z', '#fff8ea', {at: [x, y], turn: by, shadow: 5});
  of(own, 'skin');
  put(circle(0, 0, 54, 48), blend(FUR, '#ffffff', 0.12), {shadow: 9});
  put(circle(0, 10, 26, 20), '#ff9fa8', {shadow: 4});
}

function head(own, {isEvolved, isHurt}) {
  of(own, 'skin');
  for (const x of [-84, 74]) {
    own(circle(x, -76, 36), FUR, {shadow: 9});
    own(circle(x + 3, -72, 19), '#ff9fa8', {shadow: 4});
  }
  own('M-112 4C-118 -74 -62 -98 0 -98C64 -98 116 -70 114 2C116 62 70 90 4 90C-66 90 -110 62 -112 4Z', FUR, {shadow: 12}); // prettier-ignore
  own(circle(36, 40, 70, 50), PALE, {shadow: 8});
  cheeks(own, [[-66, 26], [102, 20]], 20); // prettier-ignore
  mouth(own, {at: [38, 56], size: 0.72, kind: isEvolved ? 'laughs' : 'roars'}, {isHurt});
  eyes(own, {at: [[-22, -28], [66, -30]], r: [30, 28], anger: 0.8, brow: DARK}, {isHurt}); // prettier-ignore
  of(own, 'paper');
  own(circle(44, 6, 28, 19), INK, {shadow: 5});
  brush(own)(circle(52, 0, 10, 5), '#ffffff', 2, 0.8);
}

function mountain(own) {
  of(own, 'paper');
  own('M-190 60L-150 -14L-96 -46L-40 -130L10 -96L44 -118L110 -34L160 -10L196 66L90 92L-80 90Z', '#a878b8', {
    shadow: 14,
  });
  own('M-96 -46L-40 -130L10 -96L44 -118L110 -34L70 -46L44 -10L6 -52L-30 -14L-56 -50Z', '#ffffff', {shadow: 7});
}

export default fighter((all, how) => {
  const {isEvolved} = how;
  const cut = isEvolved ? all.in({at: [0, 36], size: 0.85}) : all;
  const own = cut.in({turn: isEvolved ? 0 : -0.06});
  const reach = (side) =>
    isEvolved ? [side * 104, 40, side * 186, -40, side * 158, -150] : [side * 96, 20, side * 158, 0, side * 158, -80];
  const arm = (side, tone) => {
    limb(own, reach(side), [84, 80, 70], tone, 'skin');
    paw(own, {at: [side * (isEvolved ? 154 : 160), isEvolved ? -176 : -110], turn: isEvolved ? 0 : side * 0.24});
  };
  for (const [x, tone] of [
    [-76, DARK],
    [70, FUR],
  ]) {
    // prettier-ignore
    limb(cut, [x, 150, x, 190], [100, 90], tone, 'skin');
    cut(circle(x + 14, 208, 64, 34), tone, {shadow: 9});
  }
  if (isEvolved) mountain(cut.in({at: [0, -254]}));
  arm(-1, DARK);
  of(own, 'skin');
  own('M-120 0C-90 -70 90 -70 130 -10C190 60 180 200 30 206C-110 206 -160 100 -120 0Z', FUR, {shadow: 14});
  own(circle(66, 96, 98, 92), PALE, {shadow: 8});
  own(line([92, 104, 104, 112, 116, 104], 5, 9, 5), DARK, {shadow: 0});
  head(own.in({at: [4, -104], size: 1.08}), how);
  arm(1, FUR);
});
