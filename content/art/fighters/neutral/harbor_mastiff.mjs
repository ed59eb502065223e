// Harbor Mastiff: nobody gets past her, and nobody wants to. Evolved, she has fetched an anchor, so now no ship can leave.
import {fighter} from '../kit.mjs';
import {blend, brush, circle, eyes, GOLD, INK, limb, line, mouth, of, ring} from '../parts.mjs';

const FUR = '#ffa82c';
const DARK = blend(FUR, '#7a1c3c', 0.34);
const MASK = '#6a3050';
const STEEL = '#58b4f0';

function leg(own, x, tone) {
  limb(own, [x, 90, x, 200], [96, 86], tone, 'skin');
  own(circle(x + 12, 206, 64, 38), tone, {shadow: 9});
  own(line([x + 4, 212, x + 6, 232], 5, 7), MASK, {shadow: 0});
  own(line([x + 34, 210, x + 36, 230], 5, 7), MASK, {shadow: 0});
}

/** It lies across her mouth like a bone. */
function anchor(own) {
  of(own, 'paper');
  own(ring(-168, 0, 38, 18), STEEL, {shadow: 8, holes: true});
  own(line([-136, 0, 170, 0], 36, 36), STEEL, {shadow: 9});
  own(line([96, -112, 168, -84, 192, 0, 168, 84, 96, 112], 12, 44, 50, 44, 12), STEEL, {shadow: 9});
}

function jaws(own, {isEvolved, isHurt}) {
  of(own, 'skin');
  own('M-64 56C-56 128 150 128 158 50Z', blend(MASK, '#ff9aa8', 0.3), {shadow: 9});
  if (isEvolved) anchor(own.in({at: [36, 84], turn: -0.06}));
  of(own, 'skin');
  own('M-90 44C-96 -20 0 -44 48 -44C104 -44 184 -20 176 48C172 96 114 94 98 64C70 52 30 52 2 64C-20 100 -80 92 -90 44Z', MASK, {shadow: 10}); // prettier-ignore
  if (isHurt && !isEvolved) return mouth(own, {at: [46, 76], size: 0.8}, {isHurt});
  for (const x of [0, 94]) own(`M${x - 20} 92L${x + 2} 34L${x + 22} 92Z`, '#fffaf0', {shadow: 5});
}

function head(own, how) {
  of(own, 'skin');
  own('M-126 -10C-136 -90 -70 -128 10 -128C90 -128 136 -80 134 -10C136 60 90 96 0 96C-90 96 -126 60 -126 -10Z', FUR, {shadow: 12}); // prettier-ignore
  jaws(own, how);
  eyes(own, {at: [[-40, -48], [76, -52]], r: [40, 36], lids: how.isEvolved ? 0 : 0.3, skin: DARK, anger: 0.9, brow: MASK}, how); // prettier-ignore
  of(own, 'paper');
  own(circle(60, -22, 42, 27), INK, {shadow: 6});
  brush(own)(circle(72, -32, 13, 6), '#ffffff', 2, 0.8);
  of(own, 'skin');
  own('M-84 -112C-150 -140 -190 -80 -178 10C-170 50 -134 44 -124 0C-116 -40 -104 -70 -84 -112Z', DARK, {shadow: 9});
  own('M96 -108C150 -136 190 -90 180 -20C172 14 146 8 138 -20C128 -60 114 -80 96 -108Z', DARK, {shadow: 9});
}

export default fighter((cut, how) => {
  leg(cut, -112, DARK);
  of(cut, 'skin');
  cut('M-130 0C-170 100 -150 220 -60 220H60C150 220 160 100 130 0Z', FUR, {shadow: 13});
  cut(circle(32, 110, 62, 80), '#fff0d4', {shadow: 7});
  leg(cut, -46, FUR);
  leg(cut, 100, FUR);
  of(cut, 'paper');
  cut(line([-134, 20, 10, 66, 136, 18], 40, 50, 40), '#e8303c', {shadow: 8});
  cut(circle(40, 92, 40), GOLD, {shadow: 8});
  head(cut.in({at: [-4, -84], size: 1.06}), how);
});
